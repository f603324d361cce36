namespace Gloamfield.Client.Battles.Weapons.Football;

public class FootballData : BaseWeaponScriptableData
{
    /// <summary>Balls per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>Seconds from one to the next.</summary>
    public float[] Interval = new float[Const.MaxWeaponLevel];

    /// <summary>How many more an evolved ball makes of itself when it first bounces.</summary>
    public int splitAmount;
}
