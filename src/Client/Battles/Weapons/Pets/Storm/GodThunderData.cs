namespace Gloamfield.Client.Battles.Weapons.Pets.Storm;

/// <summary>Its range is the diameter of the field.</summary>
public class GodThunderData : PetBaseWeaponData
{
    /// <summary>Seconds between two hits of the field.</summary>
    public float[] FieldIntervals = new float[Const.MaxWeaponLevel];

    /// <summary>Seconds between two volleys of lightning.</summary>
    public float[] ThunderIntervals = new float[Const.MaxWeaponLevel];

    /// <summary>Bolts in a volley.</summary>
    public int[] ThunderAmount = new int[Const.MaxWeaponLevel];

    /// <summary>The diameter in which each bolt hurts, around the pet; with 0 it hurts only whom it strikes.</summary>
    public float[] ThunderDmgRange = new float[Const.MaxWeaponLevel];

    /// <summary>What a bolt hurts, as a multiple of the field's hit.</summary>
    public float[] ThunderDmg = new float[Const.MaxWeaponLevel];

    /// <summary>The buff that a bolt gives; 0 for none.</summary>
    public int[] ThunderBuff = new int[Const.MaxWeaponLevel];
}
