using Gloamfield.Engine.Text;

namespace Gloamfield.Client.Framework;

/// <summary>The current language and its texts by key.</summary>
/// <param name="fonts">Chooses letters and line breaks by the language.</param>
public sealed class LocalizationModule(TextService? fonts = null)
{
    private readonly Dictionary<string, string> _texts = [];
    private Language _language = Language.English;

    public Language Language
    {
        get => _language;
        set
        {
            _language = value;
            if (fonts != null)
                fonts.Language = CodeOf(value);
        }
    }

    /// <summary>What the machine itself speaks.</summary>
    public static Language SystemLanguage => FromLocale(SystemLocale.Name);

    public int DictionaryCount => _texts.Count;

    public bool HasRawString(string key) => _texts.ContainsKey(key);

    /// <summary>False for an empty key or one that is there already; the first text stays.</summary>
    public bool AddRawString(string key, string text) => key.Length > 0 && _texts.TryAdd(key, text);

    public void RemoveAllRawStrings() => _texts.Clear();

    /// <summary>The text of a key. A key that nobody translated shows itself, so that it is noticed.</summary>
    public string GetString(string key) => _texts.TryGetValue(key, out var text) ? text : $"<NoKey>{key}";

    private static string CodeOf(Language language) => language switch
    {
        Language.ChineseSimplified => "zh-Hans",
        Language.ChineseTraditional => "zh-Hant",
        Language.Japanese => "ja",
        Language.Korean => "ko",
        Language.PortuguesePortugal => "pt",
        Language.Spanish => "es",
        Language.Thai => "th",
        Language.Vietnamese => "vi",
        _ => "en",
    };

    /// <param name="locale">As in "pt_BR.UTF-8" or "zh-Hant-TW".</param>
    public static Language FromLocale(string locale) => locale.Split('_', '-', '.', '@') switch
    {
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => Language.ChineseTraditional,
        var parts => parts[0] switch
        {
            "zh" => Language.ChineseSimplified,
            "en" => Language.English,
            "fr" => Language.French,
            "de" => Language.German,
            "id" => Language.Indonesian,
            "it" => Language.Italian,
            "ja" => Language.Japanese,
            "ko" => Language.Korean,
            "pl" => Language.Polish,
            "pt" => Language.PortuguesePortugal,
            "ru" => Language.Russian,
            "es" => Language.Spanish,
            "th" => Language.Thai,
            "tr" => Language.Turkish,
            "uk" => Language.Ukrainian,
            "vi" => Language.Vietnamese,
            _ => Language.English,
        },
    };
}
