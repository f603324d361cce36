using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// How a picture is coloured: a tint, or one for each corner, and effects from 0 (none) to 1. A colour alone will do where a paint
/// is asked for.
/// </summary>
public readonly record struct Paint(Color UpperLeft, Color UpperRight, Color LowerLeft, Color LowerRight)
{
    public static readonly Paint Plain = Color.White;

    public Paint(Color tint) : this(tint, tint, tint, tint)
    {
    }

    public static Paint Vertical(Color top, Color bottom) => new(top, top, bottom, bottom);

    /// <summary>How far it is lit up in white, as when something was hit.</summary>
    public float Flash { get => Read(0); init => Effects = Write(value, 0); }

    /// <summary>How far its colours are taken away.</summary>
    public float Grey { get => Read(8); init => Effects = Write(value, 8); }

    /// <summary>How much of it has crumbled away.</summary>
    public float Dissolve { get => Read(16); init => Effects = Write(value, 16); }

    /// <summary>How far it adds light to what lies below instead of covering it.</summary>
    public float Glow { get => Read(24); init => Effects = Write(value, 24); }

    /// <summary>The four effects, a byte for each.</summary>
    internal uint Effects { get; init; }

    internal bool IsEven => UpperLeft == UpperRight && UpperLeft == LowerLeft && UpperLeft == LowerRight;

    /// <summary>The colour at these shares of the width and height, from the lower left corner.</summary>
    internal Color At(Vector2 share) => IsEven
        ? UpperLeft
        : Color.Lerp(Color.Lerp(LowerLeft, LowerRight, share.X), Color.Lerp(UpperLeft, UpperRight, share.X), share.Y);

    /// <summary>The paint of a part of what this one covers as a whole.</summary>
    internal Paint Within(Area whole, Area part)
    {
        if (IsEven)
            return this;
        var (min, max) = ((part.Min - whole.Min) / whole.Size, (part.Max - whole.Min) / whole.Size);
        return this with
        {
            UpperLeft = At(new(min.X, max.Y)),
            UpperRight = At(max),
            LowerLeft = At(min),
            LowerRight = At(new(max.X, min.Y)),
        };
    }

    public static implicit operator Paint(Color tint) => new(tint);

    public static Paint operator *(in Paint paint, Color tint) => paint with
    {
        UpperLeft = paint.UpperLeft * tint,
        UpperRight = paint.UpperRight * tint,
        LowerLeft = paint.LowerLeft * tint,
        LowerRight = paint.LowerRight * tint,
    };

    private float Read(int shift) => (Effects >> shift & 255) / 255f;

    private uint Write(float value, int shift) => Effects & ~(255u << shift) | (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f) << shift;
}
