using Gloamfield.Client.Framework;
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests.Framework;

public sealed class LocalizationTests
{
    [Fact]
    public void A_faulty_dictionary_loses_only_what_is_faulty()
    {
        var log = new Log();
        var warnings = new List<string>();
        log.Written += (_, text, _) => warnings.Add(text);
        var texts = new LocalizationModule();

        CsvLocalizationHelper.ParseData(texts, "#*h*h\n#\n#\n#\nx*Hello*Good evening\r\n\nx**nobody\nx*short\n*Hello*Again\n*Empty*\n*Bye*Good night*more", log);

        Assert.Equal(("Good evening", "", "Good night"), (texts.GetString("Hello"), texts.GetString("Empty"), texts.GetString("Bye")));
        Assert.Equal(3, texts.DictionaryCount);
        Assert.Contains("'Hello'", Assert.Single(warnings));
    }
}
