/*
 * Renders WorldText components through a hidden window and compares single pixels with expected
 * colours. The constructor adds a camera that maps one unit to one pixel, Show adds a text, Shoot
 * advances the stage and captures it, and At reads a pixel. World coordinates have their origin in
 * the middle and y pointing up, while rows of a shot count downwards, so the world's origin is
 * pixel (90, 160).
 */
using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Text;

namespace Gloamfield.Engine.Tests.Text;

/// <summary>Draws texts in a real window and looks at the pixels.</summary>
[Trait("Category", "Window")]
[Collection("Window")]
public sealed class WorldTextTests : IDisposable
{
    private const int Width = 180;
    private const int Height = 320;

    private readonly TestStage _test = new TestStage().WithFonts();
    private readonly GameWindow _window = new("Test", Color.Black, isHidden: true);

    public WorldTextTests()
    {
        var camera = _test.Add<Camera>();
        camera.HalfHeight = 160; // a pixel a unit
        camera.Background = Color.Parse("#404040");
    }

    public void Dispose()
    {
        _window.Dispose();
        _test.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.01f)] // as in a world whose units are large
    public void Letters_outline_and_shadow_have_their_colours(float scale)
    {
        var (red, blue) = (Color.Parse("#ff0000"), Color.Parse("#0000ff"));
        var style = new TextStyle { Role = FontRole.Display, Color = red, Outline = 0.1f, Shadow = 0.3f, OutlineColor = blue };
        // The size is divided by the scale that the transform multiplies back, so the letter is
        // 100 pixels in size on screen in both cases.
        var text = Show("I", 100 / scale, Vector2.Zero, style);
        text.Transform.LocalScale = new Vector2(scale);

        var shot = Shoot();

        // Capitals 70 high reach from row 125 to 195. The outline adds 0.1 × 100 = 10 pixels, so
        // rows 120 and 200 are blue; the shadow reaches 30 below the letter, so 222 is blue and
        // 230 background. Nothing falls upwards, so 110 is background as well.
        Assert.Equal("#ff0000", At(shot, 90, 160));
        Assert.Equal("#ff0000", At(shot, 90, 192)); // capitals are 70 high
        Assert.Equal("#0000ff", At(shot, 90, 200));
        Assert.Equal("#0000ff", At(shot, 90, 222));
        Assert.Equal("#404040", At(shot, 90, 230));
        Assert.Equal("#0000ff", At(shot, 90, 120));
        Assert.Equal("#404040", At(shot, 90, 110));
    }

    [Fact]
    public void Effects_move_and_colour_single_letters()
    {
        var text = Show("II", 100, Vector2.Zero, new TextStyle { Role = FontRole.Display });
        // Turns the middle of a letter into a pixel column. The later move changes y alone, so
        // these columns stay valid for the shot.
        var middles = text.Layout.Glyphs.ToArray().Select(glyph => (int)(Width / 2 + glyph.Position.X + glyph.Width / 2)).ToArray();
        text.Layout.Glyphs[0].Paint = Color.Parse("#00ff00");
        text.Layout.Glyphs[1].Position += new Vector2(0, 80);

        var shot = Shoot();

        Assert.Equal(["#00ff00", "#404040"], middles.Select(x => At(shot, x, 160)));
        Assert.Equal(["#404040", "#ffffff"], middles.Select(x => At(shot, x, 80)));
    }

    [Fact]
    public void Texts_stay_right_while_more_letters_come_than_fit_into_the_texture()
    {
        const string many = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
        var style = new TextStyle { Role = FontRole.Display, Outline = 0.1f };
        Show("Harvest", 30, new Vector2(0, 100), style);
        // Placed far below the camera's view, which ends at -160, so the crowd fills the texture
        // without touching the pixels compared.
        var crowd = Show(many, 30, new Vector2(0, -2000), style);
        var before = Shoot();

        // Fifty sizes of 62 characters ask for up to 3100 different letter images, and the shot
        // after a change makes them be drawn.
        for (var size = 60; size < 160; size += 2)
        {
            crowd.Size = size;
            Shoot();
        }

        var difference = before.Zip(Shoot(), (was, now) => Math.Abs(was - now)).Max();
        Assert.InRange(difference, 0, 8); // another place in the texture rounds a little differently
    }

    private WorldText Show(string text, float size, Vector2 place, TextStyle style)
    {
        var shown = _test.Add<WorldText>();
        shown.Text = text;
        shown.Style = style with { Size = size };
        shown.Transform.LocalPosition = place;
        return shown;
    }

    private byte[] Shoot()
    {
        _test.Stage.Step();
        return _window.Capture(_test.Stage, Width, Height);
    }

    private static string At(byte[] shot, int x, int y)
    {
        // A pixel takes four bytes, row after row; the fourth is ignored.
        var pixel = shot.AsSpan((y * Width + x) * 4);
        return new Color(pixel[0], pixel[1], pixel[2]).ToString();
    }
}
