/*
 * Holds the wave count per level, which MorvekWeapon reads in GetData.
 */
namespace Gloamfield.Client.Battles.Weapons.Morvek;

public sealed class MorvekData : BaseWeaponScriptableData
{
    /// <summary>Waves per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
