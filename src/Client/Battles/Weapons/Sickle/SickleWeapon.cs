namespace Gloamfield.Client.Battles.Weapons.Sickle;

/// <summary>Throws sickles forward and backward in turn, along the way that the hero faces. They cut through all in their way.</summary>
public class SickleWeapon : BaseWeapon
{
    private const float Interval = 0.15f; // seconds from one to the next

    public SickleData data = null!;

    private bool _hasHealed;

    public override WeaponType GetWeaponType() => WeaponType.Sickle;

    /// <summary>The first hit of each emission may heal the hero.</summary>
    internal bool TakeHeal()
    {
        var mayHeal = !_hasHealed;
        _hasHealed = true;
        return mayHeal;
    }

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level] + EffectAmount;
        Distance = data.Distance[Level];
    }

    protected override void SpecialEffect1() => EffectAmount = 1;

    protected override void SpecialEffect2() => EffectDestoryDistance = 5;

    protected override void SpecialEffect3() => EffectLifeRecovery = 0.03f;

    protected override void Emitter()
    {
        _hasHealed = false;
        StartVolley(Amount, Interval, Dir);
    }

    protected override void Shoot(int index, Vector2 towards)
    {
        if (index % 2 == 1)
            towards = -towards;
        PlayMultipleEmitSound();
        Launch<Sickle>(ResName, TF.Position)?.InitSickle(this, towards, Distance);
        if (EffectDestoryDistance > 0) // a second one, that flies farther
            Launch<Sickle>(ResOtherName, TF.Position)?.InitSickle(this, towards, Distance + EffectDestoryDistance);
    }
}
