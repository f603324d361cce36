namespace Gloamfield.Client.Battles.Weapons.BoringCrown;

public sealed class SuperBoringCrownData : BaseWeaponScriptableData
{
    /// <summary>Degrees a second by which the crown turns around whom it has caught.</summary>
    public float[] RotationSpeed = new float[Const.MaxWeaponLevel];
}
