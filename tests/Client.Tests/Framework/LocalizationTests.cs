/*
 * Checks how the language is picked from the variables of a desktop, and how dictionary text
 * becomes entries that can be looked up. The dictionary tests feed CsvLocalizationHelper with
 * lines held in memory and collect what the Log reports, so both the texts and the warnings are
 * checked.
 */
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests.Framework;

public sealed class LocalizationTests
{
    [Theory]
    [InlineData("", Language.English)]
    [InlineData("LANG=pt_BR.UTF-8", Language.PortuguesePortugal)]
    [InlineData("LANG=en_US.UTF-8 LC_MESSAGES=ja_JP LC_ALL=", Language.Japanese)]
    [InlineData("LANG=en_US LANGUAGE=th:en", Language.Thai)]
    [InlineData("LC_ALL=zh_HK.UTF-8", Language.ChineseTraditional)]
    [InlineData("LANG=zh-Hant-TW", Language.ChineseTraditional)]
    [InlineData("LANG=zh-Hans-HK", Language.ChineseSimplified)]
    public void The_desktop_tells_the_first_language(string variables, Language expected)
    {
        // Tells an unset variable (null) from one set to nothing: LC_ALL= gives an empty text,
        // which has to be passed over for LC_MESSAGES.
        string? Read(string name) => variables.Split(' ').FirstOrDefault(pair => pair.StartsWith(name + "="))?[(name.Length + 1)..];

        Assert.Equal(expected, LocalizationModule.FromLocale(SystemLocale.FromVariables(Read)));
    }

    [Fact]
    public void A_faulty_dictionary_loses_only_what_is_faulty()
    {
        var log = new Log();
        var warnings = new List<string>();
        log.Written += (_, text, _) => warnings.Add(text);
        var texts = new LocalizationModule();
        // Four header lines, then good and bad ones. The second Hello loses to the first and gives
        // the only warning, lines without a key or a text column are dropped, Empty counts with
        // its empty text, and a fourth column is ignored: three entries.
        const string Lines = "#*h*h\n#\n#\n#\nx*Hello*Good evening\r\n\nx**nobody\nx*short\n*Hello*Again\n*Empty*\n*Bye*Good night*more";

        CsvLocalizationHelper.ParseData(texts, Lines, log);

        Assert.Equal(("Good evening", "", "Good night"), (texts.GetString("Hello"), texts.GetString("Empty"), texts.GetString("Bye")));
        Assert.Equal(3, texts.DictionaryCount);
        Assert.Contains("'Hello'", Assert.Single(warnings));
    }

    [Fact]
    public void What_nobody_has_translated_is_shown_in_English()
    {
        var log = new Log();
        var warnings = new List<string>();
        log.Written += (_, text, _) => warnings.Add(text);
        var texts = new LocalizationModule { Language = Language.Spanish };
        const string Header = "#\n#\n#\n#\n";
        CsvLocalizationHelper.ParseData(texts, Header + "*Hello*Buenas tardes", log);

        CsvLocalizationHelper.FillGaps(texts, Header + "*Hello*Good evening\n*Bye*Good night", log);

        // Bye is filled in, while the Spanish Hello stays as it is.
        Assert.Equal(("Buenas tardes", "Good night"), (texts.GetString("Hello"), texts.GetString("Bye")));
        Assert.EndsWith(": Bye", Assert.Single(warnings));
    }
}
