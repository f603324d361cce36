/*
 * Carries the same fields as UAVData under its own type.
 */
namespace Gloamfield.Client.Battles.Weapons.UAV;

public sealed class SuperUAVData : UAVData;
