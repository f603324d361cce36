/*
 * Copies the round's counts of the deeds its tasks ask for into the activity's state, while the
 * base class claims, mails and resets through the overrides.
 */
namespace Gloamfield.Server.Activities;

/// <summary>Rewards for deeds done in a round.</summary>
public sealed class TaskActivity()
    : FestivalActivity<ActivityTaskAward>(
        CallNames.RpcActivityTask, TableDefine.Function.ActivityTask, GameNoticeCode.ActivityTask), IProgressListener
{
    public void Progressed(Player player, IReadOnlySet<TaskMainType> kinds)
    {
        var rows = player.Tables.All<DRTask>().Where(row => row.Type == (int)TableDefine.TaskType.ActivityTask);
        // Intersect gives each kind once, even if several rows name it, and drops kinds that no
        // row of this type names.
        foreach (var kind in kinds.Intersect(rows.Select(row => (TaskMainType)row.MainType)))
        {
            // Keyed by kind, not by task, so tasks of one kind share an amount.
            player.Get<ActivityTaskAward>().Amount[(int)kind] = player.Progress.Count(kind, Period.Round);
            Tell(player);
        }
    }

    protected override IEnumerable<Goal> GoalsOf(ActivityTaskAward round, GameTables tables) =>
        Goals.Of(round, tables.All<DRTask>());

    protected override IDictionary<int, bool> Gained(ActivityTaskAward round) => round.Gained;

    protected override void BeginDay(Player player, ActivityTaskAward round, ActivityTime window) => round.Time = window;
}
