namespace Gloamfield.Client.Battles.Weapons.Morvek;

/// <summary>Swings a blade of light around the hero.</summary>
public sealed class SuperMorvekWeapon : BaseWeapon
{
    public SuperMorvekData data = null!;

    /// <summary>Degrees that its second special effect adds.</summary>
    public float Eff_AngleEx = 30;

    private float _angleEx;

    public float RotAngle => data.RotAngle + _angleEx;

    public override WeaponType GetWeaponType() => WeaponType.SuperMorvek;

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect2() => _angleEx = Eff_AngleEx;

    protected override void Emitter()
    {
        if (Launch<SuperMorvek>(ResName, TF.Position) is not { } blade)
            return;
        HoldContinueSound();
        blade.InitSuperMorvekData(this);
    }
}
