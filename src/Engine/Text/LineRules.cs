namespace Gloamfield.Engine.Text;

/// <summary>
/// Where a line may end: after spaces, after hyphens, after U+200B (which Thai texts carry between words, and Japanese ones within long
/// names), and between Chinese or Japanese characters unless punctuation would be torn off, a number from what it counts, or a Japanese
/// word. Korean breaks at its spaces.
/// </summary>
internal static class LineRules
{
    private const char WordEnd = '\u200B';
    private const char Joiner = '\u2060'; // no line ends before or after it
    private const string NeverFirst = "!%),.:;?]}~¢°’”‰′″℃、。〃々〉》」』】〕〗〙〛〜゛゜ゝゞ・ーヽヾ！％），．：；？］｝～｡｣､･…‥—–"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ";
    private const string NeverLast = "$([{£¥‘“〈《「『【〔〖〘〚＄（［｛￡￥｢#＃第おご";

    /// <summary>Whether a line may begin with this character.</summary>
    public static bool MayBegin(ReadOnlySpan<char> text, int index, bool isJapanese = false)
    {
        if (index == 0)
            return false;
        var first = text[index];
        var before = text[index - 1];
        if (char.IsLowSurrogate(before) && index > 1)
            before = text[index - 2];
        if (first is ' ' or WordEnd or Joiner || before == Joiner || char.IsLowSurrogate(first))
            return false;
        if (before is ' ' or WordEnd)
            return true;
        if (before == '-')
            return index > 1 && char.IsLetter(text[index - 2]) && char.IsLetter(first);
        return (IsWordless(before) || IsWordless(first)) && !NeverFirst.Contains(first) && !NeverLast.Contains(before)
            && !(char.IsAsciiDigit(before) && char.IsLetter(first)) && !IsEnding(before, first)
            && !(isJapanese && IsHan(before) && IsHan(first)); // neighbouring kanji are mostly one word, Chinese never says where one ends
    }

    /// <summary>The same text, to stand in one line.</summary>
    public static string KeepTogether(string text)
    {
        var plain = text.Replace(" ", $" {Joiner}").Replace(WordEnd.ToString(), "");
        return string.Concat(plain.Select((character, index) => MayBegin(plain, index) ? $"{Joiner}{character}" : $"{character}"));
    }

    /// <summary>Hiragana ends Japanese words, and katakana spells foreign ones: both stay with the letter before them.</summary>
    private static bool IsEnding(char before, char first) =>
        (IsHiragana(first) && char.IsLetter(before)) || (IsKatakana(first) && IsKatakana(before));

    private static bool IsHan(char character) => character is >= '\u4E00' and <= '\u9FFF' or '々';

    private static bool IsHiragana(char character) => character is >= '\u3041' and <= '\u3096';

    private static bool IsKatakana(char character) => character is >= '\u30A1' and <= '\u30FC' and not '\u30FB';

    /// <summary>Characters of scripts that don't set words apart: Han and kana with their punctuation.</summary>
    private static bool IsWordless(char character) =>
        character is >= '\u2E80' and < '\u3130' or >= '\u3190' and < '\uA4D0' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFA0'
        || character is >= '\uD840' and < '\uD880'; // the rare Han beyond U+20000, by their first half
}
