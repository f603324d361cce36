namespace Gloamfield.Server.Tasks;

/// <summary>The three blocks of tasks.</summary>
public sealed class TaskInfoState : State<TaskInfo>
{
    protected override TaskInfo First(Player player) => new() { DailyTasks = new(), WeeklyTasks = new(), AchieveTasks = new() };
}
