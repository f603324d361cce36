/*
 * Fires just as StaffWeapon does, but reports its own weapon type.
 */
namespace Gloamfield.Client.Battles.Weapons.Staff;

public sealed class SuperStaffWeapon : StaffWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperStaff;
}
