/*
 * Drives the user interface the way a player would and checks what controls and keyboard focus do.
 * A test describes a screen in markup, gets its components by object name from TestScreen, then
 * sends clicks, drags and key strikes at positions measured from the middle of the screen, y
 * upwards. Focus has a hidden and a visible state: while it is hidden, the first arrow just shows
 * where the keys are, which is why many tests strike one key more than they seem to need. Much of
 * the rest concerns timing, so the seconds passed to Run matter.
 */
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui;

public sealed class ControlTests
{
    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        using var screen = new TestScreen("""
            <Row name="Tabs" gap="10"><ToggleGroup />
              <UiRect name="1" size="100"><Toggle /><UiRect name="On" /><UiRect name="Off" /></UiRect>
              <UiRect name="2" size="100"><Toggle /></UiRect>
            </Row>
            """);
        var (first, second, group) = (screen.Get<Toggle>("1"), screen.Get<Toggle>("2"), screen.Get<ToggleGroup>("Tabs"));
        var heard = "";
        first.Changed += isOn => heard += $"1 {isOn} ";
        second.Changed += isOn => heard += $"2 {isOn} ";
        // Neither toggle is marked as on in the markup; the group turns its first one on by
        // itself.
        Assert.True(first.IsOn && first.On!.Active && !first.Off!.Active);

        // Two boxes of 100 with a gap of 10 have their middles at -55 and 55, so this hits the
        // second. Clicking it again changes nothing, since the group does not yet allow none to be
        // on.
        screen.Click(55, 0);
        screen.Click(55, 0);
        Assert.Equal(second, group.Chosen);
        Assert.Equal("2 True 1 False ", heard);

        // Setting silently skips the events and also the rule of the group, so both toggles are on
        // for now.
        first.SetSilently(true);
        Assert.True(first.IsOn && second.IsOn);
        Assert.Equal("2 True 1 False ", heard);

        // With the second toggle inactive and none allowed, turning the first off leaves the group
        // without a choice.
        second.Object.Active = false;
        group.AllowsNone = true;
        first.IsOn = false;
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void A_slider_follows_pointers_and_keys()
    {
        using var screen = new TestScreen("""
            <Bar name="Volume" size="220,20" padding="10,0"><Slider Value="4" Max="10" Step="1" />
              <UiRect name="Fill" stretch="all" /><UiRect name="Knob" size="30" />
            </Bar>
            """);
        var slider = screen.Get<Slider>("Volume");
        // The padding leaves a track of 200 out of 220, from -100 to 100. A value of 4 out of 10
        // fills 80 of it and puts the knob at -100 + 80 = -20.
        Assert.Equal(80, screen.Get<UiRect>("Fill").Width, 3);
        Assert.Equal(-20, screen.Get<UiRect>("Knob").Position.X, 3);

        // The pointer is 141 along the track of 200, which is 7.05 of 10 and rounds to 7 by the
        // step of 1. The drag then goes past the end and off the bar, and the value stops at Max.
        screen.Press(41, 0);
        Assert.Equal(7, slider.Value);
        screen.Drag(500, 30);
        Assert.Equal(10, slider.Value);
        screen.Release();

        screen.Strike(Key.Left); // the first key only shows where it would act
        screen.Strike(Key.Left);
        Assert.Equal(9, slider.Value);
    }

    [Fact]
    public void Keys_lead_through_a_menu_and_stay_within_a_popup()
    {
        using var screen = new TestScreen("""
            <Column gap="10">
              <Row gap="10"><UiRect name="A" size="100,50"><Button /></UiRect><UiRect name="B" size="100,50"><Button /></UiRect></Row>
              <UiRect name="Wide" size="210,50"><Button default="true" /></UiRect>
            </Column>
            <UiRect name="Waiting page" offset="-900,0" size="100"><Button /></UiRect>
            <UiRect name="Popup" stretch="all" active="false"><Touchable /><UiRect name="Close" size="60"><Button /></UiRect></UiRect>
            """);
        var focus = screen.Stage.Ui.Focus;
        var clicked = "";
        screen.Get<Button>("Wide").Clicked += () => clicked += "wide ";
        screen.Get<Button>("B").Clicked += () => clicked += "b ";

        // While the focus is hidden, Enter clicks the default button directly and leaves the focus
        // hidden.
        screen.Strike(Key.Enter);
        Assert.Equal("wide ", clicked);
        Assert.False(focus.IsVisible);

        screen.Strike(Key.Up);
        Assert.Equal("Wide", focus.Current!.Object.Name);
        // Going up may land on either button of the row; two strikes to the right end on B in both
        // cases, as the focus stops at the end of the row.
        screen.Strike(Key.Up);
        screen.Strike(Key.Right);
        screen.Strike(Key.Right);
        Assert.Equal("B", focus.Current!.Object.Name);
        screen.Strike(Key.Enter);
        Assert.Equal("wide b ", clicked);
        screen.Strike(Key.Left);
        // The second strike must stay on A and not jump to the page waiting far to the left.
        screen.Strike(Key.Left);
        Assert.Equal("A", focus.Current!.Object.Name);

        screen.Root.Find("Popup")!.Active = true;
        // The focus reacts to objects that appear or vanish during a step, so one is needed before
        // looking at it.
        screen.Stage.Step();
        Assert.Equal("Close", focus.Current!.Object.Name);
        screen.Strike(Key.Up);
        Assert.Equal("Close", focus.Current!.Object.Name);
        screen.Root.Find("Popup")!.Active = false;
        screen.Stage.Step();
        Assert.Equal("A", focus.Current!.Object.Name); // where they were, not where they begin

        // Using the pointer hides the focus again.
        screen.Press(300, 300);
        Assert.False(focus.IsVisible);
        screen.Release();
    }

