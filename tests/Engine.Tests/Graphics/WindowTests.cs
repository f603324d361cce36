/*
 * Captures a stage through a hidden window and compares single pixels with colours worked out by
 * hand. The constructor writes the picture page and adds a camera; a test then adds sprites with
 * Add and calls Shoot, which steps the stage, captures it and returns a function that reads a
 * pixel. Shoot also demands an empty error list, so a test that expects an error captures by
 * itself and clears the list before shooting. Positions are in units with y upwards, pixels count
 * from the upper left.
 */
using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Graphics;

/// <summary>Draws in a real window and looks at the pixels.</summary>
[Trait("Category", "Window")]
[Collection("Window")]
public sealed class WindowTests : IDisposable
{
    /// <summary>
    /// Nine units wide and 16 high at 10 pixels a unit, so a point (x, y) lies at pixel (45 + 10x,
    /// 80 - 10y). The place (2, 3) is pixel (65, 50).
    /// </summary>
    private const int Width = 90;
    private const int Height = 160;

    private readonly TestStage _test = new(("Pictures/index.txt", TestPage.Index));
    private readonly GameWindow _window = new("Test", Color.Parse("#102030"), isHidden: true);

    public WindowTests()
    {
        // The page has to be on disk before the first drawing, which loads it.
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
        // Where the block would be if y pointed down.
        Assert.Equal("#404040", shot(65, 110));
        // The pivot 0,0 is the lower left corner, so the flipped arrow covers columns 35 to 45,
        // with its blue half now at the right.
        Assert.Equal("#0000ff", shot(43, 75)); // mirrored around its left edge
        Assert.Equal("#00ff00", shot(37, 75));
    }

    [Fact]
    public void A_page_leaves_the_card_when_nothing_on_it_is_wanted_and_comes_back_when_it_is_seen()
    {
        Add("block", Vector2.Zero);
        var page = _test.Stage.Pictures.Find("block").Texture!;
        // Drawing brings the page onto the card; without this there would be nothing to release.
        var before = Shoot(Width, Height)(45, 80);

        _test.Stage.Pictures.Release("block"); // the arrow lies there, too
        Assert.True(page.IsOnCard);
        _test.Stage.Pictures.Release("", except: "arrow");
        Assert.True(page.IsOnCard);
        _test.Stage.Pictures.Release("");
        Assert.False(page.IsOnCard);

        // Nobody loads the page by hand: drawing the block again is enough.
        Assert.Equal(before, Shoot(Width, Height)(45, 80));
    }

    [Fact]
    public void Half_a_picture_file_fails_only_for_who_draws_it_and_only_until_it_is_whole()
    {
        var file = Path.Combine(_test.Stage.Content.Folder, "block.png");
        var whole = File.ReadAllBytes(file);
        // Cut before anything is drawn, so the first loading already meets the broken file.
        File.WriteAllBytes(file, whole[..(whole.Length / 2)]);
        Add("block", Vector2.Zero);

        // Not Shoot, which would fail on the very error that is expected.
        _window.Capture(_test.Stage, Width, Height);
        Assert.Contains("block.png", Assert.Single(_test.Errors));

        _test.Errors.Clear();
        File.WriteAllBytes(file, whole);
        Assert.Equal("#ff0000", Shoot(Width, Height)(45, 80));
    }

    [Fact]
    public void Colours_blend_by_their_alpha_and_glowing_ones_add()
    {
        Add("white", new Vector2(-2, 0)).Tint = Color.Parse("#ffffff80");
        var glow = Add("white", new Vector2(2, 0));
        (glow.Tint, glow.Glow) = (Color.Parse("#303030"), 1);

        var shot = Shoot(Width, Height);

        Assert.Equal("#a0a0a0", shot(25, 80)); // halfway from #404040 to white
        // Glow adds instead of covering: 0x40 + 0x30 = 0x70.
        Assert.Equal("#707070", shot(65, 80));
    }

