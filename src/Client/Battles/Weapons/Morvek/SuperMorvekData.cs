namespace Gloamfield.Client.Battles.Weapons.Morvek;

public sealed class SuperMorvekData : BaseWeaponScriptableData
{
    /// <summary>Degrees that the blade sweeps.</summary>
    public float RotAngle = 60;
}
