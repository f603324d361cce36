/*
 * Flies a missile to a fixed point, not after a moving target. InitUAV reads the missile's
 * position, so it must be in place before the call. It then flies straight until forcedirtime is
 * over, bends its heading in each physics step, and bursts and returns to the pool on arrival.
 */
using System.Numerics;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battle.Weapons.UAV;

/// <summary>Sets off to one side, curves in and bursts at its place.</summary>
public sealed class HomingMissile : DamageCustom
{
    /// <summary>Seconds until it turns towards its place.</summary>
    public float forcedirtime = 0.15f;

    public string HomingMissileExplodeAnim = "HomingMissileExplode";

    private UAVWeapon _weapon = null!;
    private Body _rb = null!;
    private Vector2 _target;
    private Vector2 _heading;
    private float _dirtime;

    public void InitUAV(UAVWeapon weapon, Vector2 target)
    {
        (_weapon, _target, _dirtime) = (weapon, target, 0);
        InitBaseData(weapon);
        var way = target - WPosition;
        var side = Utils.Probability(1, 2) ? 1 : -1;
        // Square to the way, on a random side: a way of (3, 4) gives (0.8, -0.6) or (-0.8, 0.6). A
        // zero way has no direction, hence the fixed one.
        _heading = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(new Vector2(way.Y, -way.X)) * side;
    }

    protected override void OnWoken() => _rb = Get<Body>()!;

    protected override void OnPhysicsStep(float seconds)
    {
        var way = _target - WPosition;
        // Near enough to arrive within this step: at speed 10 and 0.02 seconds, 0.2 units. Without
        // this it could overshoot and circle its place.
        if (way.Length() <= speed * seconds)
        {
            Explode();
            return;
        }

        _dirtime += seconds;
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
            OverlapCircleDamage(_weapon.DmgRange, amount: 0);
        BattleEntityPool.Release(this);
    }
}
