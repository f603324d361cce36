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
            info[card.Card - 1].InitInfo(card);
            var name = card.Card == GlobalComponent.SuperCard ? SDKDefine.ReportedName.SuperCard : SDKDefine.ReportedName.Card;
            ChannelLogic.ReportOfferShown(card.GoolePayID, name);
        }
    }
}
