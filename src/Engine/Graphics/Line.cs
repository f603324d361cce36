using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>A straight line between two points of the world.</summary>
public sealed class Line : Drawable, ITinted
{
    public Vector2 Start { get; set; }

    public Vector2 End { get; set; }

    public float Width { get; set; } = 0.1f;

    public Color Tint { get; set; } = Color.White;

    /// <summary>How far it adds light instead of covering what lies below.</summary>
    public float Glow { get; set; }

    /// <summary>Lies along the line, repeated in its own shape; plain colour without one.</summary>
    public Picture? Picture { get; set; }

    public override void Draw(Batch batch)
    {
        var way = End - Start;
        var length = way.Length();
        if (length == 0)
            return;
        var paint = new Paint(Tint) { Glow = Glow };
        if (Picture == null)
        {
            var halfWidth = Width / 2 * batch.PixelsPerUnit;
            ReadOnlySpan<RibbonPoint> ends =
            [
                new(Vector2.Transform(Start, batch.View), halfWidth, Tint),
                new(Vector2.Transform(End, batch.View), halfWidth, Tint),
            ];
            Ribbon.Draw(batch, ends, paint);
            return;
        }

        // In a space along the line in which the picture, in its own size, is as high as the line is wide.
        var scale = Width * Picture.PixelsPerUnit / Picture.Height;
        var along = way / length * scale;
        var world = new Matrix3x2(along.X, along.Y, -along.Y, along.X, Start.X, Start.Y);
        var area = new Area(0, -Width / 2 / scale, length / scale, Width / 2 / scale);
        batch.DrawTiled(Picture, world, area, area.Min, paint);
    }
}
