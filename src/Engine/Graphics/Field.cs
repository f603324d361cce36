using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>The part of a target in which the game is shown: the largest one of 9 to 16 in the middle.</summary>
public readonly record struct Field(int X, int Y, int Width, int Height)
{
    /// <summary>The field's size for everything that lies on the screen. The origin is in the middle, y goes up.</summary>
    public static readonly Vector2 CanvasSize = new(720, 1280);

    public static Field Within(int width, int height)
    {
        var scale = MathF.Min(width / CanvasSize.X, height / CanvasSize.Y);
        var (fieldWidth, fieldHeight) = ((int)MathF.Round(CanvasSize.X * scale), (int)MathF.Round(CanvasSize.Y * scale));
        return new Field((width - fieldWidth) / 2, (height - fieldHeight) / 2, fieldWidth, fieldHeight);
    }

    /// <summary>The middle in the target's pixels.</summary>
    public Vector2 Center => new(X + Width / 2f, Y + Height / 2f);

    /// <summary>How many pixels a canvas unit has.</summary>
    public float CanvasScale => Height / CanvasSize.Y;

    /// <summary>From the canvas to pixels.</summary>
    public Matrix3x2 CanvasView => View(Vector2.Zero, CanvasSize.Y / 2);

    /// <summary>From a world to pixels.</summary>
    /// <param name="centre">The place that stands in the middle of the field.</param>
    /// <param name="halfHeight">How much of the world is seen above it.</param>
    internal Matrix3x2 View(Vector2 centre, float halfHeight)
    {
        var scale = Height / 2f / halfHeight;
        return new Matrix3x2(scale, 0, 0, -scale, Center.X - centre.X * scale, Center.Y + centre.Y * scale);
    }
}