    [Fact]
    public void A_double_press_of_Enter_only_shows_what_the_next_one_will_do()
    {
        using var screen = new TestScreen("""<UiRect name="Pay" size="100,50"><Button /></UiRect>""");
        var payments = 0;
        screen.Get<Button>("Pay").Clicked += () => payments++;

        // Without a default button, the first Enter merely shows the focus. The second comes 0.3
        // seconds later and is taken for a double press; the third, about 0.45 seconds after the
        // first, counts. The ignored press therefore does not start the wait anew.
        screen.Strike(Key.Enter);
        screen.Stage.Run(0.3f);
        screen.Strike(Key.Enter);
        Assert.True(screen.Stage.Ui.Focus.IsVisible);
        Assert.Equal(0, payments);

        screen.Stage.Run(0.15f);
        screen.Strike(Key.Enter);
        Assert.Equal(1, payments);
    }

    [Fact]
    public void A_double_press_of_Enter_does_not_use_what_the_first_one_has_led_to()
    {
        using var screen = new TestScreen("""
            <UiRect name="Talent" size="100,50"><Button /></UiRect>
            <UiRect name="Pay" offset="0,-100" size="100,50"><Button /></UiRect>
            """);
        var (talent, pay, used) = (screen.Get<Button>("Talent"), screen.Get<Button>("Pay"), "");
        talent.Clicked += () =>
        {
            used += "talent ";
            // Moves the focus from inside the click, so an Enter that follows at once would hit a
            // button the player has not yet seen there.
            screen.Stage.Ui.Focus.MoveTo(pay);
        };
        pay.Clicked += () => used += "pay ";

        screen.Strike(Key.Down);
        screen.Strike(Key.Enter);
        screen.Strike(Key.Enter);
        Assert.Equal("talent ", used);

        screen.Strike(Key.Up); // he has chosen: no need to wait
        screen.Strike(Key.Enter);
        // The second talent click has moved the focus to Pay again, so a pause is needed before
        // Enter counts. After that both strikes pay, since the focus stays where it is.
        screen.Stage.Run(0.5f);
        screen.Strike(Key.Enter);
        screen.Strike(Key.Enter);
        Assert.Equal("talent talent pay pay ", used);
    }

    /// <summary>
    /// Enter is struck about 0.6 and 1.0 seconds after Go, and clicks are held for the first 0.5.
    /// An ordinary button has been usable for too short a time at 0.6 and answers at 1.0; with a
    /// wait of 2 both strikes come too early; the main button takes both.
    /// </summary>
    [Theory]
    [InlineData(false, 0, "go pay ")]
    [InlineData(false, 2, "go ")] // a longer wait stays as long
    [InlineData(true, 0, "go pay pay ")] // the main button answers at once
    public void Enter_uses_what_the_game_has_led_the_keys_to_only_once_it_was_seen(bool isMain, float wait, string expected)
    {
        using var screen = new TestScreen($"""
            <UiRect name="Go" size="100,50"><Button /></UiRect>
            <UiRect name="Pay" offset="0,-100" size="100,50"><Button default="{isMain}" /></UiRect>
            """);
        var (go, pay, used) = (screen.Get<Button>("Go"), screen.Get<Button>("Pay"), "");
        pay.Object.Active = false;
        go.Clicked += () =>
        {
            used += "go ";
            (go.Object.Active, pay.Object.Active) = (false, true);
            screen.Stage.Ui.HoldClicks(seconds: 0.5f);
            screen.Stage.Ui.Focus.HoldEnter(wait);
        };
        pay.Clicked += () => used += "pay ";

        // Shows the focus on Go, the one active button at this point.
        screen.Strike(Key.Up);
        screen.Strike(Key.Enter);
        screen.Stage.Run(0.6f);
        screen.Strike(Key.Enter);
        screen.Stage.Run(0.4f);
        screen.Strike(Key.Enter);

        Assert.Equal(expected, used);
    }

