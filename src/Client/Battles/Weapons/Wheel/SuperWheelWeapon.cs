/*
 * Behaves as WheelWeapon does, except for the weapon type it reports.
 */
namespace Gloamfield.Client.Battles.Weapons.Wheel;

public sealed class SuperWheelWeapon : WheelWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperWheel;
}