    [Fact]
    public void Effects_change_the_colours()
    {
        Add("block", new Vector2(-2, 0)).Grey = 1;
        Add("block", new Vector2(0, 0)).Flash = 1;
        Add("block", new Vector2(2, 0)).Dissolve = 1;

        var shot = Shoot(Width, Height);

        // Grey keeps the brightness: pure red weighs 0.299, and 0.299 * 255 is about 76, or 0x4c.
        Assert.Equal("#4c4c4c", shot(25, 80));
        Assert.Equal("#ff5e5e", shot(45, 80));
        // Wholly dissolved, the block leaves only the background.
        Assert.Equal("#404040", shot(65, 80));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Light_falls_on_what_was_drawn_before_it_and_lamps_light_the_ground(bool hasGlow)
    {
        // A light of 128 leaves colours as they are, 64 halves them and 192 makes them half as
        // bright again. It rises from Shade at the lower left to Sun at the upper right, so the
        // middle gets 128 and stays near 0x40, while the two corner samples come close to 0x20 and
        // 0x60.
        var light = _test.Add<GroundLight>();
        (light.Shade, light.Sun, light.HasGlow) = (new Color(64, 64, 64), new Color(192, 192, 192), hasGlow);
        Add("lamp", new Vector2(-1.5f, 5)); // the later of equals: above the light

        var shot = Shoot(Width, Height);

        Assert.Equal("#ff0000", shot(30, 30));
        Assert.InRange(Red(10, 150), 0x23, 0x28); // of the background's 0x40
        Assert.InRange(Red(45, 80), 0x3f, 0x41);
        Assert.InRange(Red(80, 10), 0x57, 0x5d);
        // The lamp covers rows 25 to 35, so (30, 36) lies just below it and (50, 36) well to its
        // right. Only the lamp's glow can make the left one brighter.
        if (hasGlow)
            Assert.InRange(Red(30, 36), Red(50, 36) + 3, 0x80); // in evening light alone the right is the brighter side
        else
            Assert.InRange(Red(30, 36), 0x40, Red(50, 36));

        int Red(int x, int y) => Color.Parse(shot(x, y)).R;
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)] // the evening stays away
    public void Marked_ground_is_never_dimmed(bool hasGlow, bool lacksTargets)
    {
        // Shade and Sun are equal, so unmarked ground is halved evenly from #404040 to #202020.
        // Without targets the dimming is left out, and the far sample keeps its colour.
        var light = _test.Add<GroundLight>();
        (light.Shade, light.Sun, light.HasGlow) = (new Color(64, 64, 64), new Color(64, 64, 64), hasGlow);
        _test.Stage.Scenery.LacksTargets = lacksTargets;
        var mark = _test.Add<Shape>();
        // Three units wide, the mark covers columns 30 to 60; column 61 must not show a dark rim.
        mark.Transform.LocalScale = new Vector2(3);
        mark.Clearing = 1;

        var shot = Shoot(Width, Height);

        Assert.InRange(Color.Parse(shot(45, 80)).G, 0x40, 0x44);
        Assert.InRange(Color.Parse(shot(61, 80)).G, 0x40, 0x44); // just outside
        Assert.Equal(lacksTargets ? "#404040" : "#202020", shot(85, 80));
    }

    [Fact]
    public void The_light_of_a_lamp_stays_calm_while_the_camera_glides_past()
    {
        var light = _test.Add<GroundLight>();
        Add("lamp", new Vector2(0, 0)).Tint = Color.White;
        var camera = _test.Stage.Find<Camera>()!;
        var seen = new List<int>();
        for (var i = 0; i < 40; i++)
        {
            camera.Transform.LocalPosition = new Vector2(i * 0.1f - 2, 0); // a pixel a time
            // The camera moves one pixel to the right each time, so the lamp moves one to the
            // left: column 65 at i = 0, 45 at i = 20. Row 86 is just below the lamp's edge at 85.
            seen.Add(Color.Parse(Shoot(Width, Height)(45 - (i - 20), 86)).R); // always the same spot below it
        }

        Assert.InRange(seen.Min(), 0x44, 0x80);
        // Three levels of 255 are allowed between the brightest and the darkest, less than would
        // be seen as flicker.
        Assert.InRange(seen.Max() - seen.Min(), 0, 3);
    }

    [Fact]
    public void Whoever_stands_behind_something_tall_is_seen_through_it()
    {
        _test.Add<GroundLight>().Shade = new Color(0, 0, 0); // to half grey in the upper right: dark by a half in the middle
        Add("white", new Vector2(0, 0));
        var front = _test.Add<Foreground>();
        front.Picture = _test.Stage.Pictures.Find("block");

        // The block's red is dimmed by half to 0x80. The white shows through at 64 per cent: green
        // and blue get 0.64 * 255 = 163, or 0xa3, and red another 0.36 * 128 = 46, which makes
        // 0xd1.
        Assert.Equal("#d1a3a3", Shoot(Width, Height)(45, 80));
        // One unit high was enough to count as tall, 0.9 is not.
        front.Transform.LocalScale = new Vector2(0.9f);
        Assert.Equal("#ffffff", Shoot(Width, Height)(45, 80)); // not tall enough to hide anybody
    }

