/*
 * Checks which thing on the screen gets a press and when a press becomes a click. Each test builds
 * a small screen from markup, moves pointers or strikes keys through TestScreen or the stage's
 * input, and counts the events its listeners saw. Positions are measured from the middle of the
 * screen, so (0, 0) hits whatever is centred. Input set directly on the stage needs a Step or Run
 * afterwards to be noticed.
 */
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui;

public sealed class TouchTests
{
    /// <summary>
    /// Ok reaches 25 up from the middle and Panel 200, so clicks at heights 0, 100 and 300 hit Ok,
    /// Panel and Back in turn. The image inside Ok has nothing touchable on it and takes no click
    /// from its parent.
    /// </summary>
    [Fact]
    public void Only_the_topmost_thing_is_touched()
    {
        using var screen = new TestScreen("""
            <UiRect name="Back" stretch="all"><Button /></UiRect>
            <UiRect name="Panel" size="400,400"><Touchable />
              <UiRect name="Ok" size="100,50"><Image /><Button /><UiRect name="Text" size="40,20"><Image /></UiRect></UiRect>
            </UiRect>
            """);
        var clicked = new List<string>();
        foreach (var name in (string[])["Back", "Panel", "Ok"])
            screen.Get<Touchable>(name).Clicked += () => clicked.Add(name);

        screen.Click(0, 0);
        screen.Click(0, 100);
        screen.Click(0, 300);
        Assert.Equal(["Ok", "Panel", "Back"], clicked);

        var found = new List<Touchable>();
        screen.Stage.Ui.TargetsAt(new(0, 0), found);
        Assert.Equal(["Ok", "Panel", "Back"], found.Select(thing => thing.Object.Name));

        // A wall over the whole screen stops even a press that began before it.
        clicked.Clear();
        // The press lands on Ok, but the wall lies above it by the time of the release, so neither
        // this press nor the next click gets through.
        screen.Press(0, 0);
        var wall = new SceneObject(screen.Stage, "Wall", screen.Root, new UiRect { Stretch = Stretch.All }).Add<Touchable>();
        screen.Release();
        screen.Click(0, 0);
        Assert.Empty(clicked);

        screen.Get<Button>("Ok").Click(); // but not what is meant for one thing alone
        Assert.Equal(["Ok"], clicked);
        wall.Object.Destroy();
    }

