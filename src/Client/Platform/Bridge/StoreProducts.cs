using System.Text.Json;

namespace Gloamfield.Client.Platform;

/// <summary>The store's answer to the question what things cost.</summary>
public sealed record StoreProducts(List<StoreProducts.Product> Products)
{
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        PropertyNamingPolicy = null, RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true,
    };

    public sealed record Product(string ProductID, double Price, string CurrencyCode);

    /// <exception cref="JsonException">It is no complete list.</exception>
    public static StoreProducts Read(string json) =>
        JsonSerializer.Deserialize<StoreProducts>(json, Options) is { } list && !list.Products.Contains(null!)
            ? list
            : throw new JsonException("The store's list of products is empty in places");

    public string ToJson() => JsonSerializer.Serialize(this, Options);

    /// <summary>By product id. Of a product that is listed twice, the first price counts.</summary>
    public Dictionary<string, GlobalComponent.GooglePrice> Prices()
    {
        var prices = new Dictionary<string, GlobalComponent.GooglePrice>();
        foreach (var product in Products)
        {
            if (!prices.TryAdd(product.ProductID, new GlobalComponent.GooglePrice(product.Price, product.CurrencyCode)))
                Utils.Debugger.LogWarning(product.ProductID + " 重复 (listed twice)");
        }

        return prices;
    }
}
