/*
 * Swings just as BaseballBatWeapon does; only the reported weapon type differs.
 */
namespace Gloamfield.Client.Battles.Weapons.BaseballBat;

public sealed class SuperBaseballBatWeapon : BaseballBatWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperBaseballBat;
}
