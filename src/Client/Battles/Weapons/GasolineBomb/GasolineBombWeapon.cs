namespace Gloamfield.Client.Battles.Weapons.GasolineBomb;

/// <summary>Throws a ring of bottles around the hero. Where they burst, the ground burns.</summary>
public class GasolineBombWeapon : BaseWeapon
{
    public GasolineBombData data = null!;
    public string BottleRes = "Bottle";

    /// <summary>How far a fire grows with its first special effect.</summary>
    public float Eff_AreaExpand = 1.5f;

    /// <summary>Seconds from hit to hit in the fire.</summary>
    public float dmgInterval => data.DmgIntervals[Level];

    /// <summary>The factor of its size that a fire grows to.</summary>
    public float ToSize { get; private set; } = 1;

    public override WeaponType GetWeaponType() => WeaponType.GasolineBomb;

    public override bool HurtsOverTime => true;

    /// <summary>A bottle has burst.</summary>
    internal void CreateArea(Vector2 place) => Launch<BurnArea>(ResName, place)?.InitGasolineBomb(this);

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => ToSize = Eff_AreaExpand;

    protected override void Emitter()
    {
        for (var i = 0; i < Amount; i++)
        {
            PlayMultipleEmitSound();
            var target = TF.Position + Utils.Math.GetCircleAnglePos(360f / Amount * i, data.Radius[Level]);
            Launch<Bottle>(BottleRes, TF.Position)?.Init(target, this);
        }
    }
}
