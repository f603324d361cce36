using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>The plum line around everything that can be touched or fought.</summary>
public static class Contour
{
    public static readonly SKColor Ink = new(0x2A, 0x1A, 0x4A);

    /// <summary>The rim of light around a boss.</summary>
    public static readonly SKColor Light = new(0xFF, 0xE7, 0x9A);

    /// <summary>The picture's shape, grown by a round pen, in ink.</summary>
    public static SKBitmap Grow(SKBitmap picture, float radius) => Grow(picture, radius, Ink);

    /// <summary>The same in any colour.</summary>
    public static unsafe SKBitmap Grow(SKBitmap picture, float radius, SKColor color)
    {
        int width = picture.Width, height = picture.Height, reach = (int)MathF.Ceiling(radius);
        var pen = new List<(int X, int Y, int Cover)>();
        for (var y = -reach; y <= reach; y++)
            for (var x = -reach; x <= reach; x++)
                if (Math.Clamp(radius + 0.5f - MathF.Sqrt(x * x + y * y), 0, 1) is > 0 and var cover)
                    pen.Add((x, y, (int)(cover * 256)));

        var from = (byte*)picture.GetPixels();
        byte ShapeAt(int x, int y) => x < 0 || y < 0 || x >= width || y >= height ? (byte)0 : Harden(from[(y * width + x) * 4 + 3]);

        var grown = new byte[width * height];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var shape = ShapeAt(x, y);
                grown[y * width + x] = Math.Max(grown[y * width + x], shape);
                var isRim = shape > ShapeAt(x - 1, y) || shape > ShapeAt(x + 1, y)
                    || shape > ShapeAt(x, y - 1) || shape > ShapeAt(x, y + 1);
                if (!isRim)
                    continue; // what lies inside is covered by the rim's own reach

                foreach (var (dx, dy, cover) in pen)
                {
                    int toX = x + dx, toY = y + dy;
                    if (toX < 0 || toY < 0 || toX >= width || toY >= height)
                        continue;
                    ref var target = ref grown[toY * width + toX];
                    target = Math.Max(target, (byte)(shape * cover >> 8));
                }
            }
        }

        var shapeInColor = new SKBitmap(picture.Info);
        var to = (byte*)shapeInColor.GetPixels();
        for (var i = 0; i < grown.Length; i++)
        {
            to[i * 4] = (byte)(color.Red * grown[i] / 255);
            to[i * 4 + 1] = (byte)(color.Green * grown[i] / 255);
            to[i * 4 + 2] = (byte)(color.Blue * grown[i] / 255);
            to[i * 4 + 3] = grown[i];
        }

        return shapeInColor;
    }

    // Soft shadows that a drawing casts past its edge are no part of its shape.
    private static byte Harden(byte alpha) => (byte)Math.Clamp((alpha - 80) * 255 / 150, 0, 255);
}
