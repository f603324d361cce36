/*
 * Keeps its per-level storm numbers in the arrays inherited from GodThunderData.
 */
namespace Gloamfield.Client.Battles.Weapons.Pets.Storm;

public sealed class SuperGodThunderData : GodThunderData;
