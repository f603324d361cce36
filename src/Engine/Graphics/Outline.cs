using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// A closed line in pixels, to be filled or drawn with smooth edges: their last pixel fades out, for the window has no smoothing of
/// its own.
/// </summary>
internal readonly ref struct Outline
{
    private const float Fade = 1; // pixels over which an edge fades out

    private readonly ReadOnlySpan<Vector2> _points;
    private readonly ReadOnlySpan<Vector2> _outward;

    /// <param name="points">In a ring, either way round.</param>
    /// <param name="outward">Room for as many directions.</param>
    public Outline(ReadOnlySpan<Vector2> points, Span<Vector2> outward)
    {
        _points = points;
        _outward = outward;

        var area = 0f;
        for (var i = 0; i < points.Length; i++)
            area += Cross(points[i], points[(i + 1) % points.Length]);
        var side = area > 0 ? 1 : -1;
        for (var i = 0; i < points.Length; i++)
        {
            var before = Vector2.Normalize(points[i] - points[(i + points.Length - 1) % points.Length]);
            var after = Vector2.Normalize(points[(i + 1) % points.Length] - points[i]);
            var along = before + after;
            var normal = new Vector2(along.Y, -along.X) * side;
            var reach = MathF.Max(0.25f, Vector2.Dot(normal, new Vector2(before.Y, -before.X) * side)); // sharp corners don't shoot off
            outward[i] = normal / reach;
        }
    }

    /// <summary>Fills the inside.</summary>
    /// <param name="middle">A point from which the whole line can be seen.</param>
    /// <param name="full">Pixels beyond the line to which the colour is full.</param>
    /// <param name="none">And to which it fades out.</param>
    public void Fill(Batch batch, Vector2 middle, Color color, float full = -Fade / 2, float none = Fade / 2)
    {
        var center = new Corner(middle, default, color);
        for (var i = 0; i < _points.Length; i += 2)
        {
            var last = Math.Min(i + 2, _points.Length);
            batch.DrawInPixels(null, center, At(i, full, color), At(i + 1, full, color), At(last, full, color), Paint.Plain);
        }

        DrawBand(batch, full, color, none, color with { A = 0 });
    }

    /// <summary>Draws along the inner side of the line.</summary>
    public void Stroke(Batch batch, float width, Color color)
    {
        var clear = color with { A = 0 };
        DrawBand(batch, -width - Fade / 2, clear, -width + Fade / 2, color);
        DrawBand(batch, -width + Fade / 2, color, -Fade / 2, color);
        DrawBand(batch, -Fade / 2, color, Fade / 2, clear);
    }

    private void DrawBand(Batch batch, float from, Color fromColor, float to, Color toColor)
    {
        for (var i = 0; i < _points.Length; i++)
        {
            var (start, end) = (At(i, from, fromColor), At(i + 1, from, fromColor));
            batch.DrawInPixels(null, start, At(i, to, toColor), At(i + 1, to, toColor), end, Paint.Plain);
        }
    }

    /// <param name="shift">Pixels to the outside.</param>
    private Corner At(int i, float shift, Color color)
    {
        i %= _points.Length;
        return new Corner(_points[i] + _outward[i] * shift, default, color);
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
