/*
 * Fires like RocketWeapon, but its second special effect adds one rocket to Amount.
 */
namespace Gloamfield.Client.Battles.Weapons.Rocket;

public sealed class SuperRocketWeapon : RocketWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperRocket;

    protected override void SpecialEffect2() => EffectAmount = 1;
}
