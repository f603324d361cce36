namespace Gloamfield.Server.Tasks;

/// <summary>The tasks of the day and the week, and the achievements.</summary>
[Call(CallNames.rpc_get_task_info, Reads = true)]
public sealed class ReadTasks : ICall<Nothing, TaskInfo>
{
    public TaskInfo Handle(Player player, Nothing request) => player.Get<TaskInfo>();
}
