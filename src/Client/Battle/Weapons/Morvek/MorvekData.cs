/*
 * Adds a count of waves, one entry per weapon level, to the shared weapon data.
 */
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Battle.Weapons.Morvek;

public sealed class MorvekData : BaseWeaponScriptableData
{
    /// <summary>Waves per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
