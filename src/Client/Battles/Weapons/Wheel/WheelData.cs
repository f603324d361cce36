/*
 * Adds nothing to its base, but gives WheelWeapon's data a type of its own.
 */
namespace Gloamfield.Client.Battles.Weapons.Wheel;

public class WheelData : BaseWeaponScriptableData;
