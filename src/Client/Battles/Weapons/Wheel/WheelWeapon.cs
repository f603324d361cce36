namespace Gloamfield.Client.Battles.Weapons.Wheel;

/// <summary>Lets one wheel roll over the field for as long as the hero lives.</summary>
public class WheelWeapon : BaseWeapon
{
    public WheelData data = null!;

    /// <summary>The leash that its first special effect puts on the wheel, in units.</summary>
    public float Eff_RangeLimit = 3;

    /// <summary>The buff that its second special effect gives.</summary>
    public int Eff_Buff = 2;

    private Wheel? _curWheel;

    /// <summary>How far from the hero the wheel may roll; 0 for anywhere.</summary>
    public float RangeLimite { get; private set; }

    public override WeaponType GetWeaponType() => WeaponType.Wheel;

    /// <summary>The hero has died, and the wheel with him: the next emission brings another.</summary>
    internal void OwnerDead()
    {
        _curWheel = null;
        StopContinueSound();
    }

    protected override void GetData()
    {
        InitBaseData(data);
        _curWheel?.UpdateWheelData(this);
    }

    protected override void SpecialEffect1() => RangeLimite = Eff_RangeLimit;

    protected override void SpecialEffect2() => BuffID = Eff_Buff;

    protected override void Emitter()
    {
        _curWheel ??= Launch<Wheel>(ResName, TF.Position);
        if (!IsContinueSoundOn)
            PlayContinueSound();
        _curWheel?.UpdateWheelData(this); // it takes over what the hero has gained
    }

    protected override void ProcessUnEquip()
    {
        BattleEntityPool.Release(_curWheel);
        _curWheel = null;
    }
}
