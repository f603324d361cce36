/*
 * Checks that the game's real fonts and texts fit together, laying out text through a TextBench
 * for the language in question. The content tests read the localization folders below
 * Repository.Root, so they depend on the files there as well as on the code.
 */
using Gloamfield.Engine.Text;

namespace Gloamfield.Engine.Tests.Text;

public sealed class FontTests
{
    /// <summary>All that a language shows is there to be drawn; a missing character means that tools/Fonts has to cut anew.</summary>
    [Theory]
    [Trait("Category", "Content")]
    [InlineData("en", "English", "“Hit” them all – it's ×2… €5 ©")]
    [InlineData("es", "Spanish", "¡Otra vez! ¿Señor? ÁÉÍÓÚÜÑ")]
    [InlineData("pt", "PortuguesePortugal", "Coração às três, põe ÃÕÂÊÔÇ")]
    [InlineData("vi", "Vietnamese", "Ẳ ẵ ặ Ấ ẫ ệ Ố ỗ ợ Ứ ữ ự ỹ Đ đ ₫ e\u0302\u0301")]
    [InlineData("th", "Thai", "ที่ น้ำ ปู่ ญู ฏุ ฿ ๑๒๓ ฯลฯ")]
    [InlineData("zh-Hans", "ChineseSimplified", "骨直？不，“强化”——……《》·￥，。、！")]
    [InlineData("zh-Hant", "ChineseTraditional", "繁體「龍」『鳳』…！？鬱籲")]
    [InlineData("ja", "Japanese", "ぁゔヴヷー々〆ヶ髙﨑鬱薔薇凜「」・￥")]
    [InlineData("ko", "Korean", "가나다 똠방각하 뷁 힣 ㅋㅋㅠㅠ ‘’“”…")]
    public void Every_language_has_its_characters(string language, string name, string sample)
    {
        using var bench = new TextBench(language);
        var folder = Path.Combine(Repository.Root, "content", "Index", "Localization", name);
        var texts = Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)
            .SelectMany(File.ReadLines)
            .Where(line => !line.StartsWith('#'))
            .Append(sample);

        // A set, so that a character missing from many texts and several roles is listed once in
        // the failure.
        var missing = new HashSet<string>();
        foreach (var role in Enum.GetValues<FontRole>())
        {
            foreach (var text in texts)
            {
                foreach (var glyph in bench.Lay(text, new TextStyle { Role = role }).Glyphs)
                {
                    // Glyph 0 is what a font gives for a character it lacks. Index counts UTF-16
                    // units in the text, so the code point is read from there as a whole, even
                    // when it takes two units.
                    if (glyph is { IsDrawn: true, Id: 0 })
                        missing.Add(char.ConvertFromUtf32(char.ConvertToUtf32(text, glyph.Index)));
                }
            }
        }

        Assert.Empty(missing);
    }

    [Fact]
    [Trait("Category", "Content")]
    public void Thai_texts_say_where_they_may_break()
    {
        var texts = File.ReadAllText(Path.Combine(Repository.Root, "content/Index/Localization/Thai/Dictionaries/Default.txt"));

        // A zero-width space, U+200B, lies outside this range and ends a run, so 25 Thai
        // characters in a row mean that a break mark is missing.
        Assert.DoesNotMatch("[\u0E00-\u0E7F]{25}", texts); // if it does: dotnet run --project tools/Fonts -- thai FILE
    }

    [Fact]
    public void Numbers_look_the_same_in_every_language()
    {
        // Widths are compared exactly: the set keeps a single entry just when the digits and signs
        // measure the same in the listed languages.
        var widths = new HashSet<float>();
        foreach (var language in new[] { "en", "vi", "th", "zh-Hans", "ja", "ko" })
        {
            using var bench = new TextBench(language);
            widths.Add(bench.Lay("+1 234% 46.8K", new TextStyle { Role = FontRole.Display }).PreferredWidth);
        }

        Assert.Single(widths);
    }
}
