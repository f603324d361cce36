using System.Numerics;

namespace Gloamfield.Engine;

/// <summary>An upright rectangle, y up: Min is its lower left corner, Max its upper right one.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    public static Rect Around(Vector2 centre, Vector2 size) => new(centre - size / 2, centre + size / 2);

    public Vector2 Size => Max - Min;

    public Vector2 Centre => (Min + Max) / 2;

    public float Width => Max.X - Min.X;

    public float Height => Max.Y - Min.Y;

    /// <summary>Nothing fits into it.</summary>
    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X < Max.X && point.Y >= Min.Y && point.Y < Max.Y;

    public bool Overlaps(Rect other) => Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    /// <summary>What both cover; empty when they don't meet.</summary>
    public Rect Cut(Rect other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    public Rect Moved(Vector2 way) => new(Min + way, Max + way);

    /// <summary>Larger by so much on each side.</summary>
    public Rect Grown(float by) => new(Min - new Vector2(by), Max + new Vector2(by));

    /// <summary>The smallest upright rectangle around this one once it was moved, turned and scaled.</summary>
    public Rect Transformed(in Matrix3x2 by)
    {
        var (a, b) = (Vector2.Transform(Min, by), Vector2.Transform(Max, by));
        var (c, d) = (Vector2.Transform(new Vector2(Min.X, Max.Y), by), Vector2.Transform(new Vector2(Max.X, Min.Y), by));
        return new Rect(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
