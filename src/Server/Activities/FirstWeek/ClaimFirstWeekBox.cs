/*
 * Claims one box against the running week's state and then notes its id there, so that it counts
 * as taken.
 */
using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Activities;

/// <summary>Opens a medal box of the first week.</summary>
public sealed class ClaimFirstWeekBox() : Handler<int, RetGetTaskMedal>(CallNames.rpc_get_seven_day_medal_award)
{
    public override RetGetTaskMedal Handle(Player player, int id)
    {
        var week = FirstWeekState.Running(player);
        player.Claim(Goals.Of(week, player.Tables.All<DRSevenDaysReward>()), id);
        week.GetRewards.Add(id);
        // The initializer adds the ids to the reply's own list.
        return new RetGetTaskMedal { MedalNum = week.MedalNum, GetRewards = { week.GetRewards } };
    }
}
