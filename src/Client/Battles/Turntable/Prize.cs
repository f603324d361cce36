namespace Gloamfield.Client.Battles.Turntable;

/// <summary>What lies on a slot of the turntable.</summary>
/// <param name="Id">An item on a ring of gold or diamonds; else a weapon, or one of the two fillers.</param>
/// <param name="Amount">Pieces of an item; how often a weapon can be won in one draw.</param>
public readonly record struct Prize(int Id, int Amount, bool IsEvolution = false);
