using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using ICU4N.Text;

namespace Gloamfield.Fonts;

/// <summary>
/// Thai has no spaces between words, and finding them takes a dictionary. So that the game needs none, its texts carry an invisible
/// sign wherever a line may end.
/// </summary>
public static class ThaiWords
{
    private const char WordEnd = '\u200B';

    /// <summary>Words that the dictionary lacks or cuts in two, most of them borrowed.</summary>
    private static readonly string[] KnownWords =
    [
        "ดาเมจ", "คริติคอล", "คูลดาวน์", "พาสซีฟ", "ดรอป", "อัปเกรด", "ไอเทม", "บูมเมอแรง", "จอยสติ๊ก", "อีลิต", "บรอกโคลี",
        "บีตรูต", "แมมมอธ", "มอธ", "ก็อบลิน", "เอเลียน", "รีเซ็ต", "แครอต", "โดรน", "โมอาย", "แจ็กพอต", "แจ็กเก็ต",
        "เช็กอิน", "เซอร์ไพรส์", "เลกเชอร์", "สเกตช์", "สเกต", "โรลเลอร์", "ดีลักซ์", "การันตี", "วิบวับ", "กลับ", "ตามหา",
        "อาหาร", "คำเชิญ", "ซูเปอร์", "โกลเดน", "โยโย่", "โทรโข่ง", "ดีล", "แก้วจ๋า", "จ๋อมแจ๋ม", "จิ๊บจ๊อย", "โคลเวอร์", "โฮมรัน",
        "จากนั้น", "มือเปล่า",
    ];

    private static readonly Regex Known =
        new(string.Join('|', KnownWords.OrderByDescending(static word => word.Length).Select(Regex.Escape)));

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
        var marked = new StringBuilder(plain.Length * 5 / 4);
        var start = 0;
        foreach (var end in Ends(plain))
        {
            marked.Append(plain, start, end - start);
            if (end < plain.Length && IsThai(plain[end - 1]) && IsThai(plain[end]) && !Leans(plain[end]))
                marked.Append(WordEnd);
            start = end;
        }

        return marked.ToString();
    }

    /// <summary>Where pieces end: a known word is one, and what lies between two is cut by the dictionary.</summary>
    private static IEnumerable<int> Ends(string text)
    {
        var start = 0;
        foreach (Match known in Known.Matches(text))
        {
            foreach (var end in EndsByDictionary(text, start, known.Index))
                yield return end;
            yield return start = known.Index + known.Length;
        }

        foreach (var end in EndsByDictionary(text, start, text.Length))
            yield return end;
    }

    private static IEnumerable<int> EndsByDictionary(string text, int from, int to)
    {
        var words = BreakIterator.GetLineInstance(new ICU4N.Globalization.UCultureInfo("th"));
        words.SetText(text[from..to]);
        while (words.Next() is var end && end != BreakIterator.Done)
            yield return from + end;
    }

    private static bool IsThai(char character) => character is >= '\u0E00' and < '\u0E80';

    /// <summary>It belongs to what stands before it: a vowel, a tone, or the sign that repeats a word.</summary>
    private static bool Leans(char character) => character is 'ะ' or 'า' or 'ำ' or 'ๅ' or 'ๆ' or 'ฯ'
        || char.GetUnicodeCategory(character) == UnicodeCategory.NonSpacingMark;
}
