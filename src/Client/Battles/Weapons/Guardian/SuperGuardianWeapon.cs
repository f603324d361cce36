/*
 * Places its balls whenever its data is read; the second special effect makes their circle grow
 * and shrink.
 */
namespace Gloamfield.Client.Battles.Weapons.Guardian;

public sealed class SuperGuardianWeapon : GuardianWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperGuardian;

    protected override void GetData()
    {
        base.GetData();
        // Must follow the base call, which sets Amount.
        CreateWeapon(); // at once: its balls never rest
    }

    protected override void SpecialEffect2() => Expand = true;
}
