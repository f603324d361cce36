/*
 * Grants a task's reward through player.Claim, which throws unless the goal is reached and
 * unclaimed, and only then notes it on its page.
 */
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Server.Tasks;

/// <summary>Pays a finished task and its medals. In a chain the next one takes its place.</summary>
public sealed class ClaimTask() : Handler<int, RetGetTask>(CallNames.rpc_get_task_award)
{
    public override RetGetTask Handle(Player player, int id)
    {
        var row = player.Tables.Row<DRTask>(id);
        var page = player.Get<TaskBook>().PageOf((TaskType)row.Type);
        // An id already claimed is let through, so that Claim answers it with AlreadyRecieved.
        Refuse.Unless(page.Tasks.Contains(id) || TaskList.Rows(player, (TaskType)row.Type).Contains(row), err.PreNotFinish);
        player.Claim(TaskList.GoalOf(player, row));
        page.Tasks.Add(id);
        page.Medals += row.Medals;

        // Built after the id is noted, so a task without a successor is told as received.
        var standing = TaskList.GoalOf(player, player.Tables.Find<DRTask>(row.Next) ?? row);
        return new RetGetTask { MedalNum = page.Medals, TaskId = Wallet.Key(id), TaskNode = standing.ToNode() };
    }
}
