using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.Platform;

// The reports that many offers make alike.
public static partial class ChannelLogic
{
    /// <summary>Something that costs money is before the player's eyes.</summary>
    public static void ReportOfferShown(string id, string name) =>
        SendAnalyticsEvent(AnalyticsEvent.In_appPurchases_show, ("In_appPurchasesID", id), ("In_appPurchasesName", name));

    /// <summary>Tells the second channel what has happened to a row of a table.</summary>
    /// <param name="what">One of <see cref="GoogleRecordPoint"/>.</param>
    public static void ReportGoods(string what, int id, string name) =>
        GoogleEvent(what, ("GamePpropsID", $"{id}"), ("GamePpropsName", name));
}
