using Gloamfield.Client.Framework;
using Gloamfield.Client.State;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The three chests of the level whose chest is next, and how near the player has come to them.</summary>
public sealed class ChapterTrack : Component
{
    private const int FullHealth = 100;

    public BoxTrack track = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    public void Show()
    {
        var all = Global.chapterList;
        var level = all[Math.Min(Global.RealBoxIndex, all.Count - 1)].LevelTable;
        track.start.Picture = Stage.Pictures.Find(level.Icon);
        track.points.SetText(Utils.StringKey.Battle.MissionBox_Item_Mission, level.Id);
        track.Show([.. all.Where(box => box.LevelTable == level).Select(ShowBox)], ProgressIn(level));
    }

    private static TrackBox ShowBox(UIChapterBox.ChapterData box)
    {
        var state = box.State;
        return (PassType)box.LevelTable.PassType switch
        {
            PassType.KillAmount => new TrackBox(box.passValue, state),
            PassType.KillBoss => new TrackBox(FullHealth - box.passValue, state, $"{box.passValue}%"),
            PassType.Clear => AtSecond(LevelGoals.StartOfWave(box.LevelTable, box.passValue), state),
            _ => AtSecond(box.passValue, state),
        };
    }

    private static TrackBox AtSecond(int second, RewardState state) =>
        new(second, state, Utils.TimeHelp.CountDownTimeToString(second, false));

    private static long ProgressIn(DRLevel level)
    {
        var records = Global._LevelInfo;
        if (level.Id != records.LevelNow)
            return level.Id < records.LevelNow ? long.MaxValue : 0;
        return (PassType)level.PassType switch
        {
            PassType.KillAmount => records.LevelKill,
            PassType.KillBoss => records.LevelRate > 0 ? FullHealth - records.LevelRate : 0,
            _ => records.LevelLast,
        };
    }
}
