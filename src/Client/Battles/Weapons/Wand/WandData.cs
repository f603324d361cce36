/*
 * Gives WandWeapon a beam's shape and hit rhythm per level; Length becomes the x scale and Width
 * the y, both times Enlargement.
 */
namespace Gloamfield.Client.Battles.Weapons.Wand;

public class WandData : BaseWeaponScriptableData
{
    public float[] Width = new float[Const.MaxWeaponLevel];

    public float[] Length = new float[Const.MaxWeaponLevel];

    /// <summary>Seconds from hit to hit.</summary>
    public float[] Interval = new float[Const.MaxWeaponLevel];
}
