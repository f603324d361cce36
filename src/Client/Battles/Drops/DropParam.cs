namespace Gloamfield.Client.Battles.Drops;

/// <summary>Something that shall lie on the ground.</summary>
/// <param name="id">The item.</param>
/// <param name="param">A value of its own, such as an amount of gold; 0 for the item's.</param>
public readonly record struct DropParam(int id, Vector2 position, BattleDropType _dropType, int param = 0);
