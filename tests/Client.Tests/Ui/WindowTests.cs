/*
 * Runs a stage in a real window while a component on that stage moves and presses the desktop
 * mouse. Run holds the test until the hand closes the window, so the hand's routine has to be
 * started before it, and the results are checked after it. The routine waits for each action to
 * show in the game before it makes the next. Each such wait has a limit, so a lost click ends in a
 * failed assertion and not in a hang.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Time;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>The real window, clicked with the real mouse.</summary>
[Trait("Category", "Window")]
public sealed class WindowTests
{
    [Fact]
    public void A_click_in_the_window_answers_a_question()
    {
        using var window = new GameWindow("Test", Color.Black);
        using var screens = new TestScreens();
        using var mouse = new DesktopMouse();
        var answers = new List<string>();
        Utils.UI.OpenMsgBox("?", () => answers.Add("yes"), () => answers.Add("no"));
        new SceneObject(screens.Stage, "Hand").Add<Hand>().Use(mouse, screens.Get<UIMessageBox>().OkBtn, window);

        window.Run(screens.Stage);

        Assert.Equal(["yes"], answers);
        Assert.Empty(screens.Errors);
    }

    [Fact]
    public void Every_click_between_two_frames_counts_once()
    {
        using var window = new GameWindow("Test", Color.Black);
        using var screens = new TestScreens();
        using var mouse = new DesktopMouse();
        var clicks = 0;
        var wall = new SceneObject(screens.Stage, "Wall", transform: new UiRect());
        wall.Add(new Canvas { Depth = 500 });
        var button = wall.Add<Button>();
        button.Clicked += () => clicks++;
        // The hand reads the counter that the button's own handler raises, and so learns from the
        // game whether a tap has arrived.
        wall.Add<Hand>().Tap(mouse, window, times: 6, () => clicks);

        window.Run(screens.Stage);

        Assert.Equal(6, clicks);
    }

    /// <summary>
    /// Clicks a button as soon as it rests, and closes the window. A busy machine may take its time with each part of that.
    /// </summary>
    private sealed class Hand : Component
    {
        private const int Patience = 600; // steps

        public void Use(DesktopMouse mouse, UILogicButton button, GameWindow window) => StartRoutine(Click(mouse, button, window));

        public void Tap(DesktopMouse mouse, GameWindow window, int times, Func<int> heard)
        {
            StartRoutine(Taps());

            IEnumerator<Wait> Taps()
            {
                yield return Wait.Seconds(0.6f); // the loading view goes
                mouse.MoveTo(mouse.Center + new Vector2(20, 20));
                // The move is about 28 long, which ends the wait. A position still at the centre,
                // or one far outside, means that the move has not arrived yet.
                for (var left = Patience; left > 0 && Stage.Input.Mouse.Position.Length() is < 1 or > 100; left--)
                    yield return Wait.NextStep;
                // Goes on only while the clicks heard equal the taps made, so a lost or doubled
                // one ends the taps early.
                for (var tap = 0; tap < times && heard() == tap; tap++)
                {
                    mouse.Tap();
                    for (var left = Patience; left > 0 && heard() == tap; left--)
                        yield return Wait.NextStep;
                }

                yield return Wait.Seconds(0.5f); // and none comes that nobody made
                window.Close();
            }
        }

        private static IEnumerator<Wait> Click(DesktopMouse mouse, UILogicButton button, GameWindow window)
        {
            yield return Wait.Seconds(0.6f);
            // Canvas units are scaled to the window by the ratio of the heights. The sign of Y is
            // turned below, as the desktop counts it the other way.
            var place = button.Rect.WorldArea.Center * (GameWindow.Height / Field.CanvasSize.Y);
            mouse.MoveTo(mouse.Center + new Vector2(place.X, -place.Y));
            for (var left = Patience; left > 0 && button.State != ButtonState.Hovered; left--)
                yield return Wait.NextStep;
            // Pressed only once the button knows of the pointer, and released only once it is
            // down, so that no action overtakes the one before.
            mouse.SetPressed(true);
            for (var left = Patience; left > 0 && button.State != ButtonState.Down; left--)
                yield return Wait.NextStep;
            mouse.SetPressed(false);
            // The click may close the box and take the button with it, so whether it is alive is
            // asked before its state.
            for (var left = Patience; left > 0 && button.IsAlive() && button.State == ButtonState.Down; left--)
                yield return Wait.NextStep;
            yield return Wait.Seconds(0.5f);
            window.Close();
        }
    }
}
