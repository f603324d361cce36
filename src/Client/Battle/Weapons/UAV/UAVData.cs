/*
 * Holds missiles a second by level; UAVWeapon turns 4 into a shot every 0.25 seconds.
 */
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Battle.Weapons.UAV;

public sealed class UAVData : BaseWeaponScriptableData
{
    /// <summary>Missiles a second.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
