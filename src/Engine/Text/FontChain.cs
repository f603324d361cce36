using System.Globalization;

namespace Gloamfield.Engine.Text;

/// <summary>The fonts for one role in one language, the best first: each character is drawn by the first that has it.</summary>
internal sealed class FontChain
{
    private readonly FontFace?[] _latin = new FontFace?[128];
    private readonly Dictionary<int, FontFace> _others = [];
    private readonly Func<FontFace>[] _faces;
    private readonly Func<FontFace>? _native;

    /// <param name="faces">Opened only when a character asks for them.</param>
    /// <param name="native">The font made for this language, if it has its own.</param>
    /// <param name="figures">The font that numbers are written in, whatever the language.</param>
    public FontChain(Func<FontFace>[] faces, Func<FontFace>? native, FontFace figures)
    {
        _faces = faces;
        _native = native;
        Figures = figures;
    }

    public FontFace Figures { get; }

    /// <summary>The font for a character. Spaces and full stops stay with the text before them.</summary>
    public FontFace For(int character, FontFace? before)
    {
        if (IsFigure(character))
            return Figures;
        if (before != null && (IsInvisible(character) || EndsText(character) && before.Has(character)))
            return before;
        if (character < _latin.Length)
            return _latin[character] ??= Find(character);
        if (!_others.TryGetValue(character, out var face))
            _others[character] = face = Find(character);
        return face;
    }

    public static bool IsMark(int character) =>
        character >= 0x300 && CharUnicodeInfo.GetUnicodeCategory(character) == UnicodeCategory.NonSpacingMark;

    private static bool IsFigure(int character) => character is >= '0' and <= '9' or '+' or '-' or '%' or '/' or '×' or '−';

    private static bool EndsText(int character) => character is ' ' or '.' or ',' or ':' or ';' or '!' or '?' or 0xA0;

    private static bool IsInvisible(int character) =>
        character is < ' ' or 0x200B or 0x200C or 0x200D or 0x2060 or 0xFE0F || IsMark(character);

    /// <summary>Dashes, quotation marks and dots: in Chinese and Japanese they are as wide as the other characters.</summary>
    private static bool IsSharedPunctuation(int character) => character is 0xB7 or >= 0x2010 and <= 0x2026;

    private FontFace Find(int character)
    {
        if (_native != null && IsSharedPunctuation(character) && _native() is var native && native.Has(character))
            return native;
        foreach (var open in _faces)
        {
            if (open() is var face && face.Has(character))
                return face;
        }

        return Figures; // draws the box that stands for a missing character
    }
}
