namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>One level of a weapon.</summary>
/// <param name="content">The key of what it brings.</param>
/// <param name="level">From 1.</param>
/// <param name="issuper">Of the evolved form.</param>
public sealed class WeaponInfoPrefabModel(string content, int level, bool issuper) : RecyclerBaseModel
{
    public string content { get; } = content;

    public int level { get; } = level;

    public bool issuper { get; } = issuper;
}
