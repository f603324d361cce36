using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Text;

/// <summary>What a font is for.</summary>
public enum FontRole
{
    /// <summary>Sentences.</summary>
    Body,

    /// <summary>Titles, buttons and numbers.</summary>
    Display,
}

/// <summary>The fonts of a game, as content/Fonts/Fonts.xml lists them.</summary>
public sealed class FontSet : DataAsset
{
    public List<FontEntry> Fonts = [];
}

/// <summary>
/// One font file and the texts that it is for. Of the fonts that have a character, the one that names both the role and the
/// language draws it, then the one for the role, then the one for the language, then any.
/// </summary>
public sealed class FontEntry
{
    public string File = "";

    /// <summary>Every role if none is given.</summary>
    public FontRole? Role;

    /// <summary>Such as "vi" or "zh-Hant"; every language if none is given.</summary>
    public string[] Languages = [];

    /// <summary>The only characters that it draws, if some are given: to lend single signs to another font.</summary>
    public string Characters = "";

    /// <summary>The least distance of lines, as a share of the size, for scripts that stack their signs.</summary>
    public float LineHeight;

    /// <summary>The widest outline, as a share of the size, that leaves small and crowded signs readable; 0 for any.</summary>
    public float SmallOutline;

    /// <summary>Below how many pixels <see cref="SmallOutline"/> holds.</summary>
    public float SmallSize;

    /// <summary>How well the font suits a text; smaller is better.</summary>
    internal int RankFor(FontRole role, string language)
    {
        var speaks = Languages.Contains(language);
        return (Role == role, speaks) switch
        {
            (true, true) => 0,
            (true, false) when Languages.Length == 0 => 1,
            (false, true) when Role == null => 2,
            _ => Role == null ? 3 : 4,
        };
    }
}
