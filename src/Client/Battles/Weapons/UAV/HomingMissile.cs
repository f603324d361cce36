/*
 * Steers a missile to a point fixed at launch, not to a moving enemy. InitUAV sets that point and
 * a sideways heading, OnPhysicsStep turns and moves the body, and Explode deals the damage and
 * hands the missile back to the pool after a delay. IsInit lets the steps run only between set-up
 * and blast.
 */
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.UAV;

/// <summary>Sets off to one side, curves in and bursts at its place.</summary>
public sealed class HomingMissile : DamageCustom
{
    /// <summary>Seconds until it turns towards its place.</summary>
    public float forcedirtime = 0.15f;

    /// <summary>Seconds from its blast until it is gone: its trail fades meanwhile.</summary>
    public float HitDestoryTime = 0.117f;

    /// <summary>Its picture.</summary>
    public SceneObject root = null!;

    public string HomingMissileExplodeAnim = "HomingMissileExplode";

    private UAVWeapon _weapon = null!;
    private Body _rb = null!;
    private Vector2 _target;
    private Vector2 _heading;
    private float _dirtime;
    private Action<float>? _release;

    public void InitUAV(UAVWeapon weapon, Vector2 target)
    {
        (_weapon, _target, _dirtime) = (weapon, target, 0);
        InitBaseData(weapon);
        root.Active = IsInit = true;
        var way = target - WPosition;
        var side = Utils.Probability(1, 2) ? 1 : -1;
        // At right angles to the way, on a random side. A zero way cannot be normalised, so it
        // gets a fixed heading.
        _heading = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(new Vector2(way.Y, -way.X)) * side;
    }

    protected override void OnWoken() => _rb = Get<Body>()!;

    protected override void OnPhysicsStep(float seconds)
    {
        if (!IsInit)
            return;
        var way = _target - WPosition;
        // Bursts once a single step covers what is left, so it cannot overshoot and circle back.
        if (way.Length() <= speed * seconds)
        {
            Explode();
            return;
        }

        _dirtime += seconds;
        // The sine scales the turn: full angulaSpeed at 90 degrees off course, none when on
        // course.
        var side = -MathF.Sin(float.DegreesToRadians(Utils.Math.VectorAngle(_heading, way)));
        _heading = Utils.Math.VecRotateRoundDir(_heading, side * _weapon.angulaSpeed * seconds);
        // With heading (1, 0) and way (-1, 0) the sum is (-0.01, 0), which still normalises; equal
        // weights would give zero.
        if (_dirtime >= forcedirtime)
            _heading = Vector2.Normalize(_heading + Vector2.Normalize(way) * 1.01f); // half the way round; never nowhere
        Transform.Right = _heading;
        _rb.Velocity = _heading * speed;
    }

    private void Explode()
    {
        SimplePlayEffect(HomingMissileExplodeAnim, WPosition, range);
        CastDamage();
        if (_weapon.DmgRange > 0)
        {
            SimplePlayEffect(_weapon.Eff_RangeDmgRes, WPosition, _weapon.DmgRange);
            OverlapCircleDamage(_weapon.DmgRange, amount: 0);
        }

        // Clearing IsInit keeps later physics steps from exploding it again while it waits for
        // release.
        root.Active = IsInit = false;
        _rb.Velocity = Vector2.Zero;
        SchedulerTrigger(HitDestoryTime, _release ??= _ => BattleEntityPool.Release(this));
    }
}