    [Fact]
    public void The_field_keeps_its_shape_and_the_rest_is_dusk()
    {
        Add("block", new Vector2(4, 0)); // reaches beyond the field's edge at 4.5
        // In a square of 160 the field keeps its 90 columns, from 35 to 125. Outside it the
        // window's own colour shows, not the camera's background.
        var shot = Shoot(Height, Height);

        Assert.Equal("#102030", shot(20, 80));
        Assert.Equal("#404040", shot(40, 80));
        Assert.Equal("#ff0000", shot(123, 80));
        Assert.Equal("#102030", shot(126, 80));
    }

    [Theory]
    [InlineData(400, 160)]
    [InlineData(90, 400)]
    public void The_backdrop_fills_the_window_around_the_field(int width, int height)
    {
        _test.Stage.Scenery.Backdrop = _test.Stage.Pictures.Find("block");
        var shot = Shoot(width, height);

        // Both samples lie outside the field: at 400 by 160 it covers columns 155 to 245 and they
        // are at 100 and 300; at 90 by 400 it covers rows 120 to 280 and they are in rows 100 and
        // 300.
        Assert.Equal(("#ff0000", "#ff0000"), (shot(width / 4, height / 4), shot(width * 3 / 4, height * 3 / 4)));
        Assert.Equal("#404040", shot(width / 2, height / 2));
    }

    [Fact]
    public void Sliced_filled_and_clipped_pictures_cover_what_they_should()
    {
        var frame = _test.Stage.Pictures.Find("frame");
        _test.Stage.Scenery.DrawCanvas = batch =>
        {
            // The canvas has 8 units to a pixel.
            var world = Matrix3x2.CreateScale(8);
            // Scaled by 8, the areas read as pixels from the middle with y upwards: this one
            // covers columns 5 to 45 and rows 20 to 60. The slice of 3 out of 9 pixels at a
            // borderScale of 36 gives the border of 12.
            batch.DrawSliced(frame, world, new Area(-40, 20, 0, 60), Color.White, borderScale: 36);
            batch.DrawFilled(frame, world, new Area(0, 20, 40, 60), Color.White, FillFrom.Left, 0.25f);
            batch.DrawFilled(frame, world, new Area(-40, -40, 0, 0), Color.White, FillFrom.Clockwise, 0.25f);
            batch.PushClip(world, new Area(10, -30, 20, -20));
            // An inner clip narrows the outer one instead of replacing it. Columns 55 to 65 and 45
            // to 60 leave 55 to 60, in rows 100 to 110. Each PushClip needs its PopClip, or later
            // drawing stays clipped.
            batch.PushClip(world, new Area(0, -40, 15, 0));
            batch.Fill(world, new Area(-100, -100, 100, 100), Color.White);
            batch.PopClip();
            batch.PopClip();
        };

        var shot = Shoot(Width, Height);

        Assert.Equal("#ffff00", shot(14, 30)); // a border of 12 pixels instead of a third of the width
        Assert.Equal("#000000", shot(20, 36));
        // A quarter of 40 columns from the left ends at column 55.
        Assert.Equal("#ffff00", shot(54, 40));
        Assert.Equal("#404040", shot(56, 40));
        // The clockwise quarter starts at the top, so only the upper right part of columns 5 to 45
        // and rows 80 to 120 is filled.
        Assert.Equal("#ffff00", shot(41, 85));
        Assert.Equal("#404040", shot(9, 85));
        Assert.Equal("#404040", shot(41, 115));
        Assert.Equal("#ffffff", shot(57, 105));
        // Inside the first clip but outside the second; the next sample is the other way round.
        Assert.Equal("#404040", shot(62, 105));
        Assert.Equal("#404040", shot(57, 95));
    }

