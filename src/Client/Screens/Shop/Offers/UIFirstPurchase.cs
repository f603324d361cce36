/*
 * Adds a progress bar to the purchase reward screen, using the account's current reward and the
 * total it has paid. The base class draws the reward and handles the button.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The next reward for what the player's purchases add up to, and how near he is.</summary>
public sealed class UIFirstPurchase : PurchaseRewardScreen<Utils.UIParameter.UIFirstPurchase>
{
    public Bar slider = null!;
    public Label progress = null!;

    /// <summary>
    /// A missing or unreadable award id gives no row, and both the base class and this one then
    /// stop drawing.
    /// </summary>
    protected override DRAward? curtable => int.TryParse(Account.RechargeAward?.AwardId, out var id) ? Utils.Table.Load<DRAward>(id) : null;

    /// <summary>
    /// Needs RechargeAward to be there; the base class asks for the state only after curtable has
    /// given a row.
    /// </summary>
    protected override OnceStateType State => (OnceStateType)Account.RechargeAward.State;

    protected override string Claimed => AnalyticsEvent.first_recharge_gift2;

    private static UserInfo Account => ClientEntry.Global.UserInfo;

    protected override Task<UserInfo?> Claim(DRAward reward) => ClientEntry.Global.PrcReceiveAdvancedFirstRecharge(reward.Id);

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.FirstRechargeAdvanced);
        base.OnInitDisplay();
        if (curtable is not { } reward)
            return;
        // Capped at 1, so a total beyond the goal just fills the bar, while the text below still
        // shows the full sum.
        slider.Amount = Math.Min(Account.RechargeAmount / reward.Recharge, 1);
        progress.Text = $"${Utils.FormatNumber(Account.RechargeAmount)}/${Utils.FormatNumber(reward.Recharge)}";
    }
}
