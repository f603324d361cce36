using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>Reads a dictionary: four lines of headings, then "x*KEY*TEXT" on each line.</summary>
public static class CsvLocalizationHelper
{
    private const int HeaderLines = 4;

    /// <summary>Fills the texts. A key that comes twice keeps its first text and is reported.</summary>
    public static void ParseData(LocalizationModule localization, string text, Log log)
    {
        foreach (var (key, value) in Read(text))
        {
            if (!localization.AddRawString(key, value))
                log.Warning($"Can not add raw string with key '{key}' which may be invalid or duplicate.");
        }
    }

    /// <summary>Takes from the English dictionary what nobody has translated yet, and says so in the log.</summary>
    public static void FillGaps(LocalizationModule localization, string english, Log log)
    {
        var gaps = (from entry in Read(english) where localization.AddRawString(entry.Key, entry.Text) select entry.Key).ToList();
        if (gaps.Count > 0)
            log.Warning($"Shown in English, since {localization.Language} has no text for them yet: {string.Join(", ", gaps)}");
    }

    private static IEnumerable<(string Key, string Text)> Read(string dictionary) =>
        from line in dictionary.Split('\n').Skip(HeaderLines)
        let fields = line.TrimEnd('\r').Split('*')
        where fields.Length >= 3 && fields[1].Length > 0
        select (fields[1], fields[2]);
}
