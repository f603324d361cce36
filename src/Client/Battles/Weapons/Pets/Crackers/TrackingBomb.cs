namespace Gloamfield.Client.Battles.Weapons.Pets.Crackers;

/// <summary>Fires a volley of bombs at whoever matters most.</summary>
public class TrackingBomb : PetBaseWeapon
{
    private const float WaitShootTime = 0.2f; // seconds from one to the next

    public TrackingBombData data = null!;

    /// <summary>Bombs that its first special effect adds.</summary>
    public int Eff_Amount = 1;

    /// <summary>With its second, a bomb that came out of another flies through so many.</summary>
    public int Eff_Penetrate = 999;

    /// <summary>One of the bombs that it fired has ended there.</summary>
    internal virtual void BombEnded(Vector2 place) { }

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amounts[Level] + EffectAmount;
        Passthrough = data.Passthrough[Level];
    }

    protected override void SpecialEffect1() => EffectAmount = Eff_Amount;

    protected override void SpecialEffect2() => EffectpassthroughAmout = Eff_Penetrate;

    protected override void Emitter() => StartVolley(Amount, WaitShootTime);

    protected override void Shoot(int index, Vector2 towards)
    {
        if (Battle.Instance.GetPriorityTarget() is not { } target)
            return;
        PlayMultipleEmitSound();
        Launch<TrackingBombEff>(ResName, TF.Position)?.Init(this, target.Transform.Position);
    }
}
