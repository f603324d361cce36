using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>
/// Strews a drawing over a ground: scatter=count,smallest,largest,seed. What crosses an edge goes on at the opposite one,
/// so that the ground repeats without a seam.
/// </summary>
public static class Scatter
{
    public static void Draw(SKCanvas canvas, SKPicture picture, Options options, SKSize ground, SKPaint paint)
    {
        var numbers = options.Numbers("scatter")!;
        var (count, smallest, largest) = ((int)numbers[0], numbers[1], numbers[2]);
        var random = new Random((int)numbers[3]);
        canvas.SaveLayer(paint);

        // One in each cell of a grid, anywhere in it: random, yet without heaps and bald spots.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(count));
        var cells = Enumerable.Range(0, columns * columns).ToArray();
        random.Shuffle(cells);
        foreach (var cell in cells.Take(count).Order())
        {
            var x = (cell % columns + random.NextSingle()) * ground.Width / columns;
            var y = (cell / columns + random.NextSingle()) * ground.Height / columns;
            var scale = (smallest + (largest - smallest) * random.NextSingle()) / picture.CullRect.Width;
            var mirror = options.Has("flip") && random.Next(2) == 0 ? -1 : 1;
            for (var right = -1; right <= 1; right++)
            {
                for (var down = -1; down <= 1; down++)
                {
                    canvas.Save();
                    canvas.Translate(x + right * ground.Width, y + down * ground.Height);
                    canvas.Scale(scale * mirror, scale);
                    canvas.Translate(-picture.CullRect.MidX, -picture.CullRect.MidY);
                    canvas.DrawPicture(picture);
                    canvas.Restore();
                }
            }
        }

        canvas.Restore();
    }
}
