namespace Gloamfield.Client.Battles.Weapons.Boomerang;

public sealed class BoomerangData : BaseWeaponScriptableData
{
    /// <summary>Per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>Seconds from one to the next.</summary>
    public float[] Intervals = new float[Const.MaxWeaponLevel];
}
