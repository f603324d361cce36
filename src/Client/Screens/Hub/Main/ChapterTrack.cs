using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The three chests of the level whose chest is next, and how near the player has come to them.</summary>
public sealed class ChapterTrack : Component
{
    private const int FullHealth = 100;

    public BoxTrack track = null!;

    /// <summary>Says whose chests come next when the player has chosen another level, unless one waits to be opened.</summary>
    public Label otherLevel = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    public void Show()
    {
        var all = Global.chapterList;
        var level = all[Math.Min(Global.RealBoxIndex, all.Count - 1)].LevelTable;
        track.start.Picture = Stage.Pictures.Find(Figure.SmallBoss(level.Icon));
        track.points.SetText(Utils.StringKey.Battle.MissionBox_Item_Mission, level.Id);
        List<TrackBox> boxes = [.. all.Where(box => box.LevelTable == level).Select(ShowBox)];
        var isElsewhere = level.Id != Global.Levelid && !boxes.Exists(static box => box.State == RewardState.Due);
        otherLevel.ShowWithin(isElsewhere ? Utils.Text.GetLanguageText("Main_NextChests", level.Id) : null);
        track.Show(boxes, ProgressIn(level));
    }

    /// <summary>Where a goal of a level stands on a track, and what it is called there.</summary>
    public static TrackBox BoxOf(DRLevel level, int goal, RewardState state) => (PassType)level.PassType switch
    {
        PassType.KillAmount => new TrackBox(goal, state),
        PassType.KillBoss => new TrackBox(FullHealth - goal, state, $"{goal}%"),
        PassType.Clear => AtSecond(LevelGoals.StartOfWave(level, goal), state),
        _ => AtSecond(goal, state),
    };

    /// <summary>How far along such a track the player's records reach.</summary>
    public static long WayOf(DRLevel level, int kills, int bossHealthLeft, int seconds) => (PassType)level.PassType switch
    {
        PassType.KillAmount => kills,
        PassType.KillBoss => bossHealthLeft > 0 ? FullHealth - bossHealthLeft : 0,
        _ => seconds,
    };

    private static TrackBox ShowBox(UIChapterBox.ChapterData box) => BoxOf(box.LevelTable, box.passValue, box.State);

    private static TrackBox AtSecond(int second, RewardState state) =>
        new(second, state, Utils.TimeHelp.CountDownTimeToString(second, false));

    private static long ProgressIn(DRLevel level)
    {
        var records = Global._LevelInfo;
        if (level.Id != records.LevelNow)
            return level.Id < records.LevelNow ? long.MaxValue : 0;
        return WayOf(level, records.LevelKill, records.LevelRate, records.LevelLast);
    }
}
