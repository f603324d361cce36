namespace Gloamfield.Client.Battles.Weapons.HandSword;

public class HandSwordData : BaseWeaponScriptableData
{
    /// <summary>Knives per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>Seconds from one to the next.</summary>
    public float[] Intervals = new float[Const.MaxWeaponLevel];

    /// <summary>How many enemies each hits; at least one.</summary>
    public int[] PassThrough = new int[Const.MaxWeaponLevel];
}
