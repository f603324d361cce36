namespace Gloamfield.Engine.Text;

/// <summary>One line of a text in its place, in the units of the text's box.</summary>
/// <param name="Start">The first character of the text in it, tags counted.</param>
/// <param name="Top">The upper edge of its share of the block.</param>
/// <param name="Baseline">Where its letters stand.</param>
public readonly record struct TextLine(int Start, float Left, float Width, float Top, float Height, float Baseline)
{
    internal int FirstGlyph { get; init; }

    internal int EndGlyph { get; init; }
}
