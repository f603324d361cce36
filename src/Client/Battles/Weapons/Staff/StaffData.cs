namespace Gloamfield.Client.Battles.Weapons.Staff;

public class StaffData : BaseWeaponScriptableData
{
    /// <summary>Degrees of a fan.</summary>
    public float[] Angle = new float[Const.MaxWeaponLevel];

    /// <summary>Bolts per fan.</summary>
    public int[] LineCount = new int[Const.MaxWeaponLevel];

    /// <summary>Fans per emission.</summary>
    public int[] OneCount = new int[Const.MaxWeaponLevel];

    /// <summary>Seconds from one to the next.</summary>
    public float[] Interval = new float[Const.MaxWeaponLevel];

    /// <summary>How far a bolt flies.</summary>
    public float[] Distance = new float[Const.MaxWeaponLevel];

    /// <summary>How many enemies a bolt passes through.</summary>
    public int[] Passthrough = new int[Const.MaxWeaponLevel];

    /// <summary>The buff that a bolt gives; 0 for none.</summary>
    public int[] Buff = new int[Const.MaxWeaponLevel];
}
