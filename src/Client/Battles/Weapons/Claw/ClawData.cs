namespace Gloamfield.Client.Battles.Weapons.Claw;

public class ClawData : BaseWeaponScriptableData
{
    /// <summary>Claws per fan.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>How far they fly.</summary>
    public float[] Distance = new float[Const.MaxWeaponLevel];
}
