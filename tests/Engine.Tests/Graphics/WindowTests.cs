using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Graphics;

/// <summary>Draws in a real window and looks at the pixels.</summary>
[Trait("Category", "Window")]
[Collection("Window")]
public sealed class WindowTests : IDisposable
{
    private const int Width = 90;
    private const int Height = 160;

    private readonly TestStage _test = new(("Pictures/index.txt", TestPage.Index));
    private readonly GameWindow _window = new("Test", Color.Parse("#102030"), isHidden: true);

    public WindowTests()
    {
        TestPage.Save(_test.Stage.Content.Folder);
        var camera = _test.Add<Camera>("Camera");
        camera.HalfHeight = 8; // 10 pixels a unit
        camera.Background = Color.Parse("#404040");
    }

    public void Dispose()
    {
        _window.Dispose();
        _test.Dispose();
    }

    [Fact]
    public void A_sprite_stands_where_its_object_is()
    {
        Add("block", new Vector2(2, 3));
        Add("arrow", new Vector2(0, 0)).FlipX = true;

        var shot = Shoot(Width, Height);

        Assert.Equal("#ff0000", shot(65, 50));
        Assert.Equal("#404040", shot(72, 50));
        Assert.Equal("#404040", shot(65, 110));
        Assert.Equal("#0000ff", shot(43, 75)); // mirrored around its left edge
        Assert.Equal("#00ff00", shot(37, 75));
    }

    private Sprite Add(string picture, Vector2 place)
    {
        var sprite = _test.Add<Sprite>(picture);
        sprite.Picture = _test.Stage.Pictures.Find(picture);
        sprite.Transform.LocalPosition = place;
        return sprite;
    }

    private Func<int, int, string> Shoot(int width, int height)
    {
        _test.Stage.Step();
        var pixels = _window.Capture(_test.Stage, width, height);
        Assert.Empty(_test.Errors);
        return (x, y) => pixels.AsSpan((y * width + x) * 4, 3) is var p ? new Color(p[0], p[1], p[2]).ToString() : "";
    }
}
