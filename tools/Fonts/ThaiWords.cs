using System.Text;
using ICU4N.Text;

namespace Gloamfield.Fonts;

/// <summary>
/// Thai has no spaces between words, and finding them takes a dictionary. So that the game needs none, its texts carry an invisible
/// sign wherever a line may end.
/// </summary>
public static class ThaiWords
{
    private const char WordEnd = '\u200B';

    /// <summary>Borrowed words that the dictionary lacks and would cut into syllables.</summary>
    private static readonly string[] LoanWords =
    [
        "ดาเมจ", "คริติคอล", "อัปเกรด", "ไอเทม", "บูมเมอแรง", "จอยสติ๊ก", "อีลิต", "บรอกโคลี",
        "แมมมอธ", "ก็อบลิน", "รีเซ็ต", "แครอต", "โดรน", "โมอาย", "แจ็กพอต",
    ];

    /// <summary>Marks all Thai text of a file anew and says how many marks it has.</summary>
    public static int MarkFile(string file)
    {
        var marked = Mark(File.ReadAllText(file));
        File.WriteAllText(file, marked);
        return marked.Count(character => character == WordEnd);
    }

    public static string Mark(string text)
    {
        var plain = text.Replace(WordEnd.ToString(), "");
        var words = BreakIterator.GetLineInstance(new ICU4N.Globalization.UCultureInfo("th"));
        words.SetText(plain);
        var marked = new StringBuilder(plain.Length * 5 / 4);
        var start = 0;
        for (var end = words.Next(); end != BreakIterator.Done; end = words.Next())
        {
            marked.Append(plain, start, end - start);
            if (end < plain.Length && IsThai(plain[end - 1]) && IsThai(plain[end]) && !IsInLoanWord(plain, end))
                marked.Append(WordEnd);
            start = end;
        }

        return marked.ToString();
    }

    private static bool IsInLoanWord(string text, int gap) => LoanWords.Any(word =>
        Enumerable.Range(1, Math.Min(gap, word.Length - 1)).Any(before => text.AsSpan(gap - before).StartsWith(word)));

    private static bool IsThai(char character) => character is >= '\u0E00' and < '\u0E80';
}
