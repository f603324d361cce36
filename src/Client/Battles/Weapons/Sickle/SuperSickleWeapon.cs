/*
 * Throws just as SickleWeapon does, but reports its own weapon type.
 */
namespace Gloamfield.Client.Battles.Weapons.Sickle;

public sealed class SuperSickleWeapon : SickleWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperSickle;
}
