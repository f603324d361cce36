namespace Gloamfield.Client.Battles.Weapons.Pets.Quills;

/// <summary>A ring of blades opens around the pet, turning, and closes again.</summary>
public class SpinningBlade : PetBaseWeapon
{
    public SpinningBladeData data = null!;

    /// <summary>Blades that its first special effect adds.</summary>
    public int Eff_AmountUp = 1;

    /// <summary>The buff that its second gives.</summary>
    public int Eff_Buff = 1;

    /// <summary>How often the ring opens.</summary>
    public virtual int Passes => 1;

    /// <param name="index">From 0 on.</param>
    public virtual BladePass Pass(int index) => new(data.Radius[Level], speed, data.RotSpeed[Level], Clockwise: false);

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level] + EffectAmount;
    }

    protected override void SpecialEffect1() => EffectAmount = Eff_AmountUp;

    protected override void SpecialEffect2() => BuffID = Eff_Buff;

    protected override void Emitter()
    {
        if (Amount < 1)
            return;
        PlayMultipleEmitSound();
        Launch<SpinningBladeEff>(ResName, TF.Position)?.Init(this);
    }
}

/// <summary>One flight of the blades, out and back.</summary>
/// <param name="RotSpeed">Degrees a second by which their ring turns meanwhile.</param>
public readonly record struct BladePass(float Radius, float Speed, float RotSpeed, bool Clockwise);
