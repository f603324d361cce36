/*
 * Carries the same per-level arrays as SickleData under its own type.
 */
namespace Gloamfield.Client.Battles.Weapons.Sickle;

public sealed class SuperSickleData : SickleData;
