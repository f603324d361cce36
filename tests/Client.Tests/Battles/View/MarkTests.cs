/*
 * Measures whether red warning circles stay visible under a level's ground light. It places six
 * circles, captures the picture with glow, without glow and without light, and compares colours
 * just inside and outside the circles' edges. Contrast takes the median of these differences, with
 * AsSeen turning pixels into a space where distance matches perception. The light is switched down
 * step by step, so the three captures must keep their order.
 */
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Battles.View;

/// <summary>Looks at marked ground in a real window.</summary>
public sealed class MarkTests
{
    private const int Width = 540;
    private const int Height = 960;
    private const float Radius = 0.8f;
    private const int Directions = 60;

    [Theory]
    [Trait("Category", "Window")]
    [MemberData(nameof(TestBattle.OneOfEachPlace), MemberType = typeof(TestBattle))]
    public void Evening_light_leaves_red_marks_as_clear_as_they_are_without_it(int level)
    {
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        using var test = new TestBattle(seed: 1, level);
        test.Run(seconds: 1.5f); // the camera has come to rest
        var view = LogicSceneBase.LogicCamera!.mainCamera.WorldView;
        Vector2[] places = [new(0.2f, 0.75f), new(0.8f, 0.7f), new(0.2f, 0.5f), new(0.8f, 0.5f), new(0.2f, 0.25f), new(0.5f, 0.3f)];
        // The ref variable writes each world position back into the array, replacing the share of
        // the view. Contrast relies on that when it looks for the circles' edges.
        foreach (ref var place in places.AsSpan())
        {
            place = view.Min + view.Size * place;
            var mark = BattleEntityPool.Get<CircleWarning>(Const.ResName.WarningCircle, BattleEntityPool.EntityType.Effect)!;
            mark.SetEffect(place, autoReturn: false);
            mark.Transform.LocalScale = new Vector2(2 * Radius);
        }

        test.Stage.Step();
        var light = test.Stage.Find<GroundLight>()!;
        var atHigh = Contrast();
        light.HasGlow = false;
        var atMiddle = Contrast();
        light.Object.Active = false;
        var unlit = Contrast();

        // The unlit contrast is the lower bound, so light may strengthen the marks but not weaken
        // them.
        Assert.InRange(atHigh, unlit, 130);
        Assert.InRange(atMiddle, unlit, 130);

        // Between the marks' edges and the ground beside them, at the median.
        double Contrast()
        {
            var picture = window.Capture(test.Stage, Width, Height);
            var found = new List<double>();
            foreach (var place in places)
            {
                for (var i = 0; i < Directions; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
                    var way = new Vector2(cos, sin);
                    found.Add(Vector3.Distance(SeenAt(place + way * (Radius - 0.035f)), SeenAt(place + way * (Radius + 0.05f))));
                }
            }

            // Six places with 60 directions give 360 distances, and element 180 of the sorted list
            // is taken. A few samples that fall on scenery can't shift it much.
            return found.Order().ElementAt(found.Count / 2);

            Vector3 SeenAt(Vector2 place)
            {
                var share = (place - view.Min) / view.Size;
                // Rows count from the top while y grows upwards, hence 1 - share.Y, and a pixel
                // takes four bytes. Share (0.5, 0.75) gives column 270 in row 240, so byte 4 *
                // (240 * 540 + 270) = 519480.
                var pixel = 4 * ((int)((1 - share.Y) * Height) * Width + (int)(share.X * Width));
                return AsSeen(picture[pixel], picture[pixel + 1], picture[pixel + 2]);
            }
        }
    }

    /// <summary>A colour in the space (CIELAB) in which distances are as large as they look.</summary>
    private static Vector3 AsSeen(byte red, byte green, byte blue)
    {
        var (r, g, b) = (ContrastCheck.Linear(red), ContrastCheck.Linear(green), ContrastCheck.Linear(blue));
        // The divisors are the sums of the factors, so white has x = y = z = 1 and becomes (100,
        // 0, 0).
        var x = Bent((0.4124f * r + 0.3576f * g + 0.1805f * b) / 0.9505f);
        var y = Bent(0.2126f * r + 0.7152f * g + 0.0722f * b);
        var z = Bent((0.0193f * r + 0.1192f * g + 0.9505f * b) / 1.089f);
        return new Vector3(116 * y - 16, 500 * (x - y), 200 * (y - z));

        static float Bent(float value) => value > 0.0089f ? MathF.Cbrt(value) : 7.787f * value + 0.138f;
    }
}
