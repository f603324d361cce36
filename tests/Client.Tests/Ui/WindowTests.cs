using System.Numerics;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Time;
using Gloamfield.Engine.Ui;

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

    /// <summary>Clicks a button as soon as it rests, and closes the window. A busy machine may take its time with each part of that.</summary>
    private sealed class Hand : Component
    {
        private const int Patience = 600; // steps

        public void Use(DesktopMouse mouse, UILogicButton button, GameWindow window) => StartRoutine(Click(mouse, button, window));

        private static IEnumerator<Wait> Click(DesktopMouse mouse, UILogicButton button, GameWindow window)
        {
            yield return Wait.Seconds(0.6f);
            var place = button.Rect.WorldArea.Center * (GameWindow.Height / Field.CanvasSize.Y);
            mouse.MoveTo(mouse.Center + new Vector2(place.X, -place.Y));
            for (var left = Patience; left > 0 && button.State != ButtonState.Hovered; left--)
                yield return Wait.NextStep;
            mouse.SetPressed(true);
            for (var left = Patience; left > 0 && button.State != ButtonState.Down; left--)
                yield return Wait.NextStep;
            mouse.SetPressed(false);
            for (var left = Patience; left > 0 && button.IsAlive() && button.State == ButtonState.Down; left--)
                yield return Wait.NextStep;
            yield return Wait.Seconds(0.5f);
            window.Close();
        }
    }
}
