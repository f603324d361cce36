namespace Gloamfield.Client.Battles.Weapons.GasolineBomb;

public class GasolineBombData : BaseWeaponScriptableData
{
    /// <summary>How far the bottles fly.</summary>
    public float[] Radius = new float[Const.MaxWeaponLevel];

    /// <summary>Bottles per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>Seconds from hit to hit in the fire.</summary>
    public float[] DmgIntervals = new float[Const.MaxWeaponLevel];
}
