using System.Numerics;

namespace Gloamfield.Engine.Text;

/// <summary>Where a text is drawn.</summary>
/// <param name="ToPixels">From the text's units to pixels of the target.</param>
/// <param name="Scale">How many pixels to a unit the pictures of its letters have.</param>
/// <param name="IsSteady">Whether they are copied pixel by pixel, which is crisp, and not stretched to where they belong.</param>
internal readonly record struct TextPlace(Matrix3x2 ToPixels, float Scale, bool IsSteady)
{
    private const float EvenSize = 40; // pixels from which on letters may stand on whole pixels without looking uneven
    private const float Slant = 0.2f;

    /// <summary>From the pixels of a glyph's picture, around the beginning of its baseline, to those of the target.</summary>
    public Matrix3x2 PixelsOf(in TextGlyph glyph, ref GlyphLook look)
    {
        var start = Vector2.Transform(glyph.Position + glyph.Offset * glyph.Size, ToPixels);
        var slant = glyph.Format.IsItalic ? Slant : 0;
        if (IsSteady)
        {
            var left = MathF.Floor(start.X);
            if (look.Size < EvenSize * 2)
                look = look with { Phase = (int)((start.X - left) * 4) };
            else
                left = MathF.Round(start.X);
            return new Matrix3x2(1, 0, slant, -1, left, MathF.Round(start.Y));
        }

        var unit = glyph.Size * 2 / look.Size; // units to a pixel of the picture
        var (right, up) = (new Vector2(ToPixels.M11, ToPixels.M12) * unit, new Vector2(ToPixels.M21, ToPixels.M22) * unit);
        up += right * slant;
        return new Matrix3x2(right.X, right.Y, up.X, up.Y, start.X, start.Y);
    }
}
