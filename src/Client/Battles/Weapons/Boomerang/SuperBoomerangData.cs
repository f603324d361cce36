/*
 * Adds the blade count per level; SuperBoomerangWeapon spaces blades evenly, so 4 start a quarter
 * turn apart.
 */
namespace Gloamfield.Client.Battles.Weapons.Boomerang;

public sealed class SuperBoomerangData : BaseWeaponScriptableData
{
    /// <summary>Blades per ring.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
