namespace Gloamfield.Client.State;

// What the store asks for its products. Until it has answered, the tables' prices are shown.
public sealed partial class GlobalComponent
{
    private Dictionary<string, GooglePrice> googlePriceDatas = [];

    /// <summary>Replaces all prices.</summary>
    public void InitGooglePrice(Dictionary<string, GooglePrice> prices) => googlePriceDatas = new(prices);

    /// <summary>As the player reads it; empty for a product that the store has not named.</summary>
    public string googlePrice(string productId) => googlePriceDatas.GetValueOrDefault(productId)?.CurrencyPrice ?? "";

    public string googleCurrencyCode(string productId) => googlePriceDatas.GetValueOrDefault(productId)?.CurrencyCode ?? "";

    public double googlePriceValue(string productId) => googlePriceDatas.GetValueOrDefault(productId)?.price ?? 0;

    /// <param name="CurrencyCode">By ISO 4217.</param>
    public sealed record GooglePrice(double price, string CurrencyCode)
    {
        public string CurrencyPrice { get; } = Extension.FormatCurrency(price, CurrencyCode);
    }
}
