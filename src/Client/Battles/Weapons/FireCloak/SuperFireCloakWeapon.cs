namespace Gloamfield.Client.Battles.Weapons.FireCloak;

public sealed class SuperFireCloakWeapon : FireCloakWeapon
{
    /// <summary>The buff that its second special effect gives.</summary>
    public int Eff_buffID = 1;

    public override WeaponType GetWeaponType() => WeaponType.SuperFireCloak;

    protected override void SpecialEffect2() => BuffID = Eff_buffID;
}
