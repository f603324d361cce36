/*
 * Composes a picture from drawings and describes it for the index. Paint draws the layers in
 * order, grows contour and rim around the result, may turn it into a white shape, and cuts away
 * the empty border; the index words come last because they need the sizes before and after the
 * cut. Draw prepares a layer's colours and chooses between a contour of its own, scattering and
 * plain placing. One bitmap is current at a time: Become disposes the one before, and the last
 * goes to the caller through Open.
 */
using System.Globalization;
using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>A finished picture, with the words that follow its rectangle in the index.</summary>
/// <param name="Open">Brings its pixels, for as long as somebody works on them: all at once would fill a small machine.</param>
public sealed record Painted(string Name, string Page, SKSizeI Size, string IndexWords, Func<SKBitmap> Open)
{
    /// <summary>Equal for pictures that were made in the same way from the same drawings.</summary>
    public string Key { get; init; } = "";
}

/// <summary>
/// Makes one picture from its recipe. Layers with "box" lie in a square of 32 units that becomes that many pixels;
/// without it the first drawing's own size is the canvas, times "scale".
/// </summary>
public sealed class Painter(Drawings drawings)
{
    private const float BoxUnits = 32;

    public Painted Paint(Recipe recipe)
    {
        var options = recipe.Options;
        var pictures = recipe.Layers.Select(drawings.Load).ToList();
        var canvasSize = options.Has("box") ? new SKSize(BoxUnits, BoxUnits) : pictures[0].CullRect.Size;
        var scale = options.Has("box") ? options.Number("box", 0) / BoxUnits : options.Number("scale", 1);
        var contour = options.Number("contour", 0);
        var rim = options.Number("rim", 0);
        // Room on each side for what grows outwards: contour=3 with rim=1.5 needs 4.5, so 5
        // pixels, and box=64 then makes a bitmap 64 + 2 * 5 = 74 wide.
        var margin = (int)MathF.Ceiling(Math.Max(contour + rim, options.Number("margin", 0)));

        var bitmap = new SKBitmap(new SKImageInfo(
            (int)MathF.Ceiling(canvasSize.Width * scale) + 2 * margin,
            (int)MathF.Ceiling(canvasSize.Height * scale) + 2 * margin,
            SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            // Set before the canvas is moved and scaled, so the radius counts in pixels and the
            // corners are those of the whole bitmap, margin included.
            if (options.Has("round"))
                canvas.ClipRoundRect(new SKRoundRect(bitmap.Info.Rect, options.Number("round", 0)), antialias: true);
            canvas.Translate(margin, margin);
            canvas.Scale(scale);
            for (var i = 0; i < pictures.Count; i++)
                Draw(canvas, pictures[i], recipe.Layers[i].Options, canvasSize, bitmap.Info, hasOutline: contour > 0);
        }

        if (contour > 0)
            Become(WithContour(bitmap, contour, onlyInk: options.Has("ink")));
        // Grown from the picture with its contour, so the rim lies outside that. The new bitmap is
        // finished before Become disposes the old one it was drawn from.
        if (rim > 0)
            Become(Over(Contour.Grow(bitmap, rim, Contour.Light), bitmap, SKBlendMode.SrcOver));
        if (options.Has("shape"))
            Become(ShapeOf(bitmap)); // its contour has closed the seams between its parts

        var full = new SKRectI(0, 0, bitmap.Width, bitmap.Height);
        var isWhole = options.Has("slice") || options.Has("overhang") || recipe.Page == Recipe.Alone;
        var kept = isWhole ? full : VisiblePart(bitmap);
        if (kept != full)
            Become(Cut(bitmap, kept));

        var words = IndexWords(options, full.Size, kept);
        // With box=64 and a margin of 5, pivot=0.5,1 becomes (5 + 32) / 74 = 0.5 and (5 + 64) / 74
        // = 0.9324, as fractions of the uncut picture.
        if (options.Numbers("pivot") is [var x, var y])
        {
            // Given for the box, without the margin around it.
            x = (margin + x * canvasSize.Width * scale) / full.Width;
            y = (margin + y * canvasSize.Height * scale) / full.Height;
            words = string.Create(CultureInfo.InvariantCulture, $" pivot={x:0.####},{y:0.####}{words}");
        }

        // Open hands over this one bitmap, so once the caller has disposed it, a second call
        // cannot bring the pixels again.
        return new Painted(recipe.Name, recipe.Page, kept.Size, words, () => bitmap);

        void Become(SKBitmap next)
        {
            bitmap.Dispose();
            bitmap = next;
        }
    }

    private static void Draw(SKCanvas canvas, SKPicture picture, Options options, SKSize canvasSize, SKImageInfo info, bool hasOutline)
    {
        using var paint = new SKPaint { ColorFilter = Tint.Of(options) };
        paint.Color = paint.Color.WithAlpha((byte)(255 * options.Number("alpha", 1)));
        if (options.Has("contour"))
        {
            // A contour of its own, where one thing stands before another. Where it stands before nothing, the one around the
            // whole picture is enough.
            using var alone = new SKBitmap(info);
            using var aloneCanvas = new SKCanvas(alone);
            // Same size and matrix as the main canvas, so the layer already lies in place and is
            // copied back with the matrix reset.
            aloneCanvas.SetMatrix(canvas.TotalMatrix);
            Place(aloneCanvas, picture, options, canvasSize, paint);
            canvas.Save();
            canvas.ResetMatrix();
            // If the whole picture gets an outline, this ink falls only on what is already
            // painted; if not, it must also draw the outer edge.
            using var inkPaint = new SKPaint { BlendMode = hasOutline ? SKBlendMode.SrcATop : SKBlendMode.SrcOver };
            using var ink = Contour.Grow(alone, options.Number("contour", 0));
            canvas.DrawBitmap(ink, 0, 0, SKSamplingOptions.Default, inkPaint);
            canvas.DrawBitmap(alone, 0, 0, SKSamplingOptions.Default);
            canvas.Restore();
        }
        else if (options.Has("scatter"))
        {
            Scatter.Draw(canvas, picture, options, canvasSize, paint);
        }
        else
        {
            Place(canvas, picture, options, canvasSize, paint);
        }
    }

    private static void Place(SKCanvas canvas, SKPicture picture, Options options, SKSize canvasSize, SKPaint paint)
    {
        var bounds = picture.CullRect;
        var at = options.Numbers("at") ?? [0, 0];
        var size = options.Numbers("size") ?? [canvasSize.Width];
        var width = size[0];
        // One number keeps the drawing's proportions: size=16 for a drawing of 40 by 20 gives a
        // height of 8.
        var height = size.Length > 1 ? size[1] : width * bounds.Height / bounds.Width;

        // Tint and alpha act when Restore merges this layer, so overlapping shapes in a half
        // transparent drawing do not show through one another.
        canvas.SaveLayer(paint);
        canvas.Translate(at[0], at[1]);
        // Canvas calls reach the drawing last to first: it is sized, mirrored, and only then
        // turned, so a flip does not reverse the turn. A grip, in fractions of the size, is the
        // point that lands on "at" and stays fixed in the turn; without one, "at" places the upper
        // left corner and the turn goes about the middle.
        if (options.Numbers("grip") is [var gripX, var gripY])
        {
            canvas.RotateDegrees(options.Number("turn", 0));
            canvas.Translate(-gripX * width, -gripY * height);
        }
        else
        {
            canvas.RotateDegrees(options.Number("turn", 0), width / 2, height / 2);
        }

        if (options.Has("flip"))
            canvas.Scale(-1, 1, width / 2, 0);
        canvas.Scale(width / bounds.Width, height / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPicture(picture);
        canvas.Restore();
    }

    /// <summary>
    /// Every colour becomes white while alpha stays, so soft edges remain soft.
    /// </summary>
    private static SKBitmap ShapeOf(SKBitmap picture)
    {
        var shape = new SKBitmap(picture.Info);
        using var canvas = new SKCanvas(shape);
        using var white = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn) };
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default, white);
        return shape;
    }

    private static SKBitmap WithContour(SKBitmap picture, float radius, bool onlyInk)
    {
        var ink = Contour.Grow(picture, radius);
        if (onlyInk)
            return ink;

        return Over(ink, picture, SKBlendMode.SrcATop); // inside the ink
    }

    private static SKBitmap Over(SKBitmap below, SKBitmap picture, SKBlendMode mode)
    {
        using var canvas = new SKCanvas(below);
        using var paint = new SKPaint { BlendMode = mode };
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default, paint);
        return below;
    }

    /// <summary>
    /// Finds the smallest rectangle around pixels whose alpha, the fourth byte, is at least 4.
    /// Right and bottom lie one past the last such pixel: a lone one at 5,7 gives 5,7,6,8. With
    /// none, right stays 0 and the whole picture is kept.
    /// </summary>
    private static unsafe SKRectI VisiblePart(SKBitmap bitmap)
    {
        int left = bitmap.Width, top = bitmap.Height, right = 0, bottom = 0;
        var pixels = (byte*)bitmap.GetPixels();
        for (var y = 0; y < bitmap.Height; y++)
        {
            for (var x = 0; x < bitmap.Width; x++)
            {
                if (pixels[(y * bitmap.Width + x) * 4 + 3] < 4)
                    continue;
                (left, top) = (Math.Min(left, x), Math.Min(top, y));
                (right, bottom) = (Math.Max(right, x + 1), Math.Max(bottom, y + 1));
            }
        }

        return right > left ? new SKRectI(left, top, right, bottom) : new SKRectI(0, 0, bitmap.Width, bitmap.Height);
    }

    private static SKBitmap Cut(SKBitmap bitmap, SKRectI part)
    {
        var cut = new SKBitmap(bitmap.Info.WithSize(part.Width, part.Height));
        using var canvas = new SKCanvas(cut);
        canvas.DrawBitmap(bitmap, -part.Left, -part.Top, SKSamplingOptions.Default);
        return cut;
    }

    private static string IndexWords(Options options, SKSizeI full, SKRectI kept)
    {
        var words = "";
        foreach (var key in (string[])["slice", "units"])
            if (options.Text(key) is { } value)
                words += $" {key}={value}";
        if (options.Has("shines"))
            words += " shines";
        // For a full size of 64 by 48, overhang=4,2,4,6 gives trim=-4,-2,56,40. Subtracting from 0
        // keeps a zero from being written as -0. A cut picture instead tells where its corner lay
        // in the full size.
        if (options.Numbers("overhang") is [var left, var top, var right, var bottom])
            words += $" trim={0 - left},{0 - top},{full.Width - left - right},{full.Height - top - bottom}";
        else if (kept.Size != full)
            words += $" trim={kept.Left},{kept.Top},{full.Width},{full.Height}";
        return words;
    }
}
