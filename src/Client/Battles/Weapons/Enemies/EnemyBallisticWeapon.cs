using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Fires patterns of shots: its own, and those that other weapons of the same enemy and its own shots lend it.</summary>
public sealed class EnemyBallisticWeapon : EnemyFanWeapon<EnemyBallisticData>
{
    public override WeaponType GetWeaponType() => WeaponType.EnemyBallistic;

    /// <summary>Fires a pattern.</summary>
    /// <param name="manual">All of it from the given place, not from the weapon.</param>
    public void ManualEmitter(Vector2 from, EnemyBallisticData pattern, bool manual)
    {
        if (IsDestroyed || !Object.IsActiveInScene)
            return;
        if (AimFrom(from) is not { } aim)
            return;
        if (pattern.ballisticType is BallisticType.Tracking or BallisticType.CurveTracking)
        {
            for (var i = 0; i < pattern.OneCount; i++)
                Plan(pattern, i * MathF.Max(pattern.Interval, LeastPause), from, aim, manual);
        }
        else
        {
            PlanFan(pattern, from, aim, byLine: pattern is { LineInterval: > 0, Interval: > 0 }, pause: LeastPause, manual);
        }
    }

    // A shot takes its numbers from the pattern that it belongs to

    public int GetCustomDamage(EnemyBallisticData pattern) => (int)MathF.Ceiling(pattern.DmgParams[0] * Owner.Atk);

    public float GetCustomSpeed(EnemyBallisticData pattern) => pattern.Speed[0];

    public float GetCustomRange(EnemyBallisticData pattern) => pattern.Range[0];

    /// <summary>Who shoots as he dies has no animation for that: his row names what can be seen instead.</summary>
    protected override void Emitter()
    {
        ActorEntity.SimplePlayEffect(ResName, Owner);
        base.Emitter();
    }

    protected override void GetData()
    {
        base.GetData();
        if (data == null)
            return;
        Distance = data.Distance;
        Passthrough = data.passthrough;
    }

    protected override void ThrowAll() => ManualEmitter(TF.Position, data!, manual: false);

    protected override void ThrowOne(in Throw next)
    {
        if (Launch<EnemyBallistic>(next.Fan.BallisticRes, next.Manual ? next.From : TF.Position) is not { } shot)
            return;
        PlayMultipleEmitSound();
        shot.InitEnemyBallistic(this, next.Fan, next.Towards, TF.Position);
    }
}
