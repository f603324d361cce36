/*
 * Behaves as WheelWeapon does and differs only in the weapon type it reports.
 */
namespace Gloamfield.Client.Battle.Weapons.Wheel;

public sealed class SuperWheelWeapon : WheelWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperWheel;
}
