/*
 * Tests the guide with rows that the tests write themselves: Row builds a line of the Guide table
 * and Teach loads it, which has to happen before a step is begun. Most tests then begin a step
 * with AddCheckGuideID and force, because the tutorial is switched off; those about triggers
 * switch it on and let a GuideTrigger begin the step. The outcome is read from the guide's current
 * id and from GuideComplete. Each test case gets its own instance and so its own game, whose
 * pop-ups the constructor closes.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Input;
using Gloamfield.Reserve.Hub;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>What a row of the Guide table can ask for beyond the lessons that the game has.</summary>
public sealed class GuideStepTests : IDisposable
{
    private const int First = 901;
    private const int Second = 902;

    private readonly TestGame _game = new(passed: 1);

    public GuideStepTests() => _game.ClosePopUps();

    private static GuideComponent Guide => ClientEntry.Guide;

    private UIMain Main => _game.Get<UIMain>();

    /// <summary>
    /// Looked up again on each use, so it follows the guide to whichever step is current; it needs
    /// an open UIGuide.
    /// </summary>
    private GuidePrefab Step => _game.Get<UIGuide>().curGuidePerfab;

    private SceneObject ShopButton => Main.FindButton("ShopBtn")!.Object;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Steps_that_point_at_nothing_follow_each_other_in_one_overlay()
    {
        Teach(Row(First, noTarget: true), Row(Second, noTarget: true, prev: First));
        var shown = 0;
        Assert.False(Guide.AddCheckGuideID(First, null)); // the tutorial is switched off
        // Force overrides the switch but not the order: Second names First as its prev, and First
        // is not finished yet.
        Assert.False(Guide.AddCheckGuideID(Second, null, force: true));
        Assert.True(Guide.AddCheckGuideID(First, null, () => shown++, force: true));
        var overlay = _game.Get<UIGuide>();

        _game.Click(Step.SkipCloseTag);
        // Ending First calls its callback once and begins Second by itself, without closing the
        // overlay in between.
        Assert.Equal((1, Second, false), (shown, Guide.CurGuide, overlay.IsClosed));
        _game.Run(seconds: 0.5f);
        _game.Strike(Key.Enter);

        Assert.True(overlay.IsClosed && _game.Global.GuideComplete(Second));
    }

    [Fact]
    public void A_step_that_appears_late_and_goes_late_outlasts_its_control()
    {
        Teach(Row(First, fingerDelay: 1));
        Guide.AddCheckGuideID(First, ShopButton, force: true);
        // The end is put off by 2 seconds: 1 second after the click the shop is already open but
        // the step still current, and after 2.1 seconds it is finished.
        Step.DelayFinish = 2;
        _game.Run(seconds: 0.9f);
        Assert.False(Step.spot.IsUsable);

        _game.Click(Step.spot);
        _game.Run(seconds: 1);
        Assert.Equal((UIMain.PageType.Shop, First), (Main.curPage, Guide.CurGuide));
        _game.Run(seconds: 1.1f);

        Assert.True(_game.Global.GuideComplete(First) && !Guide.IsGuiding);
    }

    /// <summary>
    /// The report counts only if the step listens and the id is its own: the second row fails on
    /// the id, the third on listening. The page stays on Battle throughout, as a report does not
    /// press the button.
    /// </summary>
    [Theory]
    [InlineData(First, true, true)]
    [InlineData(Second, true, false)]
    [InlineData(First, false, false)]
    public void A_step_that_listens_is_finished_by_a_report_of_its_own_click(int reported, bool listens, bool isFinished)
    {
        Teach(Row(First));
        Guide.AddCheckGuideID(First, ShopButton, force: true);
        Step.GuideCompClick = listens;
        _game.Run(seconds: 0.5f);

        Guide.ExternalEventClick(reported);

        Assert.Equal((isFinished, UIMain.PageType.Battle), (_game.Global.GuideComplete(First), Main.curPage));
    }

    [Theory]
    [InlineData("Start", true)]
    [InlineData("Chests", false)] // it lies elsewhere
    public void A_click_that_goes_to_the_parts_of_a_control_counts_only_on_the_named_one(string part, bool isFinished)
    {
        var page = Main.BattlePage;
        // Makes the whole page a control that can be touched, so that the step can point at it
        // while only one of its parts counts.
        page.Object.Add<Touchable>();
        Teach(Row(First, part: part));
        Guide.AddCheckGuideID(First, page.Object, force: true);
        _game.Run(seconds: 0.5f);

        // The mouse is moved by hand so that the press lands on Start in both cases; when the row
        // names Chests, the same point misses the named part. The game steps after the press and
        // again after the release, so that it sees both.
        _game.Stage.Input.Mouse.MoveTo(page.Start.Rect.WorldArea.Center);
        _game.Stage.Input.Mouse.Press();
        _game.Step();
        _game.Stage.Input.Mouse.Release();
        _game.Step();

        Assert.Equal(isFinished, _game.Global.GuideComplete(First));
    }

    [Fact]
    public void Skipping_all_finishes_nothing()
    {
        Teach(Row(First, skipAll: true));
        Guide.AddCheckGuideID(First, ShopButton, force: true);

        _game.Click(Step.SkipAllBtn);
        _game.Run(seconds: 2);

        Assert.False(Guide.IsGuiding || _game.Global.GuideComplete(First));
    }

    /// <summary>
    /// At equal priority the id that stands first in the trigger's list wins, otherwise the higher
    /// priority does. An external trigger begins nothing by itself, so the current id stays 0.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false, First)]
    [InlineData(1, 2, false, Second)]
    [InlineData(1, 2, true, 0)]
    public void Of_the_steps_on_one_control_only_the_highest_is_announced(int first, int second, bool isExternal, int shown)
    {
        Teach(Row(First, priority: first), Row(Second, priority: second));
        // Triggers do not force their step, so the tutorial has to be switched on for them to
        // begin it.
        StandaloneGame.Instance!.SkipGuide = false;

        var start = Main.BattlePage.Start.Object;
        start.Add<GuidePriority>();
        start.Add(new GuideTrigger { guideID = [First, Second], ExternalTrigger = isExternal });
        _game.Run(seconds: 1);

        Assert.Equal(shown, Guide.CurGuide);
    }

    [Fact]
    public void The_finger_keeps_off_a_control_whose_step_begins_as_it_appears()
    {
        Teach(Row(First));
        StandaloneGame.Instance!.SkipGuide = false;

        Main.BattlePage.Start.Object.Add(new GuideTrigger { guideID = [First] });
        _game.Run(seconds: 1);

        // Length disregards direction, so the finger may move aside to any side as long as it is
        // more than 50 away.
        Assert.True(Step.finger.Object.GetBelow<Sway>()!.Rect.Offset.Length() > 50);
    }

    private static void Teach(params string[] rows) => ClientEntry.DataTable.Create("Guide")!.Fill(string.Join('\n', rows));

    /// <summary>
    /// The row is split at tabs, so the order of the columns must match the table, and the first
    /// one stays empty. A named part fills two columns: with "Start" the flag becomes 1 and the
    /// name itself goes in further on, while an empty part gives 0 and an empty column.
    /// </summary>
    private static string Row(
        int id, int prev = 0, bool noTarget = false, string part = "", bool skipAll = false, int fingerDelay = 0, int priority = 0) =>
        $"\t{id}\tGuide_601\tGuideDeed\t0\t0\t{prev}\t0\t0\t1\t0\t0\t{Flag(part != "")}\t0.35\t{Flag(noTarget)}\t1\t0\t\t\t0\t{part}"
        + $"\t{Flag(skipAll)}\t{fingerDelay}\t0\t1.5\t{priority}";

    private static int Flag(bool isSet) => isSet ? 1 : 0;
}
