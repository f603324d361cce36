/*
 * Sets how many bolts ThunderWeapon tries per level; fewer enemies in view means fewer bolts.
 */
namespace Gloamfield.Client.Battles.Weapons.Thunder;

public class ThunderData : BaseWeaponScriptableData
{
    /// <summary>Bolts per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
