namespace Gloamfield.Client.Battles.Weapons.Pets.Crackers;

public class TrackingBombData : PetBaseWeaponData
{
    /// <summary>Bombs in a volley.</summary>
    public int[] Amounts = new int[Const.MaxWeaponLevel];

    /// <summary>How many enemies each flies through.</summary>
    public int[] Passthrough = new int[Const.MaxWeaponLevel];
}
