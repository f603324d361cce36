/*
 * Supplies PurchaseRewardScreen with what is particular to this gift: award row 1, the state kept
 * in UserInfo.FirstPurchase, and the call that claims it.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The gift for a first purchase of any kind.</summary>
public sealed class UIRefillSkip : PurchaseRewardScreen<Utils.UIParameter.UIRefillSkip>
{
    private const int Awardid = 1;

    protected override DRAward? curtable => Utils.Table.Load<DRAward>(Awardid);

    /// <summary>
    /// Read from UserInfo at each access, so a changed state is seen without copying it here.
    /// </summary>
    protected override OnceStateType State => (OnceStateType)ClientEntry.Global.UserInfo.FirstPurchase;

    protected override string Claimed => AnalyticsEvent.first_recharge_gift;

    protected override Task<UserInfo?> Claim(DRAward reward) => ClientEntry.Global.PrcReceiveFirstRefill();

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.FirstRecharge);
        base.OnInitDisplay();
    }
}
