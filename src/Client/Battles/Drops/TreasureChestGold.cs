namespace Gloamfield.Client.Battles.Drops;

/// <summary>The chests for gold and diamonds.</summary>
public sealed class TreasureChestGold : TreasureChest;
