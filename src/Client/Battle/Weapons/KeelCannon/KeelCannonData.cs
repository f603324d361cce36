using Gloamfield.Client.Util;

namespace Gloamfield.Client.Battle.Weapons.KeelCannon;

/// <summary>Its range is the diameter of a hole.</summary>
public class KeelCannonData : BaseWeaponScriptableData
{
    /// <summary>Seconds from hit to hit in a hole.</summary>
    public float[] Intarval = new float[Const.MaxWeaponLevel];
}
