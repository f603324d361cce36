namespace Gloamfield.Client.Battles.Weapons.Morvek;

/// <summary>Swings a blade of light around the hero.</summary>
public sealed class SuperMorvekWeapon : BaseWeapon
{
    public SuperMorvekData data = null!;

    /// <summary>Degrees that its second special effect adds.</summary>
    public float Eff_AngleEx = 30;

    private float _angleEx;
    private int _blades;

    public float RotAngle => data.RotAngle + _angleEx;

    public override WeaponType GetWeaponType() => WeaponType.SuperMorvek;

    /// <summary>A blade has swept its way; with the last one the weapon falls silent.</summary>
    internal void BladeEnded()
    {
        if (--_blades == 0)
            StopContinueSound();
    }

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect2() => _angleEx = Eff_AngleEx;

    protected override void Emitter()
    {
        if (Launch<SuperMorvek>(ResName, TF.Position) is not { } blade)
            return;
        if (_blades++ == 0)
            PlayContinueSound();
        blade.InitSuperMorvekData(this);
    }
}
