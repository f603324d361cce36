namespace Gloamfield.Client.Battles.Weapons.UAV;

public class UAVData : BaseWeaponScriptableData
{
    /// <summary>Which of the two drones it is.</summary>
    public WeaponType type = WeaponType.A_UAV;

    /// <summary>Missiles a second.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];
}
