/*
 * Rasterises one glyph outline at a time on a reused alpha-only sheet and returns the covered
 * rectangle as a GlyphImage. Draw measures the outline with its growth and shadow, has the sheet
 * cleared, shifts the canvas so that this rectangle starts at the sheet's corner, paints, and
 * copies the pixels out. Fonts, paint, sheet and canvas are shared by all calls and changed along
 * the way, so two calls must not overlap. Clearing has to come before the matrix is set, because
 * it may replace the canvas.
 */
using SkiaSharp;

namespace Gloamfield.Engine.Text;

/// <summary>Draws single glyphs: how much of each pixel they cover.</summary>
internal sealed class GlyphPen : IDisposable
{
    private const float BoldGrowth = 0.022f; // of the size, on each side
    private const float Seam = 0.75f; // pixels of the rim that lie under the letter's soft edge
    private const int Margin = 1; // an empty pixel on each side

    private readonly Dictionary<FontFace, SKFont> _fonts = [];
    private readonly SKPaint _paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    private SKBitmap _sheet = new(128, 128, SKColorType.Alpha8, SKAlphaType.Premul);
    private SKCanvas _canvas;

    public GlyphPen() => _canvas = new SKCanvas(_sheet);

    public GlyphImage Draw(in GlyphLook look)
    {
        var size = look.Size / 2f;
        using var path = Font(look.Face, size).GetGlyphPath(look.Glyph);
        // A glyph without an outline, such as a space, gets width 0, by which GlyphAtlas knows
        // that there is nothing to place.
        if (path is null || path.IsEmpty)
            return new GlyphImage();

        var weight = look.IsBold ? size * BoldGrowth : 0;
        var (rim, drop, phase) = (look.Rim / 4f, look.Drop / 4f, look.Phase / 4f);
        var bounds = path.Bounds;
        bounds.Inflate(rim + weight + Margin, rim + weight + Margin);
        // Y points down here. The shadow has no rim of its own, so it sticks out only by the
        // difference: a rim of 2 and a drop of 3 need one more pixel.
        bounds.Bottom += Math.Max(0, drop - rim);
        bounds.Offset(phase, 0);
        var place = SKRectI.Ceiling(bounds, outwards: true);
        Clear(place.Width, place.Height);
        // Left and Top are whole numbers, so the quarter-pixel phase survives the shift.
        _canvas.SetMatrix(SKMatrix.CreateTranslation(phase - place.Left, -place.Top));
        if (rim > 0 || drop > 0)
            DrawRim(path, weight, rim, drop);
        else
            Cover(path, weight, SKBlendMode.SrcOver);
        // Y is flipped to point up, and the area shrinks by the same inset as the atlas's source
        // area, or the picture would be stretched.
        return new GlyphImage
        {
            Pixels = new Area(place.Left, -place.Bottom, place.Right, -place.Top).Grown(-GlyphImage.Inset),
            Width = place.Width,
            Height = place.Height,
            Coverage = Copy(place.Width, place.Height),
        };
    }

    public void Dispose()
    {
        _canvas.Dispose();
        _sheet.Dispose();
        foreach (var font in _fonts.Values)
            font.Dispose();
    }

    /// <summary>
    /// Outline and shadow without what the letter itself will cover: it would shine through when a text fades.
    /// </summary>
    private void DrawRim(SKPath path, float weight, float rim, float drop)
    {
        Cover(path, weight + rim, SKBlendMode.SrcOver);
        _canvas.Translate(0, drop);
        Cover(path, weight, SKBlendMode.SrcOver);
        _canvas.Translate(0, -drop);
        // Erases the letter's shape from rim and shadow together; the stroke after it puts back a
        // band along the edge, so that no gap shows there.
        Cover(path, weight, SKBlendMode.DstOut);
        Cover(path, weight + Seam, SKBlendMode.SrcOver, SKPaintStyle.Stroke);
    }

    private void Cover(SKPath path, float growth, SKBlendMode mode, SKPaintStyle style = SKPaintStyle.StrokeAndFill)
    {
        _paint.BlendMode = mode;
        // A stroke of width 0 would still draw a hairline in Skia, so without growth the shape is
        // only filled.
        _paint.Style = growth > 0 ? style : SKPaintStyle.Fill;
        // The stroke is centred on the outline, so only half of its width lies outside.
        _paint.StrokeWidth = growth * 2;
        _canvas.DrawPath(path, _paint);
    }

    private byte[] Copy(int width, int height)
    {
        var coverage = new byte[width * height * 2];
        var pixels = _sheet.GetPixelSpan();
        for (var y = 0; y < height; y++)
        {
            // Rows of the sheet are RowBytes apart, whatever the glyph's width.
            for (var x = 0; x < width; x++)
                coverage.AsSpan((y * width + x) * 2, 2).Fill(pixels[y * _sheet.RowBytes + x]);
        }

        return coverage;
    }

    private SKFont Font(FontFace face, float size)
    {
        if (!_fonts.TryGetValue(face, out var font))
        {
            font = new SKFont(SKTypeface.FromData(face.Data)) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
            _fonts[face] = font;
        }

        // One font serves all sizes of a face, so the size is set at each request.
        font.Size = size;
        return font;
    }

    private void Clear(int width, int height)
    {
        if (width > _sheet.Width || height > _sheet.Height)
        {
            // Each side keeps its larger value, so the sheet never shrinks.
            var (wide, high) = (Math.Max(width, _sheet.Width), Math.Max(height, _sheet.Height));
            var larger = new SKBitmap(wide, high, SKColorType.Alpha8, SKAlphaType.Premul);
            _canvas.Dispose();
            _sheet.Dispose();
            _sheet = larger;
            _canvas = new SKCanvas(larger);
        }

        _canvas.Clear(SKColors.Transparent);
    }
}
