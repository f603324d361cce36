namespace Gloamfield.Client.Battles.Weapons.BoringCrown;

public sealed class BoringCrownData : BaseWeaponScriptableData
{
    /// <summary>Crowns per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>Seconds from one to the next.</summary>
    public float[] Interval = new float[Const.MaxWeaponLevel];
}
