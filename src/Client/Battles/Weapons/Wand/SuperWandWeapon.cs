/*
 * Holds its beam just as WandWeapon does, but reports its own weapon type.
 */
namespace Gloamfield.Client.Battles.Weapons.Wand;

public sealed class SuperWandWeapon : WandWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperWand;
}