    [Theory]
    [InlineData(Key.Right, Key.Down, "Below")]
    [InlineData(Key.Down, Key.Right, "Right")]
    [InlineData(Key.Down, Key.Up, "Above")]
    public void An_arrow_that_is_held_for_something_else_takes_no_other_with_it(Key held, Key struck, string reached)
    {
        using var screen = new TestScreen("""
            <UiRect name="Above" offset="0,100" size="100,50"><Button /></UiRect>
            <UiRect name="Middle" size="100,50"><Button default="true" /></UiRect>
            <UiRect name="Right" offset="150,0" size="100,50"><Button /></UiRect>
            <UiRect name="Below" offset="0,-100" size="100,50"><Button /></UiRect>
            """);
        var focus = screen.Stage.Ui.Focus;
        // The arrow goes down while the focus is off, as if it were steering something in the
        // game, and it is not released when the focus comes back.
        focus.IsOn = false;
        screen.Stage.Input.Press(held);
        screen.Stage.Step();
        focus.IsOn = true;

        screen.Strike(struck); // shows where the keys are
        screen.Strike(struck);
        // Gives the held arrow a full second in which it would move the focus on if it were
        // counted.
        screen.Stage.Run(1);

        Assert.Equal(reached, focus.Current!.Object.Name);
    }

    [Fact]
    public void Keys_begin_on_the_main_button_of_a_popup_though_it_comes_in_last()
    {
        using var screen = new TestScreen("""
            <UiRect name="Open" size="100,50"><Button /></UiRect>
            <UiRect name="Popup" stretch="all" active="false"><Touchable />
              <UiRect name="Close" size="60"><Button /></UiRect>
              <UiRect name="Buy" offset="0,-100" size="200,80" active="false"><Button default="true" /></UiRect>
            </UiRect>
            """);
        // Shows the focus on Open, so that the popup has to take it over.
        screen.Strike(Key.Up);

        screen.Root.Find("Popup")!.Active = true;
        screen.Stage.Ui.HoldClicks(seconds: 0.5f);
        screen.Stage.Run(0.2f);
        // Buy appears 0.2 seconds after the popup, within the half second in which clicks are
        // held. Until then Close is the sole button there, and the focus must still go over to the
        // main one.
        screen.Root.Find("Popup/Buy")!.Active = true;
        screen.Stage.Run(0.5f);

        Assert.Equal("Buy", screen.Stage.Ui.Focus.Current!.Object.Name);
    }

    /// <summary>
    /// The first key shows the focus on First, although Close lies higher on the screen. Five times
    /// down passes Second, Third and Switch to the bottom row; right and left then stay in that row
    /// and end on Leave, whichever of its two buttons was reached first.
    /// </summary>
    [Theory]
    [InlineData("First", Key.Down)]
    [InlineData("Second", Key.Down, Key.Down)]
    [InlineData("Leave", Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Right, Key.Left)]
    public void Keys_begin_at_the_first_entry_and_keep_to_their_row(string reached, params Key[] keys)
    {
        using var screen = new TestScreen("""
            <UiRect name="Close" offset="250,300" size="60"><Button /></UiRect>
            <UiRect name="Second" size="400,100"><Button /></UiRect>
            <UiRect name="First" offset="0,110" size="400,100"><Button /></UiRect>
            <UiRect name="Third" offset="0,-110" size="400,100"><Button /></UiRect>
            <UiRect name="Switch" offset="100,-230" size="60"><Button /></UiRect>
            <UiRect name="Leave" offset="-200,-310" size="200,80"><Button /></UiRect>
            <UiRect name="Go on" offset="200,-310" size="200,80"><Button /></UiRect>
            """);

        Array.ForEach(keys, screen.Strike);

        Assert.Equal(reached, screen.Stage.Ui.Focus.Current!.Object.Name);
    }

