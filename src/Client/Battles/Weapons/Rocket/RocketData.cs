namespace Gloamfield.Client.Battles.Weapons.Rocket;

public class RocketData : BaseWeaponScriptableData
{
    /// <summary>Per emission.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>Seconds from one to the next.</summary>
    public float[] Intervals = new float[Const.MaxWeaponLevel];

    /// <summary>The diameter of an explosion.</summary>
    public float[] DmgRange = new float[Const.MaxWeaponLevel];

    /// <summary>How far a rocket flies through everybody before it explodes; 0 explodes at the first.</summary>
    public float[] FlyDis = new float[Const.MaxWeaponLevel];
}
