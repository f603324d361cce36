/*
 * Carries the same per-level arrays as RocketData under its own type.
 */
namespace Gloamfield.Client.Battles.Weapons.Rocket;

public sealed class SuperRocketData : RocketData;
