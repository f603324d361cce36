using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>Reads a dictionary: four lines of headings, then "x*KEY*TEXT" on each line.</summary>
public static class CsvLocalizationHelper
{
    private const int HeaderLines = 4;

    /// <summary>Fills the texts. A key that comes twice keeps its first text and is reported.</summary>
    public static void ParseData(LocalizationModule localization, string text, Log log)
    {
        foreach (var line in text.Split('\n').Skip(HeaderLines))
        {
            var fields = line.TrimEnd('\r').Split('*');
            if (fields.Length < 3 || fields[1].Length == 0)
                continue;
            if (!localization.AddRawString(fields[1], fields[2]))
                log.Warning($"Can not add raw string with key '{fields[1]}' which may be invalid or duplicate.");
        }
    }
}
