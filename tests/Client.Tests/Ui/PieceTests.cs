/*
 * Tests the shared pieces and frames one by one on a headless stage, without a whole screen around
 * them. Each case makes its piece from a template with Make, which also lets its opening play out,
 * then fills or clicks it and lets stage time run before it looks at the result. The stage lives
 * in _screens and belongs to one case, because xUnit builds a new instance of the class for each.
 * Time moves when a test asks for it, so a missing Run or Step means looking at a piece that is
 * still on its way. Dispose fails the case if the stage has gathered errors.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>The pieces and frames that screens share, on the pages that show them.</summary>
public sealed class PieceTests : IDisposable
{
    /// <summary>
    /// Item id to count, the form in which goal rows and ladder cells take their rewards.
    /// </summary>
    private static readonly Dictionary<int, int> Gold = new() { [Const.GoldID] = 5 };

    private readonly TestScreens _screens = new();

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Thai)]
    [InlineData(Language.ChineseSimplified)]
    public void Everything_on_the_pages_has_its_place(Language language)
    {
        _screens.Speak(language);
        var complaints = new List<string>();
        foreach (var name in _screens.Stage.Content.NamesBelow("Ui/Pieces"))
        {
            // ScreenCheck takes a component but uses just its object and its stage, so the first
            // one on the page will do. The page must have at least one.
            var page = Make<SceneObject>(name);
            complaints.AddRange(ScreenCheck.Complaints(page.Components[0]).Select(complaint => $"{name}: {complaint}"));
            page.DestroyNow();
        }

        // The complaints of all pieces are gathered first, so that one run names each piece that
        // is wrong in this language.
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    [Theory]
    [InlineData("Stage")]
    [InlineData("Sheet")]
    [InlineData("Track")]
    [InlineData("Offer")]
    [InlineData("Item")]
    [InlineData("Dialog")]
    [InlineData("Ceremony")]
    public void A_frame_has_a_button_to_leave_by_and_closes_on_escape(string frame)
    {
        var page = Make<SceneObject>("Ui/Pieces/" + frame);
        // The frame alone is a plain object. An empty screen on it gives Escape and the close
        // button something to close.
        page.Add<PlainScreen>();
        // Single also fails when a frame has two buttons of that name, or none.
        var close = Below<UILogicButton>(page).Single(static button => button.Object.Name == "close");
        // Asks the stage what a click at the middle of the button would hit. Anything lying over
        // the button would be returned in its place.
        Assert.Same(close, _screens.Stage.Ui.TargetAt(close.Rect.WorldArea.Center));

        _screens.Strike(Key.Escape);
        _screens.Run(0.5f);

        Assert.True(page.IsDestroyed);
    }

    [Fact]
    public void Enter_claims_the_reward_that_waits()
    {
        var claimed = new List<int>();
        // The rows all get a handler that notes their own index, so a key that claims the wrong
        // row shows up as a wrong number. Only the third row is due.
        foreach (var (index, row) in Below<GoalRow>(Make<SceneObject>("Ui/Pieces/Sheet")).Index())
        {
            row.Show("", 0, 1, Gold, index == 2 ? RewardState.Due : RewardState.ToCome);
            row.claim.OnClick = () => claimed.Add(index);
        }

        _screens.Step();
        _screens.Strike(Key.Enter);

        // Comparing the whole list also shows that one key press claims once.
        Assert.Equal([2], claimed);
    }

    [Fact]
    public void A_locked_tab_is_heard_but_not_chosen()
    {
        var bar = Make<TabBar>("Ui/Pieces/Sheet");
        var heard = new List<string>();
        bar.Changed += index => heard.Add($"chose {index}");
        bar.LockedClicked += index => heard.Add($"locked {index}");

        // The first tab is chosen from the start, so clicking it is silent. Then 1 is chosen, 2 is
        // locked and leaves 1 chosen, and the last click on 1 is silent again. Of four clicks two
        // are heard.
        foreach (var index in (int[])[0, 1, 2, 1])
            _screens.Click(bar[index]);

        Assert.Equal(["chose 1", "locked 2"], heard);
        Assert.Equal([false, true, false], bar.tabs.Select(static tab => tab.On.Active));
    }

    [Fact]
    public void A_filter_drops_down_and_takes_a_choice()
    {
        var filter = Make<Filter>("Ui/Pieces/Merging");
        Assert.Equal("All", filter.Caption.Text);

        _screens.Click(filter);
        // The list needs a moment to drop down before one of its entries can be clicked.
        _screens.Run(0.3f);
        // Looks below the whole layer and not just below the filter, so it does not matter where
        // the open list hangs. Single demands that the word is there once.
        _screens.Click(Below<Label>(ClientEntry.UIDisplay.Normal).Single(static label => label.Text == "Health").Transform.Position);

        Assert.Equal((2, "Health", false), (filter.Chosen, filter.Caption.Text, filter.IsOpen));
    }

    [Fact]
    public void The_card_that_is_clicked_comes_forward()
    {
        var fan = Make<CardFan>("Ui/Pieces/Fan");

        _screens.Click(fan.cards[0].Rect.WorldArea.At(new(0.5f, 0.85f)));
        _screens.Run(0.3f);

        Assert.Equal(0, fan.Picked);
        // Coming forward is read from the scale: no card may be larger than the picked one.
        Assert.Same(fan.cards[0], fan.cards.MaxBy(static card => card.Transform.LocalScale.X));
    }

    /// <summary>
    /// The boxes stand at 10 and 100 but share the bar evenly, so each stretch is half of it. 5 is
    /// half of the first stretch: 0.25. 55 is 45 of the 90 between the boxes: 0.5 + 0.5 × 45 / 90 =
    /// 0.75. 140 lies past the last box and stays at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 0.25f)]
    [InlineData(10, 0.5f)]
    [InlineData(55, 0.75f)]
    [InlineData(140, 1)]
    public void A_track_is_filled_from_box_to_box(int progress, float share)
    {
        var track = Make<BoxTrack>("Ui/BoxTrack");

        track.Show([new(10, RewardState.Due), new(100, RewardState.ToCome)], progress);

        Assert.Equal(share, track.bar.Amount);
    }

    /// <summary>
    /// The screen reaches from -360 to 360 across and from -640 to 640 upwards. In the first three
    /// cases the wanted side has no room: a bubble 200 high above y = 600 would end beyond 640, and
    /// one 260 wide to the right of x = 250 beyond 360. The last case points at the middle of the
    /// screen.
    /// </summary>
    [Theory]
    [InlineData(Bubble.Place.Above, 330, 600)]
    [InlineData(Bubble.Place.Below, -330, -600)]
    [InlineData(Bubble.Place.Right, 250, 600)]
    [InlineData(Bubble.Place.Left, 0, 0)]
    public void A_bubble_stays_on_the_screen_and_off_what_it_points_at(Bubble.Place side, float x, float y)
    {
        var (icon, bubble) = ((UiRect)Make<SceneObject>("Ui/ItemIcon").Transform, Make<Bubble>("Ui/Bubble"));
        (icon.Position, bubble.Rect.Size, bubble.Side) = (new Vector2(x, y), new Vector2(260, 200), side);

        bubble.PointAt(icon);
        _screens.Run(0.5f);

        Assert.True(Area.Around(default, new(720, 1280)).Contains(bubble.Rect.WorldArea));
        Assert.False(bubble.Rect.WorldArea.Overlaps(icon.WorldArea));
        // The tip must reach the icon to within 10 units, so a bubble that was pushed back onto
        // the screen still points at it.
        Assert.True(bubble.tip.WorldArea.Overlaps(icon.WorldArea.Grown(10)));
    }

    [Fact]
    public void A_ladder_opens_at_the_step_that_is_due_and_tells_which_cell_is_clicked()
    {
        var ladder = Make<Ladder>("Ui/Ladder");
        var clicked = new List<(int, int)>();
        ladder.CellClicked += (step, lane) => clicked.Add((step, lane));

        // The first lane is due on all 80 steps but locked, so it must not decide where the ladder
        // opens. The second lane is claimed up to step 39, which makes 40 the first step with
        // something to take.
        ladder.Show([.. Enumerable.Range(0, 80).Select(static i => new LadderStep($"{i}", i < 60,
            new(Gold, RewardState.Due, IsLocked: true), new(Gold, i < 40 ? RewardState.Claimed : RewardState.Due)))]);
        _screens.Run(0.1f);
        // A click needs row 40 to be on the screen, so this also proves that the ladder has opened
        // there. The cell is taken from lane 1, and the event must name the same pair.
        _screens.Click(ladder.list.RowAt(40)!.Get<LadderRung>()!.CellOf(1)[0].Get<Button>()!);

        Assert.Equal([(40, 1)], clicked);
    }

    /// <summary>
    /// A null stands for a part that is not shown at all.
    /// </summary>
    [Theory]
    [InlineData(310104, "ui/frame-purple", "slots/weapon", null)]
    [InlineData(360109, "ui/frame-golden-plus", "slots/shoe", "+2")]
    [InlineData(410103, "ui/round-blue", "passives/damage", null)]
    [InlineData(410107, "ui/round-golden", "passives/damage", null)]
    [InlineData(410109, "ui/round-golden-plus", "passives/damage", "+2")]
    [InlineData(Const.DiamondID, "ui/frame-purple", null, null)]
    [InlineData(299999, "ui/slot", null, null)] // there is no such thing
    public void An_icon_shows_slot_and_quality_and_nothing_of_the_thing_before(int id, string frame, string? slot, string? subLevel)
    {
        var icon = Make<ItemCommonPrefab>("Ui/ItemIcon");
        // Dresses the icon as another thing with all its marks on, as happens when a list uses an
        // icon again. The second UpdateData has to take all of that away by itself.
        icon.UpdateData(310406, 1, isreceive: true);
        (icon.IsLocked, icon.IsGrey, icon.IsUnknown, icon.IsPicked) = (true, true, true, true);
        icon.SetLevel(3);

        icon.UpdateData(id, 1);

        Assert.Equal(frame, icon.frame.Picture!.Name);
        // Whether the part is shown is asked first, because a hidden one may still hold the
        // picture of the thing before.
        Assert.Equal(slot, icon.part.IsWorking ? icon.part.Picture!.Name : null);
        Assert.Equal(subLevel, icon.qualitylevelTxt.IsWorking ? icon.qualitylevelTxt.Text : null);
        Assert.False(icon.IsLocked || icon.IsGrey || icon.IsUnknown || icon.IsPicked || icon.Received.Active || icon.pillLabel.IsWorking);
    }

    [Fact]
    public void A_price_ends_the_cool_down_that_was_shown_before()
    {
        var button = Make<PriceButton>("Ui/PriceButton");
        button.ShowCoolDown(0);
        Assert.Equal("0m 0s", button.Text);

        button.ShowCost(Const.DiamondID, 60);
        // Long enough for a cool down that still runs to write its next second over the price.
        _screens.Run(2.5f);

        Assert.Equal("60", button.Text);
    }

    [Fact]
    public void A_piece_that_is_filled_while_hidden_shows_it_later()
    {
        var page = Make<SceneObject>("Ui/Inset");
        // The parent is inactive before the pieces are made, so they are filled before they have
        // been active at all. What they were told must survive their first activation.
        var hidden = new SceneObject(_screens.Stage, "Hidden", page, new UiRect()) { Active = false };
        var figure = _screens.Stage.Content.Template("Ui/Figure").Create<Figure>(hidden);
        var banner = _screens.Stage.Content.Template("Ui/Banner").Create<Banner>(hidden);
        figure.ShowHero("Wren");
        banner.titleLabel.Text = "Rowan";

        hidden.Active = true;
        _screens.Step();

        Assert.Equal("jgz_daiji", figure.Hero!.Get<Engine.Skeletons.Skeleton>()!.Playing);
        Assert.Equal("Rowan", banner.titleLabel.Text);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0)]
    public void A_button_that_hops_comes_back_to_its_place(float every)
    {
        var button = Make<SceneObject>("Ui/Button");
        button.Add(new BtnAnimation { inter = every });

        // After 0.7 seconds a button that hops each 0.5 is in the air, more than 5 units up. With
        // 0 it must not move.
        _screens.Run(0.7f);
        Assert.Equal(every > 0, button.Transform.Position.Y > 5);
        // Switched off in the middle of a hop, and no time passes before the check, so the way
        // back cannot be left to a later frame.
        button.Active = false;

        Assert.Equal(0, button.Transform.Position.Y, 0.01f);
    }

    [Fact]
    public void A_row_that_folds_away_stays_until_it_is_flat()
    {
        var list = Make<SceneObject>("Ui/List");
        var adapter = list.Add<RecyclerListAdapter>();
        // Set before the items, so that the changes below are played and not just carried out.
        adapter.AnimatedInsertOrRemove = true;
        adapter.SetItems(Things(3));

        // The counts go from 0, 1, 2 to 0, 9, 1, 2. RemoveOne then starts to fold the first row
        // away, but it stays in Data until it is flat, hence 4 now and 9, 1, 2 after half a
        // second.
        adapter.AddOne(1, new ItemCommonModel(Const.GoldID, 9));
        adapter.RemoveOne(0);
        Assert.Equal(4, adapter.Data.Count);
        _screens.Run(0.5f);

        Assert.Equal(["×9", "×1", "×2"], Enumerable.Range(0, 3).Select(i => adapter.List.RowAt(i)!.Get<ItemCommonPrefab>()!.Count.Text));
    }

    [Fact]
    public void An_endless_list_tells_what_has_come_to_its_middle()
    {
        var list = Make<SceneObject>("Ui/List");
        (((UiRect)list.Transform).Stretch, ((UiRect)list.Transform).Size) = (Stretch.None, new(200, 300));
        var adapter = list.Add<RecyclerLoopingAdapter>();
        adapter.SetItems(Things(4));
        // The index 3 that is heard at the end exists just in the set of four, so the shorter set
        // must have left that one in place.
        adapter.SetItems(Things(3)); // too few
        // Brings the list to rest at 0 before anyone listens, so that this arrival is not among
        // the heard ones.
        adapter.ScrollTo(0, 0.5f, 0.5f);
        _screens.Run(0.1f);
        var heard = new List<int>();
        adapter.OnSelectedValueChanged += heard.Add;

        adapter.ScrollTo(3, 0.5f, 0.5f);
        _screens.Run(0.5f);

        Assert.Equal([3], heard);
    }

    /// <summary>
    /// The errors are read after the stage is taken down, so those from tearing down count as well.
    /// An assertion that fails here fails the test.
    /// </summary>
    public void Dispose()
    {
        _screens.Dispose();
        Assert.Empty(_screens.Errors);
    }

    /// <summary>
    /// The count of each thing equals its index, so the text on a row tells which item it shows: ×1
    /// is the second one.
    /// </summary>
    private static IEnumerable<ItemCommonModel> Things(int count) =>
        Enumerable.Range(0, count).Select(static i => new ItemCommonModel(Const.GoldID, i));

    private static List<T> Below<T>(SceneObject thing) where T : class
    {
        var found = new List<T>();
        thing.GetAllBelow(found);
        return found;
    }

    /// <summary>
    /// The object itself is returned if it is a T, otherwise a T found below it, even an inactive
    /// one. If there is none the result is null in spite of the type, and the test fails where it
    /// first uses it. The 0.8 seconds let opening movements end, so that clicks meet pieces at
    /// rest.
    /// </summary>
    private T Make<T>(string template) where T : class
    {
        var made = _screens.Stage.Content.Template(template).Create(ClientEntry.UIDisplay.Normal);
        _screens.Run(0.8f);
        return made as T ?? made.GetBelow<T>(evenInactive: true)!;
    }

    /// <summary>
    /// Adds nothing to UIDisplay, so how a frame closes is the work of the base class and the
    /// frame.
    /// </summary>
    private sealed class PlainScreen : UIDisplay;
}
