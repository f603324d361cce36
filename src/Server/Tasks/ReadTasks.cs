using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Tasks;

/// <summary>The tasks of the day and the week, and the achievements.</summary>
[Call("rpc_get_task_info", Reads = true)]
public sealed class ReadTasks : ICall<Nothing, TaskInfo>
{
    public TaskInfo Handle(Player player, Nothing request) =>
        player.Get(() => new TaskInfo { DailyTasks = new(), WeeklyTasks = new(), AchieveTasks = new() });
}
