/*
 * Carries the same values as WheelData and adds none, only a distinct type.
 */
namespace Gloamfield.Client.Battle.Weapons.Wheel;

public sealed class SuperWheelData : WheelData;
