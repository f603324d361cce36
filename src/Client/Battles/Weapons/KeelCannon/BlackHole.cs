using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.KeelCannon;

/// <summary>
/// Draws enemies in and hurts them, and throws them out again in the end. A boss stays where he is; then the hole comes to him.
/// </summary>
public sealed class BlackHole : LastingArea
{
    private const float Near = 0.1f; // units: from here on the way in is straight

    /// <summary>How far the way in bends to the left, as a share of its length.</summary>
    public float CurveParam = 0.5f;

    /// <summary>Seconds in which an enemy is drawn in, or thrown out.</summary>
    public float CurveTime = 0.7f;

    /// <summary>Units a second at which it follows a boss.</summary>
    public float followSpeed = 10;

    private readonly List<ActorBase> _cacheActor = [];
    private KeelCannonWeapon _weapon = null!;
    private ActorBase? _followBoss;

    public void InitBalckHole(KeelCannonWeapon weapon)
    {
        _weapon = weapon;
        InitBaseData(weapon);
        InitArea(weapon.range, weapon.Interval);
        _cacheActor.Clear();
        _followBoss = null;
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_followBoss is { IsDead: true })
            _followBoss = null;
        if (_followBoss is { } boss && Vector2.Distance(boss.WPosition, WPosition) > 0.25f)
            WPosition += Vector2.Normalize(boss.WPosition - WPosition) * followSpeed * seconds;
        _cacheActor.RemoveAll(static actor => actor.IsDead); // before the pool gives them out as new monsters
        base.OnLateUpdated(seconds);
    }

    protected override void ProcessActor(Collider collider, IAtkable target)
    {
        if (target is not ActorBase actor)
            return; // crates stand fast
        if (actor.GetActorType == ActorType.EnemyBoss)
        {
            _followBoss ??= actor;
            return;
        }

        if (!_cacheActor.Contains(actor))
            _cacheActor.Add(actor);
        var way = WPosition - actor.WPosition;
        var bend = actor.WPosition + way / 2 + new Vector2(-way.Y, way.X) / 2 * CurveParam;
        actor.AddTweener(way.Length() / 2 < Near
            ? Stage.Tweens.Move(actor.Transform, WPosition, CurveTime).Ease(Ease.Linear)
            : Stage.Tweens.MoveAlong(actor.Transform, [bend, WPosition], CurveTime));
    }

    protected override void TimeOver()
    {
        if (_weapon.BalckHoleExplode)
            OverlapCircleDamage(_weapon.range, amount: 0);
        // The pulls run out unseen below the throw. Ended here, they would uncover for a moment where an older hole has led.
        foreach (var actor in _cacheActor)
        {
            if (actor is not { IsDead: false, poolState: false })
                continue;
            var landing = WPosition + Utils.RandomPosInRange(range * 1.5f, range);
            actor.AddTweener(Stage.Tweens.Move(actor.Transform, landing, CurveTime).Ease(Ease.Linear));
        }

        _weapon.HoleClosed(WPosition);
        base.TimeOver();
    }
}