    /// <summary>
    /// Three tries fall into the hold of 0.5 seconds: a click, the Enter key for the default
    /// button, and a press that is let go only after 0.6 seconds. The last shows that the moment of
    /// the press decides, not that of the release.
    /// </summary>
    [Fact]
    public void What_is_pressed_before_the_player_can_have_seen_it_is_not_clicked()
    {
        using var screen = new TestScreen("""<UiRect name="Ok" size="100,50"><Button default="true" /></UiRect>""");
        var clicks = 0;
        screen.Get<Button>("Ok").Clicked += () => clicks++;

        screen.Stage.Ui.HoldClicks(0.5f);
        screen.Click(0, 0);
        screen.Stage.Input.Press(Key.Enter);
        screen.Stage.Step();
        screen.Stage.Input.Release(Key.Enter);
        screen.Press(0, 0);
        screen.Stage.Run(seconds: 0.6f);
        screen.Release();
        Assert.Equal(0, clicks);

        screen.Click(0, 0);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// The press belongs to the button until the release: leaving makes it idle and coming back
    /// makes it down again, and only a release on top of it clicks.
    /// </summary>
    [Fact]
    public void A_button_is_down_only_while_the_pointer_is_on_it()
    {
        using var screen = new TestScreen("""<UiRect name="Ok" size="100,50"><Button /></UiRect>""");
        var button = screen.Get<Button>("Ok");
        var clicks = 0;
        button.Clicked += () => clicks++;

        screen.Press(0, 0);
        Assert.Equal(ButtonState.Down, button.State);
        screen.Drag(0, 200);
        Assert.Equal(ButtonState.Idle, button.State);
        screen.Release();
        Assert.Equal(0, clicks);

        screen.Press(0, 0);
        screen.Drag(0, 200);
        screen.Drag(10, 0);
        Assert.Equal(ButtonState.Down, button.State);
        screen.Release();
        Assert.Equal(1, clicks);

        button.Interactable = false;
        screen.Click(0, 0);
        Assert.Equal((1, ButtonState.Disabled), (clicks, button.State));
    }

    /// <summary>
    /// The long press comes at 0.5 seconds and the repeats fit 0.5, 0.6, 0.7, 0.8 and 0.9, which
    /// makes five. Holding for 0.95 ends between two repeats, so a small shift in the steps does
    /// not change the count. The release after a long press gives no click, while a short click
    /// afterwards works as usual.
    /// </summary>
    [Fact]
    public void A_long_press_repeats_and_is_no_click()
    {
        using var screen =
            new TestScreen("""<UiRect name="Ok" size="100,50"><Button LongPressTime="0.5" RepeatInterval="0.1" /></UiRect>""");
        var button = screen.Get<Button>("Ok");
        var (clicks, longPresses, repeats) = (0, 0, 0);
        button.Clicked += () => clicks++;
        button.LongPressed += () => longPresses++;
        button.Repeated += () => repeats++;

        screen.Press(0, 0);
        screen.Stage.Run(0.95f);
        screen.Release();
        Assert.Equal((0, 1, 5), (clicks, longPresses, repeats));

        screen.Click(0, 0);
        Assert.Equal((1, 1, 5), (clicks, longPresses, repeats));
    }

    /// <summary>
    /// Each pointer keeps its own press. They are released in the opposite order with a step
    /// between, so "BA" shows that a click follows its own finger's release and not the order of
    /// the presses.
    /// </summary>
    [Fact]
    public void Two_fingers_press_two_buttons()
    {
        using var screen = new TestScreen("""
            <UiRect name="A" offset="-100,0" size="100,50"><Button /></UiRect>
            <UiRect name="B" offset="100,0" size="100,50"><Button /></UiRect>
            """);
        var clicked = "";
        screen.Get<Button>("A").Clicked += () => clicked += "A";
        screen.Get<Button>("B").Clicked += () => clicked += "B";
        var (one, two) = (screen.Stage.Input.Pointers[1], screen.Stage.Input.Pointers[2]);

        one.MoveTo(new(-100, 0));
        one.Press();
        two.MoveTo(new(100, 0));
        two.Press();
        screen.Stage.Step();
        Assert.True(screen.Get<Button>("A").IsDown && screen.Get<Button>("B").IsDown);

        two.Release();
        screen.Stage.Step();
        one.Release();
        screen.Stage.Step();
        Assert.Equal("BA", clicked);
    }

    /// <summary>
    /// The exception ends up in the screen's list of errors instead of breaking the step, and
    /// Escape still reaches its listener afterwards.
    /// </summary>
    [Fact]
    public void One_bad_listener_stops_nobody_else()
    {
        var screen = new TestScreen("""<UiRect name="Ok" size="100,50"><Button /></UiRect>""");
        screen.Get<Button>("Ok").Clicked += () => throw new InvalidOperationException("on purpose");
        var back = 0;
        screen.Stage.Ui.BackPressed += () => back++;

        screen.Click(0, 0);
        screen.Strike(Key.Escape);

        Assert.Equal(1, back);
        Assert.Contains("on purpose", Assert.Single(screen.Errors));
        // The expected error is taken out before the screen is disposed, which is why this test
        // disposes it by hand at the end.
        screen.Errors.Clear();
        screen.Dispose();
    }

    /// <summary>
    /// A disabled group still catches the click, so the first one reaches neither button. Once it
    /// lets through, the second goes to Back behind it, and after both settings are restored the
    /// third reaches Ok: "back ok ".
    /// </summary>
    [Fact]
    public void Groups_fade_disable_and_let_through()
    {
        using var screen = new TestScreen("""
            <UiRect name="Back" stretch="all"><Button /></UiRect>
            <UiRect name="Group" stretch="all"><FadeGroup /><UiRect name="Ok" size="100,50"><Button /></UiRect></UiRect>
            """);
        var clicked = "";
        screen.Get<Button>("Back").Clicked += () => clicked += "back ";
        screen.Get<Button>("Ok").Clicked += () => clicked += "ok ";
        var group = screen.Get<FadeGroup>("Group");

        group.Interactable = false;
        screen.Click(0, 0);
        Assert.Equal(ButtonState.Disabled, screen.Get<Button>("Ok").State);
        group.LetsThrough = true;
        screen.Click(0, 0);
        (group.Interactable, group.LetsThrough) = (true, false);
        screen.Click(0, 0);

        Assert.Equal("back ok ", clicked);
    }
}
