using System.Text;

namespace Gloamfield.Reserve.Words;

/// <summary>Keeps unwanted words out of what players write. Without a list every text is clean.</summary>
public static class BadWordChecker
{
    private static readonly HashTrie Words = new();

    public static void SetBadWords(List<string> badWords) => Words.Build(badWords);

    public static bool ContainBadWord(string text) => Words.Contains(text);

    /// <summary>The first unwanted word, or none.</summary>
    public static string? CheckBadWord(string text) => Words.FindFirst(text).Keyword;

    public static string replaceBadWordToStar(string text) => Words.Replace(text, '*');

    public static int GetByteLenth(string text) => Encoding.UTF8.GetByteCount(text);

    /// <summary>As much of the text as fits into so many bytes; no character is cut in half.</summary>
    public static string CheckWordLenth(string text, int length)
    {
        var (fits, bytes) = (0, 0);
        foreach (var rune in text.EnumerateRunes())
        {
            bytes += rune.Utf8SequenceLength;
            if (bytes > length)
                break;
            fits += rune.Utf16SequenceLength;
        }

        return text[..fits];
    }
}
