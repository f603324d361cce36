/*
 * Builds a stage from a scrap of template and turns mouse and key actions into input followed by
 * steps, so a test can read the result right after a call. The constructor links content folders,
 * creates the tree and steps once. Press, Drag and Release make up one gesture and share the
 * position of the stage's mouse.
 */
using System.Numerics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Ui;

/// <summary>A stage with one canvas, the game's own fonts and pictures, and hands that touch it.</summary>
internal sealed class TestScreen : IDisposable
{
    private readonly TestStage _test;

    /// <param name="content">What lies on the canvas, as a template writes it.</param>
    public TestScreen(string content)
    {
        _test = new TestStage(("Screen.xml", $"<UiRect><Canvas />{content}</UiRect>")).WithFonts();
        // Both links have to exist before the template is created, since its content may name
        // pictures or templates under them.
        Link("Pictures", "content/Pictures");
        Link("Example", "tests/Engine.Tests/Ui/Example");
        Root = Stage.Content.Template("Screen").Create(Stage);
        Stage.Step();
    }

    public Stage Stage => _test.Stage;

    public SceneObject Root { get; }

    public List<string> Errors => _test.Errors;

    public T Get<T>(string name) where T : class =>
        Stage.FindByName(name) is { } thing
            ? thing.Transform as T ?? thing.Get<T>()!
            : throw new InvalidOperationException($"there is no {name}");

    public void Press(float x, float y)
    {
        Stage.Input.Mouse.MoveTo(new Vector2(x, y));
        Stage.Input.Mouse.Press();
        Stage.Step();
    }

    public void Release()
    {
        Stage.Input.Mouse.Release();
        Stage.Step();
    }

    public void Click(float x, float y)
    {
        Press(x, y);
        Release();
    }

    /// <summary>
    /// Does not press by itself, so Press comes first. It moves in equal parts from where the mouse
    /// is, one step each, and ends exactly on the target.
    /// </summary>
    public void Drag(float x, float y, int steps = 5)
    {
        var from = Stage.Input.Mouse.Position;
        for (var i = 1; i <= steps; i++)
        {
            Stage.Input.Mouse.MoveTo(Vector2.Lerp(from, new Vector2(x, y), (float)i / steps));
            Stage.Step();
        }
    }

    /// <summary>
    /// Press and release both fall before the first step, so the key is never held across one.
    /// </summary>
    public void Strike(Key key)
    {
        Stage.Input.Press(key);
        Stage.Input.Release(key);
        Stage.Step();
        Stage.Step();
    }

    public void Dispose()
    {
        _test.Dispose();
        // Checked after disposal, so errors reported while the stage is torn down fail the test as
        // well.
        Assert.Empty(Errors);
    }

    private void Link(string name, string path) =>
        Directory.CreateSymbolicLink(Path.Combine(Stage.Content.Folder, name), Path.Combine(Repository.Root, path));
}