    /// <summary>
    /// Second lies 500 below First because of the gap, while Foot is just 300 below it, yet Down
    /// stays in the list. Tab goes from First to Foot, then Head, then back to First. Past Second
    /// there is nothing to press but 600 more to scroll, so the focus rests on the list itself.
    /// </summary>
    [Theory]
    [InlineData("Second", Key.Down)] // though the foot lies nearer
    [InlineData("Foot", Key.Right)]
    [InlineData("Head", Key.Tab, Key.Tab)]
    [InlineData("Foot", Key.Tab)]
    [InlineData("First", Key.Tab, Key.Tab, Key.Tab)]
    [InlineData("List", Key.Down, Key.Down, Key.Down, Key.Down)] // what follows is only to be read
    public void Arrows_go_through_a_long_list_and_its_right_edge_or_tab_lead_past_it(string reached, params Key[] keys)
    {
        using var screen = new TestScreen("""
            <UiRect name="Head" offset="0,200" size="400,80"><Button /></UiRect>
            <UiRect name="List" size="400,300">
              <ScrollView />
              <Column name="Content" stretch="x" gap="400">
                <UiRect name="First" size="400,100"><Button default="true" /></UiRect>
                <UiRect name="Second" size="400,100"><Button /></UiRect>
                <UiRect size="400,600" />
              </Column>
            </UiRect>
            <UiRect name="Foot" offset="0,-200" size="400,80"><Button /></UiRect>
            """);

        // The added Up merely makes the focus visible on First, the default button, so the given
        // keys count from there.
        foreach (var key in keys.Prepend(Key.Up))
        {
            screen.Strike(key);
            screen.Stage.Run(0.3f);
        }

        Assert.Equal(reached, screen.Stage.Ui.Focus.Current!.Object.Name);
    }

    [Fact]
    public void A_drop_down_opens_where_there_is_room()
    {
        using var screen = new TestScreen("""
            <UiRect name="Language" anchor="bottom" size="200,50"><DropDown Options="English;Español;Tiếng Việt" Chosen="0" />
              <UiRect name="Caption" stretch="all"><Label /></UiRect>
              <UiRect name="List"><ListView />
                <UiRect name="Row" stretch="x" height="40"><Button /><UiRect stretch="all"><Label /></UiRect></UiRect>
              </UiRect>
            </UiRect>
            """);
        var dropDown = screen.Get<DropDown>("Language");
        var chosen = new List<int>();
        dropDown.Changed += chosen.Add;
        Assert.Equal("English", dropDown.Caption.Text);

        // Opens the list by clicking the drop-down at the bottom of the screen, where there is no
        // room below.
        screen.Click(0, -620);
        var list = screen.Stage.Find<ListView>()!;
        // Three rows of 40 make the list 120 high, and it stands directly on the upper edge of the
        // drop-down at -590.
        Assert.Equal(new Area(-100, -590, 100, -470), list.Rect.WorldArea);
        // The rows go down from -470, so the third covers -550 to -590 and this click picks index
        // 2.
        screen.Click(0, -570);
        Assert.Equal("Tiếng Việt", dropDown.Caption.Text);
        Assert.False(dropDown.IsOpen);

        screen.Click(0, -620);
        screen.Click(0, 0); // beside it
        Assert.False(dropDown.IsOpen);
        screen.Click(0, -620);
        screen.Strike(Key.Escape);
        Assert.False(dropDown.IsOpen);
        // Index 2 is already chosen, so setting it raises no event, and neither did closing the
        // list by a click beside it or by Escape. One entry remains.
        dropDown.Chosen = 2;
        Assert.Equal([2], chosen);
    }

    [Fact]
    public void A_scroll_view_hands_drags_to_where_they_belong()
    {
        using var screen = new TestScreen("""
            <UiRect name="Page" size="400,600"><ScrollView />
              <Column name="Content" stretch="x">
                <UiRect name="Strip" size="400,200"><ScrollView Scrolls="X" />
                  <Row name="Content"><UiRect name="Wide" size="1000,200"><Button /></UiRect></Row>
                </UiRect>
                <UiRect name="Long" size="400,1000"><Button /></UiRect>
              </Column>
            </UiRect>
            """);
        var (page, strip) = (screen.Get<ScrollView>("Page"), screen.Get<ScrollView>("Strip"));
        // The page's content is 200 + 1000 = 1200 high in a view of 600, the strip's 1000 wide in
        // a view of 400, so both can scroll by 600.
        Assert.Equal((600, 600), (page.Limit.Y, strip.Limit.X));

        // Starts on the strip, which covers y 100 to 300. The movement is 200 sideways and 10 up,
        // so the strip takes it and the page stays put.
        screen.Press(0, 200);
        screen.Drag(-200, 210);
        screen.Stage.Run(0.3f); // it rests before it lets go, so nothing runs on
        screen.Release();
        Assert.Equal(0, page.Position.Y);
        // A range, because part of the way may be used up before the movement counts as a drag.
        Assert.InRange(strip.Position.X, 150, 200);

        screen.Press(0, 200);
        // Starts on the strip again but moves 90 up and 10 sideways, so the drag goes to the page
        // around it.
        screen.Drag(10, 290);
        screen.Stage.Run(0.3f);
        screen.Release();
        Assert.InRange(page.Position.Y, 60, 90);

        // A share of 1 is the far end: the lower edge of the content then meets the lower edge of
        // the page at -300.
        page.Share = new(0, 1);
        screen.Stage.Step();
        Assert.Equal(-300, screen.Get<UiRect>("Long").WorldArea.Min.Y, 2);
    }
}
