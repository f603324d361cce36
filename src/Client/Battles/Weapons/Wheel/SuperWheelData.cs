/*
 * Adds no members of its own to WheelData.
 */
namespace Gloamfield.Client.Battles.Weapons.Wheel;

public sealed class SuperWheelData : WheelData;
