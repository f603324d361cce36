/*
 * Reports the course of a purchase to analytics: the click on an offer, its success or its
 * failure. These three handlers first resolve the offer to its store product id and stop without
 * one, then add the store's currency and price and the flag FirstRecharge. Success alone sets that
 * flag, which later clicks and failures then carry. The supplement starts from a bare product id,
 * so it sends no row id or name and leaves the flag untouched.
 */
using System.Globalization;
using static Gloamfield.Client.Platform.AnalyticsEvent;
using static Gloamfield.Client.Platform.ChannelLogic;

namespace Gloamfield.Client.State;

// Reports purchases with money. An offer that the store does not sell is not reported.
public sealed partial class GlobalComponent
{
    public void MDEvent_PurchasesClick(GameDataRowBase offer, string productName)
    {
        if (GetGoogleIDByTable(offer) is not { Length: > 0 } product)
            return;
        SendAnalyticsEvent(In_appPurchases_BuyClick, new In_appPurchases_BuyClickData(
            product, productName, StandaloneGame.Instance!.FirstRecharge, googleCurrencyCode(product), googlePriceValue(product)));
    }

    public void MDEvent_PurchasesSucess(GameDataRowBase offer, string orderId, string productName)
    {
        if (GetGoogleIDByTable(offer) is not { Length: > 0 } product)
            return;
        // One lookup yields both the row's id and, through the out parameter, the table price that
        // the next line may fall back on.
        var rowId = $"{GetIDByTable(offer, out var tablePrice)}";
        // A store price above zero wins; otherwise the table price is used, so a store price of 0
        // and a table price of 4.989 give 4.99.
        var price = googlePriceValue(product) is > 0 and var storePrice ? storePrice : Math.Round(tablePrice, 2);
        // Decided apart from the price: a null or empty code becomes USD even when the price came
        // from the store.
        var currency = googleCurrencyCode(product) is { Length: > 0 } code ? code : "USD";
        var game = StandaloneGame.Instance!;

        // The invariant culture keeps the point in 4.99 on machines whose language writes a comma.
        GoogleEvent(SDKDefine.GoogleRecordPoint.InappPurchasesRevenue,
            ("ms_revenue", price.ToString(CultureInfo.InvariantCulture)), ("ms_currency", currency));
        GoogleEvent(SDKDefine.GoogleRecordPoint.InappPurchases_BuySuccess, ("GamePpropsID", rowId), ("GamePpropsName", productName));
        SendAnalyticsEvent(In_appPurchases_BuySuccess,
            new In_appPurchases_BuySuccessData(rowId, productName, game.FirstRecharge, orderId, currency, price, product));
        // Set last, because the event above must carry the flag as it stood before this purchase.
        game.FirstRecharge = true;
    }

    public void MDEvent_PurchasesFailed(GameDataRowBase offer, string orderId, string productName, string failure)
    {
        if (GetGoogleIDByTable(offer) is not { Length: > 0 } product)
            return;
        SendAnalyticsEvent(In_appPurchases_BuyFailed, new In_appPurchases_BuyFailedData(
            product, productName, StandaloneGame.Instance!.FirstRecharge, failure, orderId, googleCurrencyCode(product),
            googlePriceValue(product)));
    }

    /// <summary>A purchase that a store has completed while no screen waited for it.</summary>
    public void MDEvent_PurchasesSucessSupplement(string product, string orderId) => SendAnalyticsEvent(In_appPurchases_BuySuccess,
        new In_appPurchases_BuySuccessData(null, null, false, orderId, googleCurrencyCode(product), googlePriceValue(product), product));
}
