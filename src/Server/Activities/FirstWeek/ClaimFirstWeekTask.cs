/*
 * Pays one task from the node that FirstWeekState keeps for it, then marks it received and adds
 * its medals to the week.
 */
using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>Pays a finished task of the first week, once its day has come.</summary>
public sealed class ClaimFirstWeekTask() : Handler<int, RetGetTask>(CallNames.rpc_get_seven_day_award)
{
    public override RetGetTask Handle(Player player, int id)
    {
        var row = player.Tables.Row<DRSevenDays>(id);
        var week = FirstWeekState.Running(player);
        var node = week.Tasks.GetValueOrDefault(Wallet.Key(id));
        // FirstWeekState.Count makes the nodes, so a task it has not yet counted has none and is
        // refused like one whose day is still to come.
        Refuse.If(node is null || !FirstWeekState.Times(player).HasCome(row.Days, player.Now), err.PreNotFinish);
        player.Claim(new Goal(id, node.Value, row.Require, node.State == (int)TaskState.TaskReceived, row.Award));
        node.State = (int)TaskState.TaskReceived;
        week.MedalNum += row.Medal;
        return new RetGetTask { MedalNum = week.MedalNum, TaskId = node.Id, TaskNode = node };
    }
}
