/*
 * Draws placed glyphs as pictures from an atlas that is made at first use. Draw goes over the
 * glyphs once for rims, if the style has any, and once for letters. Both passes describe a picture
 * as a GlyphLook, let TextPlace adjust it and give the matrix, and then look it up in the atlas.
 */
using System.Numerics;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Text;

/// <summary>
/// Draws texts that have found their places: first all outlines, then the letters, so that no outline covers a neighbour.
/// </summary>
internal sealed class TextPainter(Clock clock) : IDisposable
{
    private GlyphAtlas? _atlas;

    private GlyphAtlas Atlas => _atlas ??= new GlyphAtlas();

    public void Draw(ReadOnlySpan<TextGlyph> glyphs, in TextStyle style, Color tint, Batch batch, in TextPlace place)
    {
        if (style.Outline > 0 || style.Shadow > 0)
        {
            foreach (ref readonly var glyph in glyphs)
            {
                if (glyph.IsDrawn)
                    DrawRim(glyph, style, tint, batch, place);
            }
        }

        foreach (ref readonly var glyph in glyphs)
        {
            if (glyph.IsDrawn)
                DrawLetter(glyph, style, tint, batch, place);
        }
    }

    public void Dispose() => _atlas?.Dispose();

    private void DrawRim(in TextGlyph glyph, in TextStyle style, Color tint, Batch batch, in TextPlace place)
    {
        var size = glyph.Size * place.Scale;
        var outline = size < glyph.Face.Entry.SmallSize ? Math.Min(style.Outline, glyph.Face.Entry.SmallOutline) : style.Outline;
        // Rim and Drop count quarter pixels: an outline of 0.05 at 20 pixels is 1 pixel, so 4.
        var look = LookOf(glyph, size) with { Rim = Quarters(outline * size), Drop = Quarters(style.Shadow * size) };
        // Must come before Find: for a steady text PixelsOf may write a Phase into the look, and
        // the picture has to match it.
        var toPixels = place.PixelsOf(glyph, ref look);
        var image = Atlas.Find(look, clock.StepCount, batch);
        // Only a glyph's own paint fades the rim, by the alpha of its lower left corner; a colour
        // from tags doesn't.
        var color = glyph.Paint is { } paint ? style.OutlineColor.Faded(paint.LowerLeft.A / 255f) : style.OutlineColor;
        if (image.Width > 0)
            batch.DrawInPixels(Atlas.Texture, toPixels, image.Pixels, image.Source, color * tint);
    }

    private void DrawLetter(in TextGlyph glyph, in TextStyle style, Color tint, Batch batch, in TextPlace place)
    {
        var look = LookOf(glyph, glyph.Size * place.Scale);
        var toPixels = place.PixelsOf(glyph, ref look);
        var image = Atlas.Find(look, clock.StepCount, batch);
        if (image.Width == 0)
            return;
        var paint = PaintOf(glyph, style);
        if (!paint.IsEven)
        {
            // The colours span this box, in picture pixels from the beginning of the baseline; the
            // paint is then taken for the part that picture and box share.
            var box = new Area(Vector2.Zero, new Vector2(MathF.Max(1, glyph.Width), glyph.Face.CapHeight * glyph.Size) * place.Scale);
            paint = paint.Within(box, image.Pixels.Intersect(box));
        }

        batch.DrawInPixels(Atlas.Texture, toPixels, image.Pixels, image.Source, tint == Color.White ? paint : paint * tint);
    }

    /// <summary>The colours of a letter: from its effect, its tags or its style.</summary>
    public static Paint PaintOf(in TextGlyph glyph, in TextStyle style) =>
        glyph.Paint ?? glyph.Format.Color ?? (style.LowerColor is { } lower ? Paint.Vertical(style.Color, lower) : style.Color);

    /// <summary>
    /// The size counts half pixels, so 12.3 pixels become 25; when the text isn't steady, PixelsOf
    /// makes up for the rounding by stretching.
    /// </summary>
    private static GlyphLook LookOf(in TextGlyph glyph, float size) =>
        new(glyph.Face, glyph.Id, Math.Clamp((int)MathF.Round(size * 2), 1, GlyphLook.LargestSize), 0, glyph.Format.IsBold, 0, 0);

    private static int Quarters(float pixels) => Math.Clamp((int)MathF.Round(pixels * 4), 0, GlyphLook.LargestSize);
}
