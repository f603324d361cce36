using SkiaSharp;

namespace Gloamfield.Engine.Tests.Graphics;

/// <summary>A small page of pictures, drawn here so that every pixel is known.</summary>
internal static class TestPage
{
    public const string Index =
        """
        block ../block.png 0 0 8 8 units=8
        arrow ../block.png 8 0 8 8 units=8 pivot=0,0
        lamp ../block.png 0 0 8 8 units=8 shines
        frame ../block.png 16 0 9 9 units=9 slice=3,3,3,3
        """;

    /// <summary>
    /// "block" and "lamp" are red and one unit large; "arrow" has a blue left half and a green right one; "frame" is yellow
    /// with a black middle.
    /// </summary>
    public static void Save(string folder)
    {
        using var bitmap = new SKBitmap(32, 16);
        using var canvas = new SKCanvas(bitmap);
        Fill(0, 0, 8, 8, SKColors.Red);
        Fill(8, 0, 4, 8, SKColors.Blue);
        Fill(12, 0, 4, 8, SKColors.Lime);
        Fill(16, 0, 9, 9, SKColors.Yellow);
        Fill(19, 3, 3, 3, SKColors.Black);
        using var file = File.Create(Path.Combine(folder, "block.png"));
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);

        void Fill(int x, int y, int width, int height, SKColor color)
        {
            using var paint = new SKPaint { Color = color };
            canvas.DrawRect(x, y, width, height, paint);
        }
    }
}
