namespace Gloamfield.Client.Battles.Weapons.HandSword;

public sealed class SuperHandSwordWeapon : HandSwordWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperHandSword;

    protected override void SpecialEffect2() { } // only a common one begins a level higher
}
