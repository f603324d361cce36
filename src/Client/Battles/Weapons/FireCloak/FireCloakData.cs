namespace Gloamfield.Client.Battles.Weapons.FireCloak;

public class FireCloakData : BaseWeaponScriptableData
{
    /// <summary>Seconds from hit to hit.</summary>
    public float[] Interval = new float[Const.MaxWeaponLevel];
}
