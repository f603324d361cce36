/*
 * Takes size, hit interval and lifetime from a ClawWeapon; LastingArea then deals the hits and
 * releases it when duration runs out.
 */
namespace Gloamfield.Client.Battle.Weapons.Claw;

/// <summary>A ring of swords on the ground.</summary>
public sealed class SwordArray : LastingArea
{
    public void InitSwordArray(ClawWeapon weapon)
    {
        modifySize = false;
        InitBaseData(weapon);
        InitArea(weapon.SwordArraySize, weapon.SwordArrayDamageTime);
        SetScale(range);
        duration = weapon.SwordArrayDestoryTime;
    }
}
