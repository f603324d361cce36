namespace Gloamfield.Client.Battles.Weapons.Pets.Quills;

public class SpinningBladeData : PetBaseWeaponData
{
    /// <summary>Blades in the ring.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>How far they fly out.</summary>
    public float[] Radius = new float[Const.MaxWeaponLevel];

    /// <summary>Degrees a second by which the ring turns.</summary>
    public float[] RotSpeed = new float[Const.MaxWeaponLevel];
}
