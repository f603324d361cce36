/*
 * Sets up burning time, size and hit interval from the weapon's own fields, and scales hits by
 * AreaAtkDamageRate.
 */
namespace Gloamfield.Client.Battles.Weapons.NextBox;

/// <summary>What is left of an evolved box.</summary>
public sealed class NextBoxAreaDamage : LastingArea
{
    public void InitNextBoxArea(SuperNextBoxWeapon weapon)
    {
        InitOwnArea(weapon, weapon.DamageAreaRange, weapon.DamageAreaInterval, weapon.DamageAreaExistTime);
        SetHitShare(weapon.AreaAtkDamageRate);
    }
}
