namespace Gloamfield.Client.Battles.Weapons.Pets.Storm;

/// <summary>A larger storm: all that is new about it stands in its numbers.</summary>
public sealed class SuperGodThunder : GodThunder;
