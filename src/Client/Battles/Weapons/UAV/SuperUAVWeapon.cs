namespace Gloamfield.Client.Battles.Weapons.UAV;

/// <summary>Fires into two circles that part above the hero, meet again there, and go back.</summary>
public sealed class SuperUAVWeapon : UAVWeapon
{
    private const float Top = 90; // degrees

    public Transform OtherCircle = null!;

    /// <summary>The diameter of the second blast that its second special effect brings.</summary>
    public float Eff_DmgRange = 1;

    protected override float Way => 2 * TotalAngle;

    protected override float ShotInterval => base.ShotInterval * (DmgRange > 0 ? 0.8f : 1);

    protected override float Hurry => 1;

    public override WeaponType GetWeaponType() => WeaponType.SuperUAV;

    protected override void SpecialEffect2() => DmgRange = Eff_DmgRange;

    protected override void Fire()
    {
        Shoot(ResName, Circle);
        Shoot(ResOtherName, OtherCircle);
    }

    protected override void MoveCircles(float seconds)
    {
        var angle = BeginShoot ? MathF.Min(CurRotAngle, Way - CurRotAngle) : 0;
        Place(Circle, Top + angle);
        Place(OtherCircle, Top - angle);
    }
}
