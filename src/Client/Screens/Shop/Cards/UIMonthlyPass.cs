/*
 * Fills one view for each of the two card kinds when the screen opens, and reports each as an
 * offer shown.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>Both month cards, side by side.</summary>
public sealed class UIMonthlyPass : UIDisplay
{
    public UIMonthInfo[] info = null!;

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.MonthCard);
        foreach (var card in Utils.Table.LoadAll<DRMonth>())
        {
            if (card.Card is not (GlobalComponent.PlainCard or GlobalComponent.SuperCard))
                continue; // a kind that only a newer game shows
            // Kinds count from 1 and the array from 0, so kind 2 fills info[1]; the views must
            // keep that order.
            info[card.Card - 1].InitInfo(card);
            var name = card.Card == GlobalComponent.SuperCard ? SDKDefine.ReportedName.SuperCard : SDKDefine.ReportedName.Card;
            ChannelLogic.ReportOfferShown(card.GoolePayID, name);
        }
    }
}
