/*
 * Carries the same per-level arrays as WandData under its own type.
 */
namespace Gloamfield.Client.Battles.Weapons.Wand;

public sealed class SuperWandData : WandData;
