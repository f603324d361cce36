/*
 * Draws an opaque square on a faint background and checks which pixels Contour.Grow turns to ink.
 */
using SkiaSharp;

namespace Gloamfield.Pictures.Tests;

public class ContourTests
{
    [Fact]
    public void Ink_grows_round_from_the_shape_and_not_from_its_soft_shadow()
    {
        using var picture = new SKBitmap(new SKImageInfo(40, 40, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.DrawRect(0, 0, 40, 40, new SKPaint { Color = SKColors.Black.WithAlpha(40) });
            canvas.DrawRect(15, 15, 10, 10, new SKPaint { Color = SKColors.Red });
        }

        using var ink = Contour.Grow(picture, 5);

        // The square begins at 15, so 11 is 4 away and inside the pen of 5, while 8 is 7 away. The
        // corner at (11, 11) is 4 off both ways, about 5.7, and stays clear.
        Assert.Equal(Contour.Ink, ink.GetPixel(11, 20));
        Assert.Equal(Contour.Ink, ink.GetPixel(20, 20));
        Assert.Equal(0, ink.GetPixel(8, 20).Alpha);
        Assert.Equal(0, ink.GetPixel(11, 11).Alpha); // a round pen leaves the corners out
    }
}
