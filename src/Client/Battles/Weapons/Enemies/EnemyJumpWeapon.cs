/*
 * Runs an enemy's leap as a chain of timed phases that share _landing. Emitter holds the enemy and
 * sends it up by a tween, whose end calls Hide; OnLateUpdated then moves the landing point until
 * _hiddenFor runs out and calls Fall. The tween of the fall ends in FallEvent, which deals the
 * blow and undoes the hold and the aloft state.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Leaps out of sight. A mark creeps after the hero, and the enemy comes down on it.</summary>
public sealed class EnemyJumpWeapon : EnemyBaseWeapon<EnemyJumpData>
{
    private CircleWarning? _mark;
    private Vector2 _landing;
    private float _hiddenFor;

    public override WeaponType GetWeaponType() => WeaponType.EnemyJump;

    private Enemy Enemy => (Enemy)Owner;

    protected override void Emitter()
    {
        if (data == null)
            return;
        Owner.SetHold(true);
        PlayAnimation(data.AnimName, data.JumpTime);
        Enemy.BecomeAloft(true);
        _landing = Owner.WPosition;
        Owner.AutoKillTweener(Stage.Tweens.Move(Owner.Transform, _landing + new Vector2(0, data.JumpHeight), data.JumpTime)
            .OnDone(this, static jump => jump.Hide()));
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_hiddenFor <= 0 || Owner.IsDead)
            return;
        // The step is capped at the distance left, so the mark can't overshoot: at speed 4 it
        // moves 0.4 in 0.1 seconds, but only 0.3 if the hero is that near. A way of zero has no
        // direction to normalize.
        if (Battle.Instance.CheckHeroVaild && Battle.Instance.controlHero.WPosition - _landing is var way && way != Vector2.Zero)
            _landing += Vector2.Normalize(way) * MathF.Min(speed * seconds, way.Length());
        if (_mark != null)
            _mark.WPosition = _landing;
        _hiddenFor -= seconds;
        if (_hiddenFor <= 0)
            Fall();
    }

    /// <summary>The mark stays until it has landed.</summary>
    private void Hide()
    {
        Owner.ShowArtRoot(false);
        // At least 0.01, since OnLateUpdated returns early at zero and would never reach Fall,
        // leaving the enemy hidden.
        _hiddenFor = MathF.Max(data!.warningTime, 0.01f);
        _mark = Owner.JumpCircularWarning(range, data.warningTime + data.JumpTime, _landing);
    }

    private void Fall()
    {
        _mark = null; // it lies still from now on
        Owner.WPosition = _landing + new Vector2(0, data!.JumpHeight);
        Owner.ShowArtRoot(true);
        Owner.AutoKillTweener(Stage.Tweens.Move(Owner.Transform, _landing, data.JumpTime).OnDone(this, static jump => jump.FallEvent()));
    }

    private void FallEvent()
    {
        Owner.SkillRangeDetect.ClearCircle();
        Enemy.BecomeAloft(false);
        Owner.SetHold(false);
        Release();
        PlayAnimation(data!.AnimNameEx);
        PlayMultipleEmitSound();
        ActorEntity.SimplePlayEffect(ResName, _landing, range);
        // The range is a width, so it is halved here: 3 hurts within 1.5 of the landing.
        Owner.CircleRangeHurt(this, range / 2, _landing);
        if (data.triggerData != null)
            Enemy.Weapon?.ManualEmitterBallistic(TF.Position, data.triggerData);
        LeaveTrap(data.EffectRes, _landing, damage);
    }
}
