using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Server.Tasks;

/// <summary>The tasks that stand before the player. Those of the day and the week start anew with them.</summary>
public sealed class TaskList : State<TaskBook>, IProgressListener
{
    /// <summary>Of each chain the first that is not claimed, or its last; none that asks for something he does not have yet.</summary>
    public static IEnumerable<DRTask> Rows(Player player, TaskType type)
    {
        var claimed = player.Get<TaskBook>().PageOf(type).Tasks;
        return player.Tables.All<DRTask>()
            .Where(row => row.Type == (int)type && player.Passed >= row.OpenLevel.FirstOrDefault())
            .GroupBy(row => row.Group, (_, chain) => chain.FirstOrDefault(row => !claimed.Contains(row.Id)) ?? chain.Last());
    }

    public static Goal GoalOf(Player player, DRTask row)
    {
        var type = (TaskType)row.Type;
        var period = type switch { TaskType.DailyTask => Period.Day, TaskType.WeeklyTask => Period.Week, _ => Period.Lifetime };
        var isClaimed = player.Get<TaskBook>().PageOf(type).Tasks.Contains(row.Id);
        return new Goal(row.Id, player.Progress.Count((TaskMainType)row.MainType, period), row.Require, isClaimed, row.Award);
    }

    public static Dictionary<string, TaskNode> Nodes(Player player, IEnumerable<DRTask> rows) =>
        rows.Select(row => GoalOf(player, row).ToNode()).ToDictionary(node => node.Id);

    /// <summary>The achievement level that is worked on; the last one once all are claimed.</summary>
    public static DRActivity Level(Player player)
    {
        var levels = player.Tables.All<DRActivity>().Where(row => row.Type == (int)TaskType.Achievement).ToList();
        return levels.Find(row => !player.Get<TaskBook>().Achievements.Boxes.Contains(row.Id)) ?? levels[^1];
    }

    public void Progressed(Player player, IReadOnlySet<TaskMainType> kinds)
    {
        var (daily, weekly, achievements) = (Moved(TaskType.DailyTask), Moved(TaskType.WeeklyTask), Moved(TaskType.Achievement));
        if (daily.Count + weekly.Count + achievements.Count == 0)
            return;

        player.Push(GameNoticeCode.TaskInfoUpdate, new TaskInfo
        {
            DailyTasks = new() { Tasks = { daily } },
            WeeklyTasks = new() { Tasks = { weekly } },
            AchieveTasks = new() { Tasks = { achievements } },
        });

        Dictionary<string, TaskNode> Moved(TaskType type) => Nodes(player, Rows(player, type).Where(row =>
            kinds.Contains((TaskMainType)row.MainType) || row.OpenLevel.Count > 0 && kinds.Contains(TaskMainType.PassMainLevel)));
    }

    protected override void NewDay(Player player, TaskBook book, Turn turn)
    {
        book.Daily = new() { Began = player.Now };
        if (turn.NewWeek)
            book.Weekly = new() { Began = player.Now };
    }
}
