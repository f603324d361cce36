namespace Gloamfield.Client.Framework;

/// <summary>Languages that a machine may speak. Those that the game speaks, too, are in <see cref="LanguageSupport"/>.</summary>
public enum Language
{
    Unspecified,
    ChineseSimplified,
    ChineseTraditional,
    English,
    French,
    German,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Polish,
    PortuguesePortugal,
    Russian,
    Spanish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
}

/// <summary>The languages of the game, each with a dictionary under its name.</summary>
public enum LanguageSupport
{
    ChineseSimplified,
    English,
    ChineseTraditional,
    Japanese,
    Korean,
    PortuguesePortugal,
    Spanish,
    Thai,
    Vietnamese,
}
