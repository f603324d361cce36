using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>The side from which a filled picture begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clockwise, CounterClockwise }

/// <summary>Ways to cover an area with a picture other than stretching it.</summary>
public static class PictureStyles
{
    /// <summary>Stretches the middle of a picture; its borders keep their thickness, its corners their size.</summary>
    /// <param name="borderScale">How thick the borders are against the picture's own.</param>
    public static void DrawSliced(this Batch batch, Picture picture, in Matrix3x2 world, Area area, in Paint paint, float borderScale = 1)
    {
        if (picture.Slices == default || picture.Texture is not { } texture)
        {
            batch.Draw(picture, world, area, paint);
            return;
        }

        var slices = picture.Slices;
        var fitting = MathF.Min(area.Width / picture.FullWidth, area.Height / picture.FullHeight);
        var unit = MathF.Min(borderScale / picture.PixelsPerUnit, fitting); // a squeezed middle would blur its edges
        var cutRight = picture.FullWidth - picture.TrimmedLeft - picture.Width;
        var cutBottom = picture.FullHeight - picture.TrimmedTop - picture.Height;

        // Lines from left to right and from top to bottom: in pixels of the picture, and where they lie in the area.
        ReadOnlySpan<float> columns = [0, slices.Left - picture.TrimmedLeft, picture.Width - slices.Right + cutRight, picture.Width];
        ReadOnlySpan<float> rows = [0, slices.Top - picture.TrimmedTop, picture.Height - slices.Bottom + cutBottom, picture.Height];
        var (left, bottom, right, top) = (area.Min.X, area.Min.Y, area.Max.X, area.Max.Y);
        ReadOnlySpan<float> x =
            [left + picture.TrimmedLeft * unit, left + slices.Left * unit, right - slices.Right * unit, right - cutRight * unit];
        ReadOnlySpan<float> y =
            [top - picture.TrimmedTop * unit, top - slices.Top * unit, bottom + slices.Bottom * unit, bottom + cutBottom * unit];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = new Area(x[column], y[row + 1], x[column + 1], y[row]);
                if (part.Width <= 0 || part.Height <= 0)
                    continue;
                var source = picture.SourceOf(columns[column], rows[row], columns[column + 1], rows[row + 1]);
                batch.Draw(texture, world, part, source, paint.Within(area, part));
            }
        }
    }

    /// <summary>Repeats a picture in its own size.</summary>
    /// <param name="origin">Where the lower left corner of one of the copies lies, inside the area or not.</param>
    public static void DrawTiled(this Batch batch, Picture picture, in Matrix3x2 world, Area area, Vector2 origin, in Paint paint)
    {
        if (picture.Texture is not { } texture)
        {
            batch.Fill(world, area, paint);
            return;
        }

        var size = new Vector2(picture.Width, picture.Height) / picture.PixelsPerUnit;
        var copies = (area.Min - origin) / size;
        var first = origin + new Vector2(MathF.Floor(copies.X), MathF.Floor(copies.Y)) * size;
        for (var y = first.Y; y < area.Max.Y; y += size.Y)
        {
            for (var x = first.X; x < area.Max.X; x += size.X)
            {
                var corner = new Vector2(x, y);
                var part = new Area(corner, corner + size).Intersect(area);
                var min = (part.Min - corner) * picture.PixelsPerUnit;
                var max = (part.Max - corner) * picture.PixelsPerUnit;
                var source = picture.SourceOf(min.X, picture.Height - max.Y, max.X, picture.Height - min.Y);
                batch.Draw(texture, world, part, source, paint.Within(area, part));
            }
        }
    }

    /// <summary>Shows a part of a picture, as bars and running times do.</summary>
    /// <param name="amount">From 0, nothing, to 1, the whole picture. Round fillings begin at the top.</param>
    public static void DrawFilled(
        this Batch batch, Picture picture, in Matrix3x2 world, Area area, in Paint paint, FillFrom from, float amount)
    {
        amount = Math.Clamp(amount, 0, 1);
        if (amount == 0)
            return;
        area = picture.PlaceIn(area);
        if (from >= FillFrom.Clockwise)
        {
            FillRound(batch, picture, world, area, paint, amount, from == FillFrom.Clockwise);
            return;
        }

        var (min, max) = from switch
        {
            FillFrom.Left => (Vector2.Zero, new Vector2(amount, 1)),
            FillFrom.Right => (new Vector2(1 - amount, 0), Vector2.One),
            FillFrom.Bottom => (Vector2.Zero, new Vector2(1, amount)),
            _ => (new Vector2(0, 1 - amount), Vector2.One),
        };
        var part = new Area(area.At(min), area.At(max));
        var (width, height) = (picture.Width, picture.Height);
        var source = picture.SourceOf(min.X * width, (1 - max.Y) * height, max.X * width, (1 - min.Y) * height);
        if (picture.Texture is { } texture)
            batch.Draw(texture, world, part, source, paint.Within(area, part));
        else
            batch.Fill(world, part, paint.Within(area, part));
    }

    /// <summary>Wedges from the centre to the edge, from one corner to the next.</summary>
    private static void FillRound(Batch batch, Picture picture, in Matrix3x2 world, Area area, Paint paint, float amount, bool clockwise)
    {
        ReadOnlySpan<float> stops = [0, 0.125f, 0.375f, 0.625f, 0.875f, 1];
        var center = At(new Vector2(0.5f));
        for (var i = 0; i < 5 && stops[i] < amount; i++)
        {
            var (from, to) = (At(Edge(stops[i])), At(Edge(MathF.Min(stops[i + 1], amount))));
            batch.Draw(picture.Texture, world, center, from, to, to, paint);
        }

        Vector2 Edge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var way = new Vector2(clockwise ? sin : -sin, cos);
            return new Vector2(0.5f) + way * (0.5f / MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)));
        }

        Corner At(Vector2 share) => new(area.At(share), picture.Source.At(new Vector2(share.X, 1 - share.Y)), paint.At(share));
    }
}
