/*
 * Behaves as WandWeapon does and differs only in the weapon type it reports.
 */
namespace Gloamfield.Client.Battle.Weapons.Wand;

public sealed class SuperWandWeapon : WandWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperWand;
}
