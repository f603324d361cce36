/*
 * Checks how a camera follows, zooms, shakes and converts between world, canvas and pixels. Each
 * case gets a fresh stage whose camera already follows a hero. The tests change one of the two,
 * let the stage run or step, and then read the camera's position, its half height or its view.
 */
using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Graphics;

public sealed class CameraTests : IDisposable
{
    private readonly TestStage _test = new();
    private readonly Camera _camera;
    private readonly SceneObject _hero;

    public CameraTests()
    {
        _camera = _test.Add<Camera>();
        _hero = new SceneObject(_test.Stage, "Hero");
        _camera.Follow(_hero);
    }

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(0, 0, 3, 3)]
    [InlineData(0.5f, 0, 3 - 7.875f / 4, 3)] // the view is 7.875 wide: the hero may stray a quarter of that to each side
    [InlineData(1, 1, 0, 0)]
    public void It_moves_when_its_target_leaves_the_dead_zone(float width, float height, float x, float y)
    {
        // The zone is a share of the view. At 1 by 1 it reaches 3.94 to each side, so a hero at 3
        // is still inside and the camera stays.
        _camera.DeadZone = new Vector2(width, height);
        _hero.Transform.Position = new Vector2(3, 3);

        _test.Stage.Run(seconds: 2);

        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), _camera.Transform.Position), 0.001f);
    }

    [Fact]
    public void It_zooms_in_game_time()
    {
        _camera.ZoomTo(8, seconds: 2);
        _test.Stage.Run(seconds: 1);
        // The range is loose because the zoom need not be even: it only has to be under way at
        // half time.
        Assert.InRange(_camera.HalfHeight, 7.4f, 7.99f);

        _test.Stage.Clock.Scale = 0;
        var before = _camera.HalfHeight;
        _test.Stage.Run(seconds: 5);
        Assert.Equal(before, _camera.HalfHeight);

        _test.Stage.Clock.Scale = 1;
        // With the second before the pause this makes 2.1 seconds, past the 2 of the zoom, so the
        // height must be exactly 8.
        _test.Stage.Run(seconds: 1.1f);
        Assert.Equal(8, _camera.HalfHeight);
    }

    [Fact]
    public void A_shake_moves_what_is_seen_and_comes_to_rest()
    {
        var field = new Field(0, 0, 720, 1280);
        // The hero never moves here, so any difference from this view comes from the shake.
        var still = _camera.ViewOf(field);
        _camera.Shake(range: 1, seconds: 0.5f);

        var farthest = 0f;
        for (var i = 0; i < 30; i++)
        {
            _test.Stage.Step();
            farthest = MathF.Max(farthest, Vector2.Distance(still.Translation, _camera.ViewOf(field).Translation));
            Assert.Equal(Vector2.Zero, _camera.Transform.Position); // rules ask for this one
        }

        Assert.InRange(farthest, 40, 130); // 91 pixels are a unit
        _test.Stage.Step();
        Assert.Equal(still, _camera.ViewOf(field));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1920, 1080)]
    [InlineData(400, 1000)]
    public void World_canvas_and_pixels_agree_in_every_window(int width, int height)
    {
        _camera.Transform.Position = new Vector2(3, -2);
        _camera.HalfHeight = 5;
        var field = Field.Within(width, height);
        var place = new Vector2(4, 1);

        var canvas = _camera.ToCanvas(place);

        // The canvas is 1280 high and shows 10 units, so a unit is 128. The place lies (1, 3) from
        // the camera, which gives (128, 384).
        Assert.Equal(new Vector2(128, 384), canvas);
        Assert.Equal(place, _camera.ToWorld(canvas));
        var pixel = Vector2.Transform(place, _camera.ViewOf(field));
        Assert.Equal(0, Vector2.Distance(pixel, Vector2.Transform(canvas, field.CanvasView)), 0.01f);
        // The field has whole pixels, so its ratio can miss 9:16 slightly.
        Assert.Equal(9 / 16f, (float)field.Width / field.Height, 0.002f);
        Assert.True(field.Width == width || field.Height == height);
    }
}
