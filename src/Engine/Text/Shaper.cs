using System.Numerics;
using System.Runtime.InteropServices;
using HarfBuzzSharp;

namespace Gloamfield.Engine.Text;

/// <summary>
/// Turns characters into glyphs: accents stand on their letters, pairs of letters move together, Han takes its regional shape.
/// </summary>
internal sealed class Shaper
{
    private readonly HarfBuzzSharp.Buffer _buffer = new();
    private readonly Dictionary<string, Language> _languages = [];

    /// <summary>Adds the glyphs of a text in one language. The formats say where size, weight and slant change.</summary>
    public void Shape(List<char> text, List<FormatChange> formats, FontChain fonts, string language, List<TextGlyph> glyphs)
    {
        var characters = CollectionsMarshal.AsSpan(text);
        if (!_languages.TryGetValue(language, out var known))
            _languages[language] = known = new Language(language);

        FontFace? face = null;
        var change = 0;
        var start = 0;
        while (start < characters.Length)
        {
            while (change + 1 < formats.Count && formats[change + 1].Start <= start)
                change++;
            if (characters[start] == '\n')
            {
                var index = start + formats[change].Skipped;
                glyphs.Add(new TextGlyph { Index = index, Face = face ?? fonts.Figures, Sign = TextSign.NewLine });
                start++;
                continue;
            }

            var limit = EndOfFormat(characters, start, formats, change);
            face = FaceAt(characters, start, fonts, face, out var length);
            var end = start + length;
            while (end < limit && FaceAt(characters, end, fonts, face, out length) == face)
                end += length;
            ShapeRun(characters, start, Math.Min(end, limit), face, known, formats, change, glyphs);
            start = end;
        }
    }

    /// <summary>
    /// The end of the line or of what one run may hold: a change of colour alone doesn't part letters that belong together.
    /// </summary>
    private static int EndOfFormat(ReadOnlySpan<char> text, int start, List<FormatChange> formats, int change)
    {
        var end = text[start..].IndexOf('\n') is >= 0 and var line ? start + line : text.Length;
        for (var next = change + 1; next < formats.Count && formats[next].Start < end; next++)
        {
            if (!formats[next].Format.HasShapeOf(formats[change].Format))
                return formats[next].Start;
        }

        return end;
    }

    private static FontFace FaceAt(ReadOnlySpan<char> text, int index, FontChain fonts, FontFace? before, out int length)
    {
        var character = (int)text[index];
        length = 1;
        if (char.IsHighSurrogate(text[index]) && index + 1 < text.Length && char.IsLowSurrogate(text[index + 1]))
        {
            character = char.ConvertToUtf32(text[index], text[index + 1]);
            length = 2;
        }

        if (char.IsAsciiLetterUpper(text[index]) && index > 0 && char.IsAsciiDigit(text[index - 1]))
            return fonts.Figures; // as in 5K
        // A letter goes with the accent that follows it, and the space after a number with the text: in the font of numbers it is narrow.
        return index + length < text.Length && (FontChain.IsMark(text[index + length]) || character == ' ' && before == fonts.Figures)
            ? fonts.For(text[index + length], null)
            : fonts.For(character, before);
    }

    private void ShapeRun(
        ReadOnlySpan<char> text, int start, int end, FontFace face, Language language,
        List<FormatChange> formats, int change, List<TextGlyph> glyphs)
    {
        _buffer.ClearContents();
        _buffer.AddUtf16(text, start, end - start);
        _buffer.GuessSegmentProperties();
        _buffer.Direction = Direction.LeftToRight;
        _buffer.Language = language;
        face.Shape(_buffer);

        var isJapanese = language.Name == "ja";
        var infos = _buffer.GetGlyphInfoSpan();
        var places = _buffer.GetGlyphPositionSpan();
        var lastCluster = -1;
        for (var i = 0; i < infos.Length; i++)
        {
            var index = (int)infos[i].Cluster;
            while (change + 1 < formats.Count && formats[change + 1].Start <= index)
                change++;
            glyphs.Add(new TextGlyph
            {
                Index = index + formats[change].Skipped,
                Face = face,
                Id = (ushort)infos[i].Codepoint,
                Sign = text[index] is ' ' or '\u200B' or '\u2060' or '\u3000' or '\t' ? TextSign.Space : TextSign.Ink,
                MayBegin = index != lastCluster && LineRules.MayBegin(text, index, isJapanese),
                BeginsCluster = index != lastCluster,
                Format = formats[change].Format,
                Advance = face.Scale(places[i].XAdvance),
                Offset = new Vector2(face.Scale(places[i].XOffset), face.Scale(places[i].YOffset)),
            });
            lastCluster = index;
        }
    }
}
