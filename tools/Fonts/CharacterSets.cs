using System.Text;

namespace Gloamfield.Fonts;

/// <summary>What players may type in languages with thousands of characters: the standard sets of their countries.</summary>
public static class CharacterSets
{
    private static readonly int[] Trail = [.. Range(0x40, 0x7E), .. Range(0xA1, 0xFE)];

    static CharacterSets() => Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);

    /// <summary>The 6,763 characters of GB 2312, the 5,401 common ones of Big5, and the signs of both.</summary>
    public static string Chinese =>
        Decode(936, Range(0xA1, 0xA9), Range(0xA1, 0xFE))
        + Decode(936, Range(0xB0, 0xF7), Range(0xA1, 0xFE))
        + Decode(950, Range(0xA1, 0xC6), Trail);

    /// <summary>
    /// Kana and the kanji of JIS X 0208 with the additions that machines have always had: all common ones and those for names.
    /// </summary>
    public static string Japanese =>
        Decode(932, [.. Range(0x81, 0x9F), .. Range(0xE0, 0xFC)], Range(0x40, 0xFC)) + Block(0x3041, 0x30FF);

    /// <summary>The 2,350 syllables of KS X 1001, which nearly all Korean text is written with, and its signs.</summary>
    public static string Korean =>
        Decode(51949, Range(0xA1, 0xA4), Range(0xA1, 0xFE)) + Decode(51949, Range(0xB0, 0xC8), Range(0xA1, 0xFE));

    /// <summary>All other syllables that can be written: some names have them.</summary>
    public static string RareHangul => new([.. Block(0xAC00, 0xD7A3).Except(Korean)]);

    /// <summary>Greek and Cyrillic: other players' names may have them.</summary>
    public static string NeighbouringScripts => Block(0x370, 0x45F);

    private static string Block(int first, int last) => new([.. Range(first, last).Select(code => (char)code)]);

    private static IEnumerable<int> Range(int first, int last) => Enumerable.Range(first, last - first + 1);

    private static string Decode(int codePage, IEnumerable<int> leads, IEnumerable<int> trails)
    {
        var encoding = Encoding.GetEncoding(codePage, EncoderFallback.ReplacementFallback, new DecoderReplacementFallback(""));
        return string.Concat(leads.SelectMany(lead => trails.Select(trail => encoding.GetString([(byte)lead, (byte)trail]))));
    }
}
