/*
 * Walks the chests of the main levels in table order and picks the first whose serial is above
 * LevelBox, the one number that records how far the player has opened them. Goal and video are
 * dealt with before that number moves on and the contents are granted.
 */
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Levels;

/// <summary>Opens the next of the main levels' chests; they come strictly in order. A video doubles what is in it.</summary>
public sealed class ClaimBox() : Handler<int, LevelInfo>(CallNames.RpcLevelBox)
{
    public override LevelInfo Handle(Player player, int videos)
    {
        Refuse.Unless(videos is 0 or 1, err.BadInput);
        var levels = player.Get<LevelInfo>();
        var (level, number) = Chests(player.Tables)
            .FirstOrDefault(chest => LevelGoals.Serial(chest.Level, chest.Number) > levels.LevelBox);
        // With no chest left, FirstOrDefault yields a default tuple whose level is null.
        Refuse.If(level is null, err.AlreadyRecieved);
        Refuse.Unless(LevelGoals.IsReached(level, level.PresentsTime[number - 1], levels), err.PreNotFinish);
        if (videos > 0)
            player.Videos.Use(nameof(ClaimBox), player.Tables.Constant(ConstType.ChapterBoxAdTimesMaxLimit));

        levels.LevelBox = LevelGoals.Serial(level, number);
        player.Goods.Grant(LevelGoals.Chest(level, number), times: 1 + videos);
        return LevelState.Reply(player);
    }

    /// <summary>
    /// Levels with too few times are left out, so the index number - 1 in Handle stays in range.
    /// </summary>
    private static IEnumerable<(DRLevel Level, int Number)> Chests(GameTables tables) =>
        from level in tables.MainLevels
        where level.PresentsTime.Count >= LevelGoals.Chests
        from number in Enumerable.Range(1, LevelGoals.Chests)
        select (level, number);
}
