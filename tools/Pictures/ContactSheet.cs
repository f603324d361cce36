/*
 * Draws overview sheets as PNG files, two for each group of pictures, one on either ground.
 * WriteAll groups the pictures by the part of their name before the first slash and sorts them,
 * and Write lays them out in a grid with a label below each. Pictures are opened one at a time, so
 * only the sheet itself stays in memory throughout.
 */
using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>All pictures of a group side by side, on the arena's green and on a panel's cream, for the eye.</summary>
public static class ContactSheet
{
    private const int Columns = 8;
    private const int Gap = 12;
    private const int LabelHeight = 22;
    private const int LargestCell = 240;

    private static readonly (string Name, SKColor Colour)[] Grounds = [("green", new(0xA6, 0xC6, 0x67)), ("cream", new(0xFF, 0xF9, 0xEC))];

    public static void WriteAll(IEnumerable<Painted> pictures, string folder)
    {
        Directory.CreateDirectory(folder);
        // A name without a slash makes a group of its own.
        foreach (var group in pictures.GroupBy(picture => picture.Name.Split('/')[0]))
        {
            var sorted = group.OrderBy(picture => picture.Name, StringComparer.Ordinal).ToList();
            foreach (var (ground, colour) in Grounds)
                Write(sorted, colour, Path.Combine(folder, $"{group.Key}-{ground}.png"));
        }
    }

    private static void Write(List<Painted> pictures, SKColor ground, string file)
    {
        // The largest side in the group sets the cell, kept between 100 and 240, so that labels
        // have some width and sheets stay small.
        var cell = Math.Min(LargestCell, pictures.Max(picture => Math.Max(picture.Size.Width, picture.Size.Height)));
        cell = Math.Max(cell, 100);
        // Ten pictures give 8 columns and 2 rows; three give 3 columns and 1 row.
        var (columns, rows) = (Math.Min(Columns, pictures.Count), (pictures.Count + Columns - 1) / Columns);
        using var sheet = new SKBitmap(columns * (cell + Gap) + Gap, rows * (cell + Gap + LabelHeight) + Gap);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 13);
        using var paint = new SKPaint { Color = Contour.Ink, IsAntialias = true };
        canvas.Clear(ground);

        for (var i = 0; i < pictures.Count; i++)
        {
            using var bitmap = pictures[i].Open();
            var x = Gap + i % Columns * (cell + Gap);
            var y = Gap + i / Columns * (cell + Gap + LabelHeight);
            // Pictures are shrunk to fit but never enlarged: 480 x 240 in a cell of 240 is halved
            // to 240 x 120 and centred with 60 above and below.
            var scale = Math.Min(1, Math.Min((float)cell / bitmap.Width, (float)cell / bitmap.Height));
            var place = SKRect.Create(
                x + (cell - bitmap.Width * scale) / 2, y + (cell - bitmap.Height * scale) / 2, bitmap.Width * scale, bitmap.Height * scale);
            using var image = SKImage.FromBitmap(bitmap);
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(pictures[i].Name.Split('/', 2)[^1], x, y + cell + 15, SKTextAlign.Left, font, paint);
        }

        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.AsSpan());
    }
}
