using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Pets.Storm;

/// <summary>The storm around the pet. It hurts all who stand in it, and calls lightning down on a few of them.</summary>
public sealed class GodThunderEff : LastingArea
{
    private GodThunder _weapon = null!;
    private float _curThunderTime;

    public void Init(GodThunder weapon)
    {
        (_weapon, _curThunderTime) = (weapon, 0);
        InitBaseData(weapon);
        InitArea(weapon.range, weapon.fieldIntervals);
    }

    /// <summary>One of its bolts has come down.</summary>
    internal void Strike(IAtkable target)
    {
        var amount = (int)(_weapon.thunderDmg * damage);
        _weapon.PlayHitSound();
        if (_weapon.thunderDmgRange > 0)
        {
            OverlapCircleDamage(_weapon.thunderDmgRange, amount, _weapon.thunderBuff);
            return;
        }

        target.AddBuffCustom(owner, _weapon.thunderBuff);
        DamageEvent(target, amount);
    }

    protected override void OnLateUpdated(float seconds)
    {
        WPosition = _weapon.TF.Position;
        _curThunderTime += seconds;
        if (_curThunderTime >= _weapon.thunderIntervals)
        {
            _curThunderTime -= _weapon.thunderIntervals;
            CallBolts();
        }

        base.OnLateUpdated(seconds);
    }

    protected override void TimeOver()
    {
        _weapon.pet.AttackOver();
        base.TimeOver();
    }

    /// <summary>Each has the same chance, and nobody is struck twice.</summary>
    private void CallBolts()
    {
        var found = OverlapCircleAll(range);
        var bolts = _weapon.thunderAmount;
        for (var i = 0; i < found.Length && bolts > 0; i++)
        {
            if (!Utils.Probability(bolts, found.Length - i) || found[i].Object.Get<IAtkable>() is not { } target)
                continue;
            bolts--;
            var bolt = BattleEntityPool.Get<GodThunderBolt>(_weapon.ThunderRes, BattleEntityPool.EntityType.Effect);
            bolt?.Init(this, target, found[i].Object.Transform.Position);
        }
    }
}
