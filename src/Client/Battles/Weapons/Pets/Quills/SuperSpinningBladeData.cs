namespace Gloamfield.Client.Battles.Weapons.Pets.Quills;

/// <summary>Has the numbers of the second flight as well.</summary>
public sealed class SuperSpinningBladeData : SpinningBladeData
{
    public float[] RadiusTwo = new float[Const.MaxWeaponLevel];
    public float[] RotSpeedTwo = new float[Const.MaxWeaponLevel];
    public float[] SpeedTwo = new float[Const.MaxWeaponLevel];
}
