/*
 * Adds up the prices of a round's orders in the activity's state, which the base class replaces
 * with an empty one at a new round.
 */
using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Activities;

/// <summary>Rewards for what the orders of a round add up to.</summary>
public sealed class RechargeActivity()
    : FestivalActivity<ActivityRechargeAward>(
        CallNames.RpcActivityRecharge, TableDefine.Function.ActivityRecharge, GameNoticeCode.ActivityRecharge), IOrderListener
{
    public void Ordered(Player player, float price)
    {
        var round = player.Get<ActivityRechargeAward>();
        // The sum is kept only here, so an order reported twice counts twice. Rounding drops what
        // float leaves over: 4.99f widens to 4.98999977 and becomes 4.99.
        round.Recharge = Math.Round(round.Recharge + price, 2);
        Tell(player);
    }

    protected override IEnumerable<Goal> GoalsOf(ActivityRechargeAward round, GameTables tables) =>
        Goals.Of(round, tables.All<DRActivityRecharge>());

    protected override IDictionary<int, bool> Gained(ActivityRechargeAward round) => round.Gained;

    protected override void BeginDay(Player player, ActivityRechargeAward round, ActivityTime window) => round.Time = window;
}
