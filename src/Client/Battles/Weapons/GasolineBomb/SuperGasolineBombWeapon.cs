/*
 * Throws bottles just as its base does, but its second special effect sets damageModify to 1.1.
 */
namespace Gloamfield.Client.Battles.Weapons.GasolineBomb;

public sealed class SuperGasolineBombWeapon : GasolineBombWeapon
{
    private const float DamageUp = 1.1f;

    public override WeaponType GetWeaponType() => WeaponType.SuperGasolineBomb;

    protected override void SpecialEffect2() => damageModify = DamageUp;
}
