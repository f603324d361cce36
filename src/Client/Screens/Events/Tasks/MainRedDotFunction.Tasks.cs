using Gloamfield.Shared.Schema;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <param name="type">A <see cref="TaskType"/>; below 1 any of the three.</param>
    public bool IsTaskRedDot(int type) => type >= 1
        ? IsReceiveTask(type)
        : IsReceiveTask((int)TaskType.DailyTask) || IsReceiveTask((int)TaskType.WeeklyTask) || IsReceiveTask((int)TaskType.Achievement);

    /// <summary>A task, a box or the achievement level waits.</summary>
    public bool IsReceiveTask(int Type) => AnyFinished(Global.TasksOf((TaskType)Type).Values)
        || (Type == (int)TaskType.Achievement ? Global.IsAchievementLevelDue : AnyDue(Global.MedalBoxes((TaskType)Type)));

    /// <param name="days">A day's tasks; below 1 those of all days that have come, and the boxes.</param>
    public bool IsSevenDaysChallenge(int days) => days >= 1
        ? Global.FirstWeek.HasCome(days, Utils.TimeHelp.CurTime) && AnyFinished(Global.FirstWeekTasks(days))
        : Enumerable.Range(1, Global.FirstWeek.CountingDays).Any(IsSevenDaysChallenge) || AnyDue(Global.FirstWeekBoxes);

    private static bool AnyFinished(IEnumerable<TaskNode> tasks) => tasks.Any(static task => task.State == (int)TaskState.TaskFinished);

    private static bool AnyDue(IEnumerable<Goal> goals) => goals.Any(static goal => goal.IsDue);
}
