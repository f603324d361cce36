/*
 * Copies the diamonds spent in the round from the player's progress into the activity's state and
 * pushes it, while the base class claims, mails what is left and starts new rounds through the
 * overrides.
 */
namespace Gloamfield.Server.Activities;

/// <summary>Rewards for the diamonds spent in a round.</summary>
public sealed class DiamondActivity()
    : FestivalActivity<ActivityDiamondCostAward>(
        CallNames.RpcActivityDiamondCost, TableDefine.Function.ActivityDiamondCost, GameNoticeCode.ActivityDiamondCost), IProgressListener
{
    public void Progressed(Player player, IReadOnlySet<TaskMainType> kinds)
    {
        if (!kinds.Contains(TaskMainType.CostGemCount))
            return;

        // Set from the round's count, not added to, so hearing of the same progress twice does no
        // harm.
        player.Get<ActivityDiamondCostAward>().Cost = player.Progress.Count(TaskMainType.CostGemCount, Period.Round);
        Tell(player);
    }

    protected override IEnumerable<Goal> GoalsOf(ActivityDiamondCostAward round, GameTables tables) =>
        Goals.Of(round, tables.All<DRActivityRecharge>());

    protected override IDictionary<int, bool> Gained(ActivityDiamondCostAward round) => round.Gained;

    protected override void BeginDay(Player player, ActivityDiamondCostAward round, ActivityTime window) => round.Time = window;
}
