/*
 * Carries the same per-level bolt counts as ThunderData under its own type.
 */
namespace Gloamfield.Client.Battles.Weapons.Thunder;

public sealed class SuperThunderData : ThunderData;
