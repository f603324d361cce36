namespace Gloamfield.Client.Battles.Weapons.Wand;

/// <summary>Holds a beam before the hero that turns as he does.</summary>
public class WandWeapon : BaseWeapon
{
    public WandData data = null!;

    /// <summary>Seconds that its first special effect adds.</summary>
    public float Eff_AddExistTime = 2;

    /// <summary>The buff that its second special effect gives.</summary>
    public int Eff_BuffID = 1;

    /// <summary>What a beam gains in each second with its third special effect.</summary>
    public float Eff_DmgUpS = 0.05f;

    public float DamageUpS { get; private set; }

    /// <summary>Length and width of a beam.</summary>
    public Vector2 Size => new Vector2(data.Length[Level], data.Width[Level]) * Enlargement;

    /// <summary>Seconds from hit to hit.</summary>
    public float Interval => data.Interval[Level];

    public override WeaponType GetWeaponType() => WeaponType.Wand;

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect1() => effectExistTime = Eff_AddExistTime;

    protected override void SpecialEffect2() => BuffID = Eff_BuffID;

    protected override void SpecialEffect3() => DamageUpS = Eff_DmgUpS;

    protected override void Emitter()
    {
        if (Launch<Wand>(ResName, TF.Position) is not { } beam)
            return;
        HoldContinueSound();
        beam.InitWand(this);
    }
}
