/*
 * Reports the page view and shows the first count in the reward, whatever its item id, or 0 when
 * the reward is empty.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>Tells how many diamonds the offerwall has just brought.</summary>
public sealed class UIOfferwallReward : UIDisplay<Utils.UIParameter.UIOfferwallReward>
{
    public Label numberLabel = null!;

    protected internal override bool WaitsItsTurn => true;

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Offerwall);
        numberLabel.SetNumber(DisplayData.reward.Values.FirstOrDefault());
    }
}
