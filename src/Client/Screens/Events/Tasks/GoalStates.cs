using System.Globalization;
using Gloamfield.Shared.Schema;
using RewardState = Gloamfield.Client.Ui.RewardState;

namespace Gloamfield.Client.Screens.Events;

/// <summary>How far a reward is, as the pieces of screens show it.</summary>
public static class GoalStates
{
    public static RewardState State(this Goal goal) =>
        goal.IsClaimed ? RewardState.Claimed : goal.IsReached ? RewardState.Due : RewardState.ToCome;

    public static RewardState Shown(this TaskNode task) => (TaskState)task.State switch
    {
        TaskState.TaskFinished => RewardState.Due,
        TaskState.TaskReceived => RewardState.Claimed,
        _ => RewardState.ToCome,
    };

    /// <summary>What waits comes first, what was claimed last.</summary>
    public static IEnumerable<TaskNode> SortByIsFinish(this IEnumerable<TaskNode> tasks) =>
        tasks.OrderBy(static task => task.Shown() switch { RewardState.Due => 0, RewardState.ToCome => 1, _ => 2 }).ThenBy(RowId);

    public static int RowId(this TaskNode task) => int.Parse(task.Id, CultureInfo.InvariantCulture);
}
