using Gloamfield.Client.Screens.Hub;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.State;

/// <summary>The chests of the main levels, which are claimed one after another.</summary>
public sealed partial class GlobalComponent
{
    /// <summary>All of them, in that order.</summary>
    public IReadOnlyList<UIChapterBox.ChapterData> chapterList => field ??=
    [
        .. Utils.Game.GetLevelTables(LevelType.Normal).Where(static level => level.PresentsTime.Count >= LevelGoals.Chests)
            .SelectMany(static level => Enumerable.Range(0, LevelGoals.Chests).Select(index => new UIChapterBox.ChapterData(level, index))),
    ];

    /// <summary>Where the next chest stands in <see cref="chapterList"/>; behind its end when all are claimed.</summary>
    public int RealBoxIndex => ChapterBoxIndex + LevelGoals.Chests * Math.Max(0, ChapterLevelIndex - 1);

    /// <summary>Whether the player has reached a chest's goal.</summary>
    public bool IsFinish(UIChapterBox.ChapterData data) => LevelGoals.IsReached(data.LevelTable, data.passValue, _LevelInfo);

    /// <param name="condition">The goal in words, for a chest of the level to pass next; else empty.</param>
    public bool IsFinish(UIChapterBox.ChapterData data, out string condition)
    {
        condition = data.LevelTable.Id == LevelNow ? Utils.Game.GetLevelConditionShow(data.LevelTable, data.passValue) : "";
        return IsFinish(data);
    }
}
