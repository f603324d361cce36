/*
 * Measures drawing into one hidden window that lives until Dispose. SpritesRatio fills one stage
 * with scene objects and gives another a canvas callback that draws from arrays, then times whole
 * frames of both in turn. TextMilliseconds times only the inside of its callback, without stepping
 * the stage. Both let ten frames pass before they record, and both get their stages from NewStage,
 * so that settings and camera are the same.
 */
using System.Diagnostics;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Text;

namespace Gloamfield.Bench;

/// <summary>What it costs to draw through scene objects, beside a bare loop that draws the same from plain arrays.</summary>
public sealed class DrawBench : IDisposable
{
    private const int Sprites = 2000;
    private const int Labels = 300;
    private const int Frames = 60;

    private readonly GameWindow _window = new("Bench", Color.Black, isHidden: true);
    private readonly string _content;
    /// <summary>
    /// The fixed seed lays the sprites out alike from run to run.
    /// </summary>
    private readonly Random _chance = new(3);

    public DrawBench(string contentFolder) => _content = contentFolder;

    /// <summary>Time of a frame with moving, sorted sprites on objects, in times of the bare loop's frame.</summary>
    public double SpritesRatio()
    {
        using var ours = NewStage();
        using var bare = NewStage();
        var places = new Vector2[Sprites];
        for (var i = 0; i < Sprites; i++)
        {
            // Spreads the sprites over x from -3.9 to 3.9 and y from -7 to 7.
            places[i] = new Vector2(_chance.NextSingle() - 0.5f, _chance.NextSingle() - 0.5f) * new Vector2(7.8f, 14);
            var thing = new SceneObject(ours, "Sprite");
            thing.Transform.LocalPosition = places[i];
            thing.Add<Drifting>();
            var sprite = thing.Add<Sprite>();
            (sprite.Picture, sprite.SortingLayer) = (PictureOf(ours, i), "Actors");
        }

        // Looked up once and kept in an array, so that the bare loop pays for no search while it
        // draws. The pictures come from the stage that draws them.
        var pictures = Enumerable.Range(0, Sprites).Select(i => PictureOf(bare, i)).ToArray();
        var heights = new float[Sprites];
        var order = new int[Sprites];
        // Canvas units per world unit: 14 world units fill the height of the canvas.
        var unit = Field.CanvasSize.Y / 14;
        bare.Scenery.DrawCanvas = batch =>
        {
            for (var i = 0; i < Sprites; i++)
            {
                // Both arrays are filled anew in each frame, because the sort below has shuffled
                // order along with its keys. The key is -Y, so a sprite at Y 3 (key -3) is drawn
                // before one at Y -2 (key 2), which then covers it.
                places[i].X += Drifting.Speed * (i % 2 == 0 ? 1 : -1);
                (heights[i], order[i]) = (-places[i].Y, i);
            }

            Array.Sort(heights, order);
            foreach (var i in order)
                batch.Draw(pictures[i], new Matrix3x2(unit, 0, 0, unit, places[i].X * unit, places[i].Y * unit), Color.White);
        };

        // In turn, so that whatever else the machine does weighs on both.
        var (oursTimes, bareTimes) = (new double[Frames], new double[Frames]);
        // Frames -10 to -1 are drawn but not recorded, so that first-time work stays out of the
        // medians.
        for (var i = -10; i < Frames; i++)
        {
            var (a, b) = (Frame(ours), Frame(bare));
            if (i >= 0)
                (oursTimes[i], bareTimes[i]) = (a, b);
        }

        return Median.Of(oursTimes) / Median.Of(bareTimes);
    }

    /// <summary>Milliseconds of our own processor time to draw 300 outlined labels, a fifth of which change in every frame.</summary>
    public double TextMilliseconds()
    {
        using var stage = NewStage();
        var style = stage.Texts.Style("Count");
        var labels = new TextLayout[Labels];
        for (var i = 0; i < Labels; i++)
            labels[i] = new TextLayout(stage.Texts) { Style = style, Text = $"Wave {i}" };
        var times = new double[Frames];
        // Shared by the loop below, which counts it up, and the callback, which reads it for the
        // text and as the index into times.
        var frame = -10;
        stage.Scenery.DrawCanvas = batch =>
        {
            var start = Stopwatch.GetTimestamp();
            // Digits are written to the stack, so no string is made for a new number. Twelve
            // characters are plenty: the largest value is 295 * 1000 + 59 + 10 = 295069.
            Span<char> digits = stackalloc char[12];
            for (var i = 0; i < Labels; i++)
            {
                if (i % 5 == 0 && (i * 1000 + frame + 10).TryFormat(digits, out var length))
                    labels[i].SetText(digits[..length]);
                // Six columns 110 apart and fifty rows 24 apart: label 299 is in column 5 and row
                // 49, at x 250 and y 576.
                labels[i].Draw(batch, Matrix3x2.CreateTranslation(i % 6 * 110 - 300, i / 6 * 24 - 600), Color.White);
            }

            if (frame >= 0)
                times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        };
        for (; frame < Frames; frame++)
            _window.Draw(stage);
        return Median.Of(times);
    }

    public void Dispose() => _window.Dispose();

    /// <summary>
    /// The path depends on the index alone, so sprite i has the same picture on both stages, and
    /// neighbours in index differ.
    /// </summary>
    private static Picture PictureOf(Stage stage, int i) => stage.Pictures.Find((i % 4) switch
    {
        0 => "monsters/onion",
        1 => "monsters/tomato",
        2 => "monsters/bat",
        _ => "monsters/eggplant",
    });

    private Stage NewStage()
    {
        var layers = new SortingLayers("Actors") { ByFoot = ["Actors"] };
        var stage = new Stage(new StageSettings { ContentFolder = _content, SortingLayers = layers, Seed = 1 });
        new SceneObject(stage, "Camera").Add<Camera>();
        return stage;
    }

    /// <summary>
    /// Covers the step as well as the drawing, since moving the objects happens in the step, while
    /// the bare loop moves its places in its callback.
    /// </summary>
    private double Frame(Stage stage)
    {
        var start = Stopwatch.GetTimestamp();
        stage.Step();
        _window.Draw(stage);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private sealed class Drifting : Component
    {
        public const float Speed = 0.002f;

        /// <summary>
        /// Moves by a fixed amount per update and ignores the seconds, as the bare loop does per
        /// frame.
        /// </summary>
        protected internal override void OnUpdated(float seconds) => Transform.LocalPosition += new Vector2(Speed, 0);
    }
}
