namespace Gloamfield.Client.Battles.Weapons.Pets.Eggs;

public class FlamingLotusData : PetBaseWeaponData
{
    /// <summary>What a blast hurts, as a multiple of a hit.</summary>
    public float[] ExplodeDmg = new float[Const.MaxWeaponLevel];

    /// <summary>The diameter of a blast.</summary>
    public float[] ExplodeRange = new float[Const.MaxWeaponLevel];

    /// <summary>Flames in the ring.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
