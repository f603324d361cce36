/*
 * Takes size, hit interval and lifetime from its weapon; duration is set last, so it replaces what
 * the base set-up gave.
 */
namespace Gloamfield.Client.Battle.Weapons.NextBox;

/// <summary>What is left of an evolved box.</summary>
public sealed class NextBoxAreaDamage : LastingArea
{
    public void InitNextBoxArea(SuperNextBoxWeapon weapon)
    {
        modifySize = false;
        InitBaseData(weapon);
        InitArea(weapon.DamageAreaRange, weapon.DamageAreaInterval);
        SetScale(range);
        duration = weapon.DamageAreaExistTime;
    }
}