    [Fact]
    public void A_portrait_shows_what_its_camera_sees_the_right_way_up()
    {
        // Far from the main camera, so whatever shows in the shot came through the portrait.
        var actor = Add("block", new Vector2(100, 100.5f));
        actor.Tint = Color.Parse("#ffffff");
        Add("arrow", new Vector2(99.5f, 99)); // below it
        using var portrait = new RenderTexture(20, 40, pixelsPerUnit: 10);
        var camera = _test.Add<Camera>("Portrait");
        (camera.HalfHeight, camera.Output, camera.Background) = (1, portrait, Color.Clear);
        camera.Transform.Position = new Vector2(100, 100);
        // The texture of 20 by 40 pixels at 10 a unit appears as 2 by 4 units, in columns 35 to 55
        // and rows 60 to 100. Upside down, red would change places with blue and green.
        Add("white", Vector2.Zero).Picture = portrait.Picture;

        var shot = Shoot(Width, Height);

        Assert.Equal("#404040", shot(45, 58));
        Assert.Equal("#ff0000", shot(45, 70));
        Assert.Equal("#0000ff", shot(42, 90));
        Assert.Equal("#00ff00", shot(48, 90));
        Assert.Equal("#404040", shot(33, 70));
    }

    [Fact]
    public void The_window_shows_the_same_as_a_saved_picture()
    {
        Add("arrow", new Vector2(1, 5));
        _test.Stage.Scenery.DrawCanvas = batch =>
        {
            // In canvas units the field is 720 by 1280 around the middle. The sample (0.6, 0.8) is
            // the point (72, -384) inside the clip; others lie above, left of and below it. With
            // the clip upside down, the samples at 0.15 would turn white.
            batch.PushClip(Matrix3x2.Identity, new Area(0, -600, 360, -300));
            batch.Fill(Matrix3x2.Identity, new Area(-360, -640, 360, 640), Color.White);
            batch.PopClip();
        };
        _test.Stage.Step();

        _window.Draw(_test.Stage);

        // Read before Shoot draws again, and saved at the same size so that pixels can be compared
        // one to one.
        var image = Raylib_cs.Raylib.LoadImageFromScreen();
        var saved = Shoot(image.Width, image.Height);
        foreach (var (x, y) in new[] { (0.6f, 0.15f), (0.65f, 0.15f), (0.6f, 0.8f), (0.6f, 0.6f), (0.4f, 0.8f), (0.6f, 0.98f) })
        {
            var (column, row) = ((int)(image.Width * x), (int)(image.Height * y));
            var color = Raylib_cs.Raylib.GetImageColor(image, column, row);
            Assert.Equal(saved(column, row), new Color(color.R, color.G, color.B).ToString());
        }

        // The image lies in native memory, which the garbage collector doesn't free.
        Raylib_cs.Raylib.UnloadImage(image);
    }

    [Fact]
    public void The_game_runs_until_it_is_closed()
    {
        var closings = 0;
        _window.Closing += () => closings++;
        _test.Add<Closer>().Window = _window;

        _window.Run(_test.Stage);

        // Closing takes effect within the step that asks for it: Run makes no step 31 and returns.
        Assert.Equal(30, _test.Stage.Clock.StepCount);
        Assert.Equal(1, closings);
        Assert.Empty(_test.Errors);
    }

    private Sprite Add(string picture, Vector2 place)
    {
        var sprite = _test.Add<Sprite>(picture);
        sprite.Picture = _test.Stage.Pictures.Find(picture);
        sprite.Transform.LocalPosition = place;
        return sprite;
    }

    /// <summary>
    /// Steps once so that changes since the last shot are taken in. A pixel has four bytes and rows
    /// follow each other from the top: (65, 50) at width 90 starts at (50 * 90 + 65) * 4 = 18260.
    /// Alpha is left out. The "is var" pattern matches whatever comes and only gives the span a
    /// name, so the empty string is never returned.
    /// </summary>
    private Func<int, int, string> Shoot(int width, int height)
    {
        _test.Stage.Step();
        var pixels = _window.Capture(_test.Stage, width, height);
        Assert.Empty(_test.Errors);
        return (x, y) => pixels.AsSpan((y * width + x) * 4, 3) is var p ? new Color(p[0], p[1], p[2]).ToString() : "";
    }

    /// <summary>
    /// Closes the window from inside the running game, since Run gives the test no turn until it
    /// ends.
    /// </summary>
    private sealed class Closer : Component
    {
        public GameWindow? Window { get; set; }

        protected internal override void OnUpdated(float seconds)
        {
            if (Stage.Clock.StepCount == 30)
                Window!.Close();
        }
    }
}
