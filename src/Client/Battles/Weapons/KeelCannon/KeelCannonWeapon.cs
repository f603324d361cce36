namespace Gloamfield.Client.Battles.Weapons.KeelCannon;

/// <summary>Fires a ball where the hero aims. Where it ends, a black hole opens.</summary>
public class KeelCannonWeapon : BaseWeapon
{
    public KeelCannonData data = null!;
    public string BlackHoleRes = "KeelCannonBlackHole";

    /// <summary>How far the ball flies.</summary>
    public float DestoryDistance = 15;

    /// <summary>How much larger its first special effect makes all that.</summary>
    public float Eff_RangeRate = 1.2f;

    /// <summary>Seconds from hit to hit in a hole.</summary>
    public float Interval => data.Intarval[Level];

    /// <summary>A hole ends with a blast.</summary>
    public bool BalckHoleExplode { get; private set; }

    /// <summary>A shield ends with a blast.</summary>
    public bool ShieldExplode { get; private set; }

    public override WeaponType GetWeaponType() => WeaponType.KeelCannon;

    internal void OpenHole(Vector2 place) => Launch<BlackHole>(BlackHoleRes, place)?.InitBalckHole(this);

    /// <summary>A hole has closed.</summary>
    internal virtual void HoleClosed(Vector2 place) { }

    protected override void GetData()
    {
        InitBaseData(data);
        Distance = DestoryDistance;
    }

    protected override void SpecialEffect1() => Effect_rangeModify = Eff_RangeRate;

    protected override void SpecialEffect2() => BalckHoleExplode = true;

    protected override void SpecialEffect3() => ShieldExplode = true;

    protected override void Emitter()
    {
        PlayMultipleEmitSound();
        Launch<KeelCannon>(ResName, TF.Position)?.InitKeelCannon(this, Dir);
    }
}
