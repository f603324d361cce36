namespace Gloamfield.Client.Battles.Weapons.Football;

/// <summary>Its balls become many at their first bounce.</summary>
public sealed class SuperFootballWeapon : FootballWeapon
{
    public override WeaponType GetWeaponType() => WeaponType.SuperFootball;

    protected override void SpecialEffect2() => effectExistTime = 1;
}
