/*
 * Drives the panel made from Example/Panel by mouse and keys and checks what it saves and what
 * garbage it makes; a third test writes pictures of it under artifacts. xUnit builds a new
 * instance for each test, so each one starts with a fresh screen. Each ends in Dispose, where
 * errors collected by the stage fail it too.
 */
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Tests.Ui.Example;

namespace Gloamfield.Engine.Tests.Ui;

/// <summary>A whole panel of the kind that the game is made of.</summary>
[Collection("Window")]
public sealed class ExampleTests : IDisposable
{
    private readonly TestScreen _screen = new("""<UiRect template="Example/Panel" />""");

    [Fact]
    public void A_panel_works_from_its_template()
    {
        var panel = _screen.Stage.Find<SettingsPanel>()!;
        var center = panel.playerName.Rect.WorldArea.Center;

        _screen.Click(center.X, center.Y);
        _screen.Stage.Input.Type("Rowan");
        _screen.Stage.Step();
        // Only a click on save fills Saved, so the two strikes have to lead from the text field to
        // that button and press it.
        _screen.Strike(Key.Enter);
        _screen.Strike(Key.Enter);

        // Only the name is entered here: 0.7 and True are what the slider and toggle start with,
        // and 0 is the language chosen in OnStarted.
        Assert.Equal("Rowan, 0.7, True, 0", panel.Saved);
    }

    [Fact]
    public void A_panel_at_rest_and_in_use_leaves_no_garbage()
    {
        // These rounds come before the count, so what is allocated only on first use is not
        // measured.
        for (var i = 0; i < 30; i++)
            Use();

        Assert.Equal(0, Garbage.Of(30, Use));

        void Use()
        {
            _screen.Stage.Input.Mouse.MoveTo(new(200, 300));
            _screen.Stage.Input.Mouse.Press();
            _screen.Stage.Run(0.1f);
            _screen.Stage.Input.Mouse.MoveTo(new(100, -400));
            _screen.Stage.Input.Mouse.Release();
            _screen.Stage.Run(0.1f);
        }
    }

    [Fact]
    [Trait("Category", "Window")]
    public void A_panel_shows_its_template()
    {
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        var panel = _screen.Stage.Find<SettingsPanel>()!;
        _screen.Stage.Ui.Focus.Frame = _screen.Stage.Pictures.Find("ui/frame-chosen");
        panel.playerName.Value = "Rowan";
        panel.playerName.Click();
        Save("ui-panel");

        _screen.Strike(Key.Down);
        Save("ui-panel-focus");

        panel.language.Open();
        panel.letters.ScrollTo(500);
        _screen.Stage.Step();
        Save("ui-panel-open");

        void Save(string name) => window.SavePicture(_screen.Stage, Path.Combine(Repository.Root, "artifacts", name + ".png"));
    }

    public void Dispose() => _screen.Dispose();
}
