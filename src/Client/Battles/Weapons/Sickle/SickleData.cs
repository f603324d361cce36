/*
 * Holds the per-level numbers that SickleWeapon.GetData reads.
 */
namespace Gloamfield.Client.Battles.Weapons.Sickle;

public class SickleData : BaseWeaponScriptableData
{
    /// <summary>
    /// Shots per emission, before EffectAmount is added.
    /// </summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>How far a sickle flies.</summary>
    public float[] Distance = new float[Const.MaxWeaponLevel];
}
