using System.Runtime.InteropServices;

namespace Gloamfield.Engine.Text;

/// <summary>Which glyphs stand in a line.</summary>
/// <param name="Width">Without the spaces and gaps at its end.</param>
/// <param name="LargestSize">The size of its largest letters.</param>
internal readonly record struct FilledLine(int First, int End, float Width, float Height, float LargestSize);

/// <summary>Breaks a row of glyphs into lines of a given width.</summary>
internal sealed class LineFiller
{
    private const float LeastSpace = 0.19f; // between the outlines of two words: they reach into it from both sides
    private const float LoneShare = 0.4f; // of the line above: a last word that is shorter looks lost

    private readonly List<FilledLine> _lines = [];

    public ReadOnlySpan<FilledLine> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>The widest line.</summary>
    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>Whether a word was wider than the room.</summary>
    public bool HasTornWord { get; private set; }

    public void Fill(ReadOnlySpan<TextGlyph> glyphs, in TextStyle style, float size, float room)
    {
        _lines.Clear();
        Width = Height = 0;
        HasTornWord = false;
        var first = 0;
        var mayEnd = 0;
        var pen = 0f;
        for (var i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if (glyph.Sign == TextSign.NewLine)
            {
                End(glyphs, style, size, first, i + 1);
                (first, mayEnd, pen) = (i + 1, i + 1, 0);
                continue;
            }

            if (glyph.MayBegin)
                mayEnd = i;
            var width = WidthOf(glyph, style, size);
            if (glyph.Sign == TextSign.Ink && pen + width > room * 1.0001f && i > first && (mayEnd > first || glyph.BeginsCluster))
            {
                HasTornWord |= mayEnd == first;
                var end = mayEnd > first ? AvoidLoneWord(glyphs, style, size, first, mayEnd) : i;
                End(glyphs, style, size, first, end);
                (first, mayEnd, pen) = (end, end, 0);
                i = end - 1; // what had begun after the break goes through again, in the new line
                continue;
            }

            pen += width;
        }

        End(glyphs, style, size, first, glyphs.Length);
    }

    /// <summary>The way to the next glyph.</summary>
    public static float WidthOf(in TextGlyph glyph, in TextStyle style, float size) =>
        glyph.Advance * SizeOf(glyph, style, size) + GapBehind(glyph, style, size);

    /// <summary>The glyph's own size in a text that was set in <paramref name="size"/>.</summary>
    public static float SizeOf(in TextGlyph glyph, in TextStyle style, float size) =>
        glyph.Format.Size > 0 ? glyph.Format.Size * size / style.Size : size;

    private static float GapBehind(in TextGlyph glyph, in TextStyle style, float size)
    {
        if (glyph.Advance == 0)
            return 0;
        var gap = style.Spacing * size / style.Size;
        return glyph.Sign == TextSign.Space
            ? gap + MathF.Max(0, LeastSpace + style.Outline - glyph.Advance) * SizeOf(glyph, style, size)
            : gap;
    }

    /// <summary>Where a line ends that would leave one short word of its paragraph: a word sooner, if it stays the longer line.</summary>
    private static int AvoidLoneWord(ReadOnlySpan<TextGlyph> glyphs, in TextStyle style, float size, int first, int end)
    {
        var last = end + 1;
        for (; last < glyphs.Length && glyphs[last].Sign != TextSign.NewLine; last++)
        {
            if (glyphs[last].MayBegin)
                return end;
        }

        var sooner = end - 1;
        while (sooner > first && !glyphs[sooner].MayBegin)
            sooner--;
        var kept = WidthOf(glyphs[first..sooner], style, size);
        var moved = WidthOf(glyphs[sooner..end], style, size);
        var lone = WidthOf(glyphs[end..last], style, size);
        return lone < LoneShare * (kept + moved) && moved + lone < kept ? sooner : end;
    }

    private static float WidthOf(ReadOnlySpan<TextGlyph> glyphs, in TextStyle style, float size)
    {
        var width = 0f;
        foreach (ref readonly var glyph in glyphs)
            width += WidthOf(glyph, style, size);
        return width;
    }

    private void End(ReadOnlySpan<TextGlyph> glyphs, in TextStyle style, float size, int first, int end)
    {
        var (pen, width) = (0f, 0f);
        var (largest, height) = (0f, 0f);
        foreach (ref readonly var glyph in glyphs[first..end])
        {
            pen += WidthOf(glyph, style, size);
            if (glyph.Sign != TextSign.Ink)
                continue;
            width = pen - GapBehind(glyph, style, size);
            var own = SizeOf(glyph, style, size);
            largest = Math.Max(largest, own);
            height = Math.Max(height, own * Math.Max(style.LineHeight, glyph.Face.Entry.LineHeight));
        }

        if (largest == 0)
            (largest, height) = (size, size * style.LineHeight);
        _lines.Add(new FilledLine(first, end, width, height, largest));
        Width = Math.Max(Width, width);
        Height += height;
    }
}
