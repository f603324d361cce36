using System.Numerics;

namespace Gloamfield.Engine;

/// <summary>An upright rectangle, y up: <see cref="Min"/> is its lower left corner, <see cref="Max"/> its upper right one.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    public Area(float left, float bottom, float right, float top) : this(new Vector2(left, bottom), new Vector2(right, top))
    {
    }

    public static Area Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    public Vector2 Size => Max - Min;

    public Vector2 Center => (Min + Max) / 2;

    public float Width => Max.X - Min.X;

    public float Height => Max.Y - Min.Y;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X <= Max.X && point.Y <= Max.Y;

    /// <summary>The whole of the other one.</summary>
    public bool Contains(Area other) => Contains(other.Min) && Contains(other.Max);

    public bool Overlaps(Area other) => Min.X < other.Max.X && Min.Y < other.Max.Y && Max.X > other.Min.X && Max.Y > other.Min.Y;

    /// <summary>What both cover; without any size when they lie apart.</summary>
    public Area Intersect(Area other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new Area(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>Larger by so much on each side.</summary>
    public Area Grown(float by) => new(Min - new Vector2(by), Max + new Vector2(by));

    /// <summary>The smallest upright rectangle around this one once it was moved, turned and scaled.</summary>
    public Area Transformed(in Matrix3x2 by)
    {
        var (a, b) = (Vector2.Transform(Min, by), Vector2.Transform(Max, by));
        var (c, d) = (Vector2.Transform(new Vector2(Min.X, Max.Y), by), Vector2.Transform(new Vector2(Max.X, Min.Y), by));
        return new Area(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    /// <summary>The point at these shares of the width and height: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 At(Vector2 share) => Min + Size * share;
}
