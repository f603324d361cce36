namespace Gloamfield.Server.Levels;

/// <summary>How far the player has come on the main road, and the patrol that walks it for him.</summary>
public sealed class LevelState : State<LevelInfo>, ITurnStep
{
    /// <summary>The state as every reply gives it: with what the patrol has gathered by now, which is never stored.</summary>
    public static LevelInfo Reply(Player player)
    {
        var levels = player.Get<LevelInfo>().Clone();
        levels.PatrolReward.Add(Patrol.Gathered(player.PatrolRow, PatrolRounds(player), levels.PatrolCount, player.Perks.PatrolBonus));
        return levels;
    }

    /// <summary>The whole rounds that wait to be collected; none before the patrol has set out.</summary>
    public static int PatrolRounds(Player player) => player.Get<LevelInfo>().PatrolLast is > 0 and var since
        ? Patrol.Rounds(player.PatrolRow, player.Now - since, player.Tables.Constant(consts.PatrolMaxGainTime))
        : 0;

    /// <summary>The patrol sets out as soon as it opens, and already has something to collect.</summary>
    public void Turn(Player player, Turn turn)
    {
        var levels = player.Get<LevelInfo>();
        if (levels.PatrolLast == 0 && player.IsOpen(TableDefine.Function.Patrol))
            levels.PatrolLast = player.Now - player.Tables.Constant(consts.PatrolInitTime);
        levels.PatrolLast = Math.Min(levels.PatrolLast, player.Now); // the clock may have gone back
    }

    protected override LevelInfo First(Player player) => new() { LevelNow = 1 };

    protected override void NewDay(Player player, LevelInfo levels, Turn turn)
    {
        levels.PatrolToday = 0;
        levels.PatrolAdvert = 0;
        levels.ResetTime = player.Now;
    }
}
