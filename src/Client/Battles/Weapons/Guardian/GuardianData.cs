namespace Gloamfield.Client.Battles.Weapons.Guardian;

public class GuardianData : BaseWeaponScriptableData
{
    /// <summary>Balls on the circle.</summary>
    public int[] Amount = new int[Const.MaxWeaponLevel];

    /// <summary>Turns a second.</summary>
    public float[] RotSpeeds = new float[Const.MaxWeaponLevel];

    /// <summary>Of the circle.</summary>
    public float[] Radius = new float[Const.MaxWeaponLevel];

    protected override void OnLoaded()
    {
        Speed = RotSpeeds; // what makes shots faster makes the balls turn faster
        base.OnLoaded();
    }
}
