using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Levels;

/// <summary>Ends a battle on the main road. Records are kept only for the level to pass next; winning it opens the one after.</summary>
public sealed class SettleLevel() : Handler<ArgLevelSettle, RetLevelSettle>(CallNames.RpcLevelSettle)
{
    public override RetLevelSettle Handle(Player player, ArgLevelSettle report)
    {
        var levels = player.Get<LevelInfo>();
        if (Runs.Settle(player, report, LevelType.Normal) is { } outcome && outcome.Level.Id == levels.LevelNow)
        {
            if (outcome.Won)
                MoveOn(levels);
            else
                outcome.Improve(levels);
        }

        return new RetLevelSettle
        {
            LevelReward = { player.Get<Run>().Rewards },
            LevelInfo = LevelState.Reply(player),
            UserBank = Runs.Bank(player),
        };
    }

    private static void MoveOn(LevelInfo levels)
    {
        levels.LevelNow++;
        levels.LevelTurn = levels.LevelKill = levels.LevelRate = levels.LevelLast = 0;
    }
}
