using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>An enemy's shot. It ends at the hero, at a fence or after its way, and may leave more behind than it was.</summary>
public sealed class EnemyBallistic : Ballistic
{
    private const float ReboundReach = 0.7f;
    private const float WallReach = 0.3f;
    private const float LeastSeen = 0.3f; // of its size
    private const float IsGrownAt = 0.9f; // units from the shooter

    /// <summary>What is seen of it. It grows on its way out of the shooter, whom a whole volley would hide.</summary>
    public Transform Picture = null!;

    private EnemyBallisticWeapon _weapon = null!;
    private EnemyBallisticData _data = null!;
    private Vector2 _heading;
    private Vector2 _center;
    private float _turned; // radians, of a spiral
    private bool _isOver;
    private Action<float>? _blast;

    /// <summary>Sends it off from where it is.</summary>
    /// <param name="center">Where the shooter stands; a spiral turns around it.</param>
    public void InitEnemyBallistic(EnemyBallisticWeapon weapon, EnemyBallisticData pattern, Vector2 towards, Vector2 center)
    {
        (_weapon, _data, _heading, _center) = (weapon, pattern, towards, center);
        (_isOver, _turned) = (false, 0);
        InitData(weapon, weapon.Owner, towards, pattern.FixedSelfAngle);
        destoryByDistance = true;
        destroyDistance = pattern.Distance;
        damage = weapon.GetCustomDamage(pattern);
        speed = weapon.GetCustomSpeed(pattern);
        range = weapon.GetCustomRange(pattern);
        SetScale(range);
        HitDestory = pattern.passthrough < 1;
        usePassthough = !HitDestory;
        StayDamage = pattern.dmgInterval > 0;
        StayDamageInterval = pattern.dmgInterval;
        if (pattern.ballisticType == BallisticType.Curve)
            WPosition = _center;
    }

    public override void Destoryexternal() => base.DestoryThis();

    protected override void FixedUpdateCustom(float seconds)
    {
        Picture.LocalScale = new Vector2(Math.Clamp(Vector2.Distance(WPosition, _center) / IsGrownAt, LeastSeen, 1));
        switch (_data.ballisticType)
        {
            case BallisticType.Normal:
                MeetWalls();
                break;
            case BallisticType.Curve:
                _turned += speed * seconds;
                var angle = MathF.Atan2(_heading.Y, _heading.X) + (_data.clockwise ? _turned : -_turned);
                var place = _center + Utils.GetCircularPosition(angle, _data.RotRadiusSpeed * _turned);
                Towards = (place - WPosition) / (speed * seconds);
                MeetWalls();
                break;
            default:
                FollowHero();
                break;
        }
    }

    protected override void CustomTriggerEnter(Collider other)
    {
        if (!_data.Strong && other.Object.Get<IAtkable>() == null) // a ball that guards the hero
            DestoryThis();
    }

    protected override void DestoryThis()
    {
        if (_isOver)
            return;
        _isOver = true;
        IsInit = false;
        if (_data.triggerData != null)
            _weapon.ManualEmitter(WPosition, _data.triggerData, manual: true);
        _weapon.LeaveTrap(_data.EffectRes, WPosition, damage);
        if (_data.ExplodeRange > 0)
        {
            SimplePlayEffect(_data.ExplodeRes, WPosition);
            if (_data.ExplodeDmgTime > 0)
            {
                SchedulerTrigger(_data.ExplodeDmgTime, _blast ??= _ => Blast());
                return;
            }

            OverlapCircleDamage(range, 0);
        }

        base.DestoryThis();
    }

    private void Blast()
    {
        OverlapCircleDamage(range, 0);
        base.DestoryThis();
    }

    private void FollowHero()
    {
        if (!Battle.Instance.CheckHeroVaild)
        {
            Towards = Vector2.Zero; // it waits for the next one
            return;
        }

        var way = Battle.Instance.controlHero.Middle - WPosition;
        var wanted = way == Vector2.Zero ? _heading : Vector2.Normalize(way);
        _heading = _data.ballisticType == BallisticType.Tracking ? wanted : Vector2.Lerp(_heading, wanted, _data.CurveTrackingLerpVal);
        Towards = _heading; // shorter than 1 while it bends: it slows down
        if (!_data.FixedSelfAngle && _heading != Vector2.Zero)
            Transform.Right = _heading;
    }

    private void MeetWalls()
    {
        var way = Towards == Vector2.Zero ? _heading : Vector2.Normalize(Towards);
        var reach = _data.rebound ? ReboundReach : WallReach;
        if (!Stage.Physics.RayCast(WPosition, way, reach, Const.Layer.EnemyBlockLayerMask, out var wall))
            return;
        if (_data.rebound)
            Towards = Vector2.Reflect(Towards, wall.Normal);
        else
            DestoryThis();
    }
}
