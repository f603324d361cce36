namespace Gloamfield.Client.Battle.Weapons.Morvek;

public sealed class SuperMorvekData : BaseWeaponScriptableData
{
    /// <summary>Degrees that the blade sweeps.</summary>
    public float RotAngle = 60;
}
