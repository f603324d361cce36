using System.Numerics;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Graphics;

/// <summary>A dark cover with a round hole through which one thing stays bright. On a canvas it covers its object's rectangle.</summary>
public sealed class DarkMask : Drawable
{
    private const int Steps = 48;

    public Color Color { get; set; } = new(38, 20, 84, 204);

    /// <summary>The middle of the hole, in the object's own space.</summary>
    public Vector2 Hole { get; set; }

    /// <summary>How far from the middle all is bright. Below 0 there is no hole.</summary>
    public float Radius { get; set; }

    /// <summary>How far the hole is drawn out to the left and to the right.</summary>
    public float Stretch { get; set; }

    /// <summary>How far from there it takes to become dark.</summary>
    public float Softness { get; set; } = 24;

    /// <summary>What is covered where the object has no rectangle.</summary>
    public Vector2 Size { get; set; } = Field.CanvasSize;

    public override void Draw(Batch batch)
    {
        var area = Transform is UiRect rect ? rect.Area : Area.Around(Vector2.Zero, Size);
        if (Radius < 0)
        {
            batch.Fill(Transform.World, area, Color);
            return;
        }

        var dark = Radius + Softness;
        var far = MathF.Max(dark, (Vector2.Abs(Hole - area.Center) + area.Size / 2).Length()) * 1.01f; // beyond the farthest corner
        batch.PushClip(Transform.World, area);
        for (var i = 0; i < Steps; i++)
        {
            var (from, to) = (Way(i), Way(i + 1));
            DrawPart(batch, from, to, Radius, Color with { A = 0 }, dark);
            DrawPart(batch, from, to, dark, Color, far);
        }

        batch.PopClip();
    }

    private static Vector2 Way(int step)
    {
        var (sin, cos) = MathF.SinCos(step * (MathF.Tau / Steps));
        return new Vector2(cos, sin);
    }

    private void DrawPart(Batch batch, Vector2 from, Vector2 to, float inner, Color innerColor, float outer)
    {
        var (fromMiddle, toMiddle) = (MiddleOf(from), MiddleOf(to));
        var a = new Corner(fromMiddle + from * inner, default, innerColor);
        var b = new Corner(fromMiddle + from * outer, default, Color);
        var c = new Corner(toMiddle + to * outer, default, Color);
        var d = new Corner(toMiddle + to * inner, default, innerColor);
        batch.Draw(null, Transform.World, a, b, c, d, Paint.Plain);
    }

    /// <summary>Of the half circle to that side.</summary>
    private Vector2 MiddleOf(Vector2 way) => Hole with { X = Hole.X + (way.X < 0 ? -Stretch : Stretch) };
}
