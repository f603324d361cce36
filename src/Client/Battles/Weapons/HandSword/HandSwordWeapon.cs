using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.HandSword;

/// <summary>Throws knives at whoever is nearest.</summary>
public class HandSwordWeapon : BaseWeapon
{
    private const float CratesWithin = 4; // units: a crate so near comes first
    private const int Splinters = 3;

    public HandSwordData data = null!;

    /// <summary>What its first special effect makes of the damage.</summary>
    public float Eff_DmgUpRate = 1.1f;

    private int _divisionAmount; // knives that fly on from each hit

    public override WeaponType GetWeaponType() => WeaponType.HandSword;

    /// <summary>Splits a knife that has hit: new ones fly on from there, and never split again.</summary>
    internal void Split(Vector2 from, int count)
    {
        for (; count > 0; count--)
            Throw(from, wanted: null, divisionAmount: 0);
    }

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
        Passthrough = data.PassThrough[Level];
    }

    protected override void SpecialEffect1() => damageModify = Eff_DmgUpRate;

    protected override void SpecialEffect2() => Levelup();

    protected override void SpecialEffect3() => _divisionAmount = Splinters;

    protected override void Emitter() => StartVolley(Amount, data.Intervals[Level]);

    protected override void Shoot(int index, Vector2 towards) => Throw(TF.Position, Owner.NearestEnemy, _divisionAmount);

    private void Throw(Vector2 from, ActorBase? wanted, int divisionAmount)
    {
        var target = Battle.Instance.GetBrokenItem(CratesWithin)
            ?? (wanted is { IsDead: false } ? wanted.Object : Owner.GetRandomEnemy());
        PlayMultipleEmitSound();
        Launch<HandSword>(ResName, from)?.InitHandSword(this, target == null ? Direction : DirectionTo(target, from), divisionAmount);
    }
}
