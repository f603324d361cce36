/*
 * Works out a reward in one of two ways, then grants it and raises the task counts. Collecting
 * pays the whole rounds since PatrolLast and moves that time on; a quick patrol leaves PatrolLast
 * alone and uses up one of the day's tries, which LevelState resets on a new day.
 */
namespace Gloamfield.Server.Levels;

/// <summary>Pays what the patrol has gathered, or a quick patrol's fixed reward for energy or a video.</summary>
public sealed class ClaimPatrol() : Handler<int, LevelInfo>(CallNames.RpcPatrolGain)
{
    private const int Gathered = 0;
    private const int ForEnergy = 1;
    private const int ForVideo = 2;

    public override LevelInfo Handle(Player player, int kind)
    {
        Refuse.Unless(kind is Gathered or ForEnergy or ForVideo, err.BadInput);
        Refuse.Unless(player.IsOpen(TableDefine.Function.Patrol), err.NotOpen);
        var reward = kind == Gathered ? Collect(player) : SendQuickly(player, kind);

        player.Goods.Grant(reward);
        player.Progress.Raise(kind == Gathered ? TaskMainType.PatrolGainCount : TaskMainType.QuickPatrolGainCount);
        player.Progress.Raise(TaskMainType.PatrolGetGoldCount, reward.GetValueOrDefault(ItemIds.Gold));
        return LevelState.Reply(player);
    }

    /// <summary>The round that has begun goes on, unless the patrol stood still with full bags.</summary>
    private static Dictionary<int, int> Collect(Player player)
    {
        var (levels, row, rounds) = (player.Get<LevelInfo>(), player.PatrolRow, LevelState.PatrolRounds(player));
        Refuse.If(rounds == 0, err.NoRewardFind);
        // Has to come before PatrolCount is raised: LevelState.Reply shows the waiting reward from
        // the same count.
        var reward = Patrol.Gathered(row, rounds, levels.PatrolCount, player.Perks.PatrolBonus);
        var wasFull = player.Now - levels.PatrolLast >= player.Tables.Constant(consts.PatrolMaxGainTime);
        // With rounds of 60 seconds and 150 gone, two rounds are paid and PatrolLast moves on by
        // 120, so the other 30 count towards the next. After a full patrol the surplus time is
        // dropped.
        levels.PatrolLast = wasFull ? player.Now : levels.PatrolLast + rounds * row.SingleTime;
        levels.PatrolCount += rounds;
        return reward;
    }

    private static Dictionary<int, int> SendQuickly(Player player, int kind)
    {
        var levels = player.Get<LevelInfo>();
        if (kind == ForVideo)
        {
            // One quick patrol a day goes by video, counted apart from those for energy.
            Refuse.If(levels.PatrolAdvert > 0, err.TimesMaxLimit);
            levels.PatrolAdvert++;
        }
        else
        {
            Refuse.If(Patrol.QuickLeft(levels, player.Tables.Constant(consts.QuickPatrolDailyLimit), player.Perks) == 0, err.TimesMaxLimit);
            player.Goods.Take(ItemIds.Energy, player.Tables.Constant(consts.QuickPatrolCostEnerge));
            levels.PatrolToday++;
        }

        return Patrol.QuickReward(player.PatrolRow, player.Perks.PatrolBonus);
    }
}
