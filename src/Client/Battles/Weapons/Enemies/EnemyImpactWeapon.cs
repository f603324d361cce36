using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Charges straight ahead, along a mark that is seen before. What hurts is the body that comes.</summary>
public sealed class EnemyImpactWeapon : EnemyBaseWeapon<EnemyImpactData>
{
    private const float WallReach = 0.1f; // between the body and a fence that stops it

    private Vector2 _way;
    private float _left;
    private float _ballisticTime;
    private float _effectTime;
    private bool _isRunning;
    private Effect? _effect;

    public override WeaponType GetWeaponType() => WeaponType.EnemyImpact;

    protected override void Emitter()
    {
        if (data == null)
            return;
        _isRunning = false;
        WindUp(slowFor: data.warningTime, mayHold: false);
        ShowOnOwner(data.HoldEffect);
        Owner.FollowRectWarinig(data.ImpactDistance, data.warningTime, data.LockTime);
        StrikeAfterWarning();
    }

    protected override void Strike()
    {
        Owner.SetSpeedHold(1);
        var mark = SettleMark();
        if (!Battle.Instance.CheckHeroVaild)
        {
            ImpactOver();
            return;
        }

        _way = mark?.Ahead ?? Transform.Direction(Transform.AngleOf(HeroMiddle!.Value - Owner.Middle));
        _left = data!.ImpactDistance;
        _ballisticTime = _effectTime = 0;
        _isRunning = true;
        Owner.SetHold(true); // it does not walk by itself
        PlayAnimation(data.AnimNameEx);
        ShowOnOwner(data.ImpactEffect);
    }

    /// <summary>In steps of the physics, so that it runs exactly as far as it has said.</summary>
    protected override void OnPhysicsStep(float seconds)
    {
        if (!_isRunning)
            return;
        var isAtFence = Stage.Physics.RayCast(Owner.Middle, _way, Owner.BodyRadius + WallReach, Const.Layer.FenceLayerMask, out _);
        if (Owner.IsDead || _left <= 0 || isAtFence)
        {
            ImpactOver();
            return;
        }

        DropOnTheWay(seconds);
        var step = MathF.Min(data!.ImpactSpeed * seconds, _left);
        Owner.rgdb2d.Velocity = _way * (step / seconds);
        _left -= step;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ShowOnOwner("");
    }

    private void ImpactOver()
    {
        _isRunning = false;
        ClearMark();
        ShowOnOwner("");
        Owner.StopMove();
        Owner.SetHold(false);
        Release();
    }

    private void DropOnTheWay(float seconds)
    {
        if (IsDue(ref _ballisticTime, data!.BallisticDataIntarvalTime, seconds) && data.triggerData != null)
            (Owner as Enemy)?.Weapon?.ManualEmitterBallistic(TF.Position, data.triggerData);
        if (IsDue(ref _effectTime, data.EffectIntarvalTime, seconds))
            LeaveTrap(data.EffectRes, Owner.WPosition, damage);
    }

    private static bool IsDue(ref float time, float interval, float seconds)
    {
        if (interval <= 0 || (time += seconds) < interval)
            return false;
        time -= interval;
        return true;
    }

    /// <summary>Takes the place of what was shown before; an empty name only ends that.</summary>
    private void ShowOnOwner(string effect)
    {
        if (_effect?.ParentEntity == Owner)
            BattleEntityPool.Release(_effect);
        _effect = ActorEntity.SimplePlayEffect(effect, Owner, autoDelete: false);
    }
}
