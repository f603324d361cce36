/*
 * Lets the player scroll through the levels and saves the middle one as Levelid. The list reports
 * its middle row to SelectModels, which fills in the texts. OnUpdateEveryFrame measures how long
 * the list has rested, and UpdatePanel folds the title and description in or out by it. ShowChoice
 * then offers the select button, the lock condition or neither.
 */
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The main levels as a round of islands. The one in the middle can be chosen for the next battle, if it is open.</summary>
public sealed class UIChapter : UIDisplay
{
    private const float inter = 0.5f; // seconds that the islands rest before the middle one is described
    private const float SlideTime = 0.2f;
    private const float PanelTime = 0.1f;

    public RecyclerLoopingAdapter chapterlist = null!;
    public Label chaptername = null!;
    public Label desc = null!;
    public Label condition = null!;
    public SceneObject Title = null!;
    public SceneObject DescObj = null!;
    public UILogicButton SelectBtn = null!;
    public Button previous = null!;
    public Button next = null!;

    private List<DRLevel> tablelist = [];
    private int curselect; // the row in the middle; row 0 is the gap between the last island and the first
    /// <summary>
    /// Starts full, so the level shown at opening is described without a rest first.
    /// </summary>
    private float curtime = inter;
    private bool _isDescribed = true;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>
    /// Row n stands for tablelist[n - 1]; the gap asks for index -1 and gets null.
    /// </summary>
    private DRLevel? Middle => tablelist.ElementAtOrDefault(curselect - 1);

    /// <summary>Whether the player may choose a level. A tester may choose those that are there for tests.</summary>
    public static bool IsUnlocked(DRLevel level) =>
        Global.OpenAllLevel || level.Id <= Math.Max(Global.LastPassLevelID, 1) || level.Type == (int)LevelType.Test;

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        curtime = chapterlist.IsDragging ? 0 : curtime + elapseSeconds;
        UpdatePanel(curtime > inter && Middle != null);
    }

    public void OnClickSelectBtn()
    {
        // Choosing a test level opens every level through IsUnlocked; choosing another leaves the
        // flag as it was.
        Global.OpenAllLevel |= Middle!.Type == (int)LevelType.Test;
        Global.Levelid = Middle.Id;
        Global.Save();
        Utils.Debugger.Log($"当前选中第{Global.Levelid}关 (this level is chosen)");
        CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Chapters);
        tablelist = [.. Utils.Game.GetLevelTables(LevelType.Normal)];
        if (StandaloneGame.Instance!.GM)
            tablelist.AddRange(Utils.Game.GetLevelTables(LevelType.Test));
        chapterlist.SetItems([new ChapterPrefabModel(null), .. tablelist.Select(static level => new ChapterPrefabModel(level))]);
        chapterlist.OnSelectedValueChanged += SelectModels;
        SelectBtn.Clicked += OnClickSelectBtn;
        previous.Clicked += () => Slide(-1);
        next.Clicked += () => Slide(1);

        // A Levelid that is not in the list gives -1 + 1 = 0, the gap, where nothing can be
        // chosen.
        SelectModels(tablelist.FindIndex(static level => level.Id == Global.Levelid) + 1);
        chapterlist.ScrollTo(curselect, viewShare: 0.5f, rowShare: 0.5f);
    }

    private void Slide(int way)
    {
        // Wraps around without stopping at the gap: of 10 levels, row 10 goes on to (9 + 1 + 10) %
        // 10 + 1 = 1, and row 1 goes back to (0 - 1 + 10) % 10 + 1 = 10.
        var row = (curselect - 1 + way + tablelist.Count) % tablelist.Count + 1;
        chapterlist.ScrollTo(row, viewShare: 0.5f, rowShare: 0.5f, SlideTime);
    }

    private void SelectModels(int index)
    {
        curselect = index;
        // While the islands still roll after a drag, each new middle one restarts the rest. A full
        // count is kept, so a step by the arrows changes the texts with the panel open.
        if (curtime < inter)
            curtime = 0;
        if (Middle is { } level)
        {
            chaptername.Text = LevelIsland.NameOf(level);
            desc.SetText(level.Desc);
            condition.SetText("ChapterSelect_Lock", level.Id - 1);
        }

        ShowChoice();
    }

    private void UpdatePanel(bool show)
    {
        // This runs every frame; without the return the tweens would start anew each time and
        // ShowChoice would run for nothing.
        if (show == _isDescribed)
            return;
        _isDescribed = show;
        var (tweens, scale) = (Stage.Tweens, show ? 1 : 0);
        // Ends a fold still under way, so that two tweens do not pull at the same scale.
        tweens.Kill(this);
        tweens.Together(tweens.Scale(Title.Transform, scale, PanelTime), tweens.Scale(DescObj.Transform, scale, PanelTime)).OwnedBy(this);
        ShowChoice();
    }

    private void ShowChoice()
    {
        var level = _isDescribed ? Middle : null;
        SelectBtn.Object.Active = level != null && IsUnlocked(level);
        condition.Object.Parent!.Active = level != null && !IsUnlocked(level);
    }
}
