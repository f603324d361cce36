/*
 * Works as its base does, with the same field; its second special effect sets DoubleExp.
 */
namespace Gloamfield.Client.Battles.Weapons.DissolutionField;

public sealed class SuperDissolutionFieldWeapon : DissolutionFieldWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperDissolutionField;

    protected override void SpecialEffect2() => DoubleExp = true;
}
