namespace Gloamfield.Client.Battles.Weapons.Pets.Storm;

/// <summary>The pet rushes at whoever matters most and brings a thunderstorm with it. The cool-down waits until it is there.</summary>
public class GodThunder : PetBaseWeapon
{
    public GodThunderData data = null!;
    public string ThunderRes = "";

    /// <summary>What its first special effect makes of a bolt's damage.</summary>
    public float Eff_ThunderDmgUp = 1.1f;

    /// <summary>Bolts that its second adds to a volley.</summary>
    public int Eff_ThunderAmountUp = 1;

    private float _thunderDmgUp = 1;
    private Action<Transform?>? _arrived;

    public float fieldIntervals => data.FieldIntervals[Level];

    public float thunderIntervals => data.ThunderIntervals[Level];

    public int thunderAmount => data.ThunderAmount[Level] + EffectAmount;

    public float thunderDmgRange => data.ThunderDmgRange[Level];

    public float thunderDmg => data.ThunderDmg[Level] * _thunderDmgUp;

    public int thunderBuff => data.ThunderBuff[Level];

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect1() => _thunderDmgUp = Eff_ThunderDmgUp;

    protected override void SpecialEffect2() => EffectAmount = Eff_ThunderAmountUp;

    protected override void Emitter()
    {
        stopEmitter = true;
        pet.SetAttackTarget(_arrived ??= _ => OpenField());
    }

    protected override void Loop()
    {
        if (!pet.SkillUsing) // the end of an earlier storm has called it back
            stopEmitter = false;
    }

    private void OpenField()
    {
        stopEmitter = false;
        PlayMultipleEmitSound();
        Launch<GodThunderEff>(ResName, TF.Position)?.Init(this);
    }
}
