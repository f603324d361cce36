/*
 * Flies from one enemy to another, hurting each one it reaches and giving it buffs. InitLighting
 * sets the count and clears the target; CustomUpdate then moves, strikes and asks GetNewTarget for
 * the next. The effect clears itself once the count is used up or no target comes back.
 */
using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Equipment;

/// <summary>Lightning that leaps from enemy to enemy.</summary>
public sealed class EquipEff_Lighting : EquipmentEffIns
{
    private const float Near = 0.35f;

    /// <summary>How far it leaps.</summary>
    public float range = 8;

    /// <summary>Units per second.</summary>
    public float speed = 18;

    private readonly List<ActorBase> _within = [];
    private List<int> _buffIDs = [];
    private ActorBase? _target;
    private int _chainCount;

    /// <param name="count">Enemies that it strikes at most.</param>
    /// <param name="buffIds">What each of them gets.</param>
    public void InitLighting(Hero hero, int count, float hurtRate, List<int> buffIds)
    {
        InitEff(hero, hurtRate);
        (_chainCount, _buffIDs, _target) = (count, buffIds, null);
        SetEffect(hero.WPosition, autoReturn: false);
    }

    protected override void CustomUpdate(float seconds)
    {
        // A target that died or went back to the pool on the way is dropped unhurt, and another is
        // chosen in the same step.
        if (_target is { IsDead: false, poolState: false } target)
        {
            var way = target.WPosition - WPosition;
            // Capped so that it can't overshoot: at speed 18, 0.02 seconds give 0.36 units, or
            // less if the target is nearer.
            var step = MathF.Min(speed * seconds, way.Length());
            // Normalizing a zero vector would give NaN and spoil the position.
            if (step > 0)
                WPosition += Vector2.Normalize(way) * step;
            if (Vector2.Distance(WPosition, target.WPosition) >= Near)
                return;
            target.Hurt(damage, owner.Atk);
            target.AddBuff(_buffIDs, owner);
        }

        // Choices are counted, not hits: a count of 2 allows two targets, and the third choice
        // ends it.
        _target = _chainCount-- > 0 ? GetNewTarget() : null;
        if (_target == null)
            Clear();
    }

    /// <summary>Anybody else in view and near enough.</summary>
    private ActorBase? GetNewTarget()
    {
        _within.Clear();
        foreach (var seen in Battle.Instance.ViewMonsterList)
        {
            // Just the latest target is left out, so the bolt may return to an earlier one.
            if (seen.Get<ActorBase>() is { } actor && actor != _target && Vector2.Distance(actor.WPosition, WPosition) < range)
                _within.Add(actor);
        }

        return Utils.RandomList(_within);
    }
}
