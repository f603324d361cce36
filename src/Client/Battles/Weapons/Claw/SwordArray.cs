namespace Gloamfield.Client.Battles.Weapons.Claw;

/// <summary>A ring of swords on the ground.</summary>
public sealed class SwordArray : LastingArea
{
    public void InitSwordArray(ClawWeapon weapon) =>
        InitOwnArea(weapon, weapon.SwordArraySize, weapon.SwordArrayDamageTime, weapon.SwordArrayDestoryTime);
}
