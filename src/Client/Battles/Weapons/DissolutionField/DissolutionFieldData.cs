namespace Gloamfield.Client.Battles.Weapons.DissolutionField;

public class DissolutionFieldData : BaseWeaponScriptableData
{
    /// <summary>Seconds from hit to hit.</summary>
    public float[] DmgIntervals = new float[Const.MaxWeaponLevel];
}
