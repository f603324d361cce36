using System.Text.RegularExpressions;
using Dictionary = System.Collections.Generic.Dictionary<string, string>;

namespace Gloamfield.Client.Tests.Content;

/// <summary>The dictionaries: complete, alike, and without texts that nobody asks for.</summary>
internal static partial class TextRules
{
    private const string BeforeTexts = "ProcedureLoadingView.xml"; // it must speak when no dictionary could be read

    private const string MarkThai =
        "dotnet run --project tools/Fonts -- thai content/Index/Localization/Thai/Dictionaries/Default.txt";

    private static readonly string[] KeyColumns =
    [
        "Level.Name", "Level.Desc",
        "LevelSpecialTime.Name",
        "LeveBuff.Name", "LeveBuff.Desc",
        "Enemy.name", "Enemy.desc",
        "Weapon.Name", "Weapon.Desc",
        "Item.Name", "Item.Desc",
        "Award.Desc",
        "Role.Name", "Role.Desc",
        "Guide.Desc",
        "FunctionCfg.Name",
        "Equipment.Name", "Equipment.Desc",
        "EquipmentEff.Name", "EquipmentEff.Desc",
        "Accessory.Name",
        "Pet.Name",
        "PetGuise.Name",
        "KeyEvolved.Name", "KeyEvolved.Desc", "KeyEvolved.Effect",
        "Shop.Name", "Shop.Desc", "Shop.GaranteeDesc",
        "LimitGift.Name", "LimitGift.Desc",
        "Task.Desc",
        "SevenDays.Desc",
        "ActivityRecharge.Desc",
        "ActivityReward.Tittle",
    ];

    public static void Check(GameContent content)
    {
        var folder = Path.Combine(Repository.Root, "content", "Index", "Localization");
        var dictionaries = Directory.GetDirectories(folder)
            .ToDictionary(language => Path.GetFileName(language)!, language => Read(content, language));
        foreach (var language in Enum.GetNames<LanguageSupport>().Except(dictionaries.Keys))
            content.Complaints.Add($"Localization: {language} has no dictionary");

        var english = dictionaries["English"];
        CheckTranslations(content, dictionaries, english);
        foreach (var (language, texts) in dictionaries)
            Compare(content, language, texts, english);
        foreach (var (key, text) in dictionaries["Thai"].Where(static entry => UnmarkedThai().IsMatch(entry.Value)))
            content.Complaints.Add($"Thai: {key} \"{text}\" can't break into lines. {MarkThai} marks where it may");
        CheckUse(content, english);
    }

    private static Dictionary Read(GameContent content, string folder)
    {
        var texts = new Dictionary();
        var name = Path.Combine(Path.GetFileName(folder), "Dictionaries", "Default.txt");
        foreach (var (index, line) in File.ReadAllText(Path.Combine(Path.GetDirectoryName(folder)!, name)).Split('\n').Index().Skip(4))
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            if (line.Split('*') is not ["", var key, var text] || key.Length == 0 || text.Trim() != text || text.Length == 0)
                content.Complaints.Add($"{name}:{index + 1}: \"{line}\" is not *key*text");
            else if (!texts.TryAdd(key, text))
                content.Complaints.Add($"{name}:{index + 1}: {key} stands here twice");
        }

        return texts;
    }

    /// <summary>One line for each text. The game shows it in English until it is translated.</summary>
    private static void CheckTranslations(GameContent content, Dictionary<string, Dictionary> dictionaries, Dictionary english)
    {
        foreach (var (key, text) in english)
        {
            var missing = dictionaries.Where(other => !other.Value.ContainsKey(key)).Select(static other => other.Key).Order().ToList();
            if (missing.Count > 0)
                content.Complaints.Add($"{key} \"{text}\" is not translated yet: {string.Join(", ", missing)}");
        }
    }

    private static void Compare(GameContent content, string language, Dictionary texts, Dictionary english)
    {
        foreach (var key in texts.Keys.Except(english.Keys))
            content.Complaints.Add($"{language}: {key} does not exist in English");
        foreach (var key in texts.Keys.Intersect(english.Keys))
        {
            if (!PlacesOf(texts[key]).SetEquals(PlacesOf(english[key])))
                content.Complaints.Add($"{language}: {key} \"{texts[key]}\" has other places for numbers than \"{english[key]}\"");
            if (!PercentagesIn(english[key]).IsSubsetOf(PercentagesIn(texts[key])))
                content.Complaints.Add($"{language}: {key} \"{texts[key]}\" does not name the percentage of \"{english[key]}\"");
        }
    }

    private static void CheckUse(GameContent content, Dictionary english)
    {
        var used = new HashSet<string>();
        foreach (var path in KeyColumns)
        {
            var table = content.Tables.First(table => path.StartsWith(table.Name + "."));
            var column = path[(table.Name.Length + 1)..];
            foreach (var row in table.Rows)
            {
                foreach (var key in table.Cell(row, column).Split(';', StringSplitOptions.RemoveEmptyEntries))
                {
                    used.Add(key);
                    if (!english.ContainsKey(key))
                        content.Complain(table, row, column, $"names {key}, which has no text in the English dictionary");
                }
            }
        }

        var sources = Files("src", "*.cs").Concat(Files("content", "*.xml")).ToDictionary(static file => file, File.ReadAllText);
        foreach (var (file, source) in sources.Where(static source => !source.Key.EndsWith(BeforeTexts, StringComparison.Ordinal)))
        {
            foreach (var asked in KeyInTemplate().Matches(source).Concat(KeyInCode().Matches(source)))
            {
                if (english.ContainsKey(asked.Groups[1].Value))
                    continue;
                var place = $"{Path.GetRelativePath(Repository.Root, file)}:{source.AsSpan(0, asked.Index).Count('\n') + 1}";
                content.Complaints.Add($"{place} asks for {asked.Groups[1].Value}, which has no text in the English dictionary");
            }
        }

        var everything = string.Concat(sources.Values);
        foreach (var key in english.Keys.Where(key => !used.Contains(key) && !everything.Contains(key)))
            content.Complaints.Add($"English: nobody asks for {key}. Code that does must name it whole, not put it together");

        static string[] Files(string folder, string pattern) =>
            Directory.GetFiles(Path.Combine(Repository.Root, folder), pattern, SearchOption.AllDirectories);
    }

    private static HashSet<string> PlacesOf(string text) => [.. Place().Matches(text).Select(match => match.Value)];

    private static HashSet<string> PercentagesIn(string text) => [.. Percentage().Matches(text).Select(match => match.Value)];

    [GeneratedRegex(@"\d+%")]
    private static partial Regex Percentage();

    /// <summary>More letters than a word has, and no end of a word among them.</summary>
    [GeneratedRegex(@"[\u0E01-\u0E5B]{16}")]
    private static partial Regex UnmarkedThai();

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Place();

    /// <summary>A word where templates name keys. Places for numbers and pictures stand there, too.</summary>
    [GeneratedRegex("""\b(?:text|Text|title|line|hint)="([A-Za-z]\w{2,})["]""")]
    private static partial Regex KeyInTemplate();

    [GeneratedRegex("""\b(?:GetLanguageText|OpenUITips|SetText|SetCaption)\("([A-Za-z]\w+)["]""")]
    private static partial Regex KeyInCode();
}
