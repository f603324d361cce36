namespace Gloamfield.Client.Battle.Weapons.UAV;

/// <summary>Fires into two circles that part above the hero, meet again there, and go back.</summary>
public sealed class SuperUAVWeapon : UAVWeapon
{
    private const float Top = 90; // degrees

    /// <summary>The diameter of the second blast that its second special effect brings.</summary>
    public float Eff_DmgRange = 1;

    protected override float Way => 2 * TotalAngle;

    protected override float ShotInterval => base.ShotInterval * (DmgRange > 0 ? 0.8f : 1);

    public override WeaponType GetWeaponType() => WeaponType.SuperUAV;

    protected override void SpecialEffect2() => DmgRange = Eff_DmgRange;

    protected override void Fire()
    {
        var angle = MathF.Min(CurRotAngle, Way - CurRotAngle);
        Shoot(ResName, Top + angle);
        Shoot(ResOtherName, Top - angle);
    }
}
