using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Marks a piece of ground and strikes it: the hero is hurt who still stands there.</summary>
public sealed class EnemyAreaInstantWeapon : EnemyBaseWeapon<EnemyAreaInstantData>
{
    private const float RunSeconds = 0.5f; // of a blow that runs along its rectangle

    private Vector2? _marked;
    private Vector2 _target;
    private Action? _hurt;

    public override WeaponType GetWeaponType() => WeaponType.EnemyAreaInstant;

    protected override void Emitter()
    {
        if (data == null)
            return;
        WindUp(slowFor: data.warningTime);
        _marked = Owner.ShowAreaWarning(data.Area, data.warningTime, data.targetRound, data.WarningFollow, data.LockTime);
        AimUntilLocked();
        StrikeAfterWarning();
    }

    protected override void Strike()
    {
        Owner.SkillRangeDetect.ClearCircle();
        Owner.SetHold(false);
        Release();
        if (ResName == "" || BattleEntityPool.Get<Effect>(ResName, BattleEntityPool.EntityType.Effect) is not { } blow)
            return;
        PlayMultipleEmitSound();
        var target = Target();
        if (data!.AreaType == AreaInstantType.Circular)
            blow.SetEffect(target);
        else
            ShowFromOwner(blow, target);
        blow.Transform.LocalScale = SizeOf(data);
        _target = target;
        blow.SetHitEvent(_hurt ??= Hurt);
    }

    /// <summary>The pictures of blows are one unit large. One that runs along its strip is as wide as that.</summary>
    private static Vector2 SizeOf(EnemyAreaInstantData blow) => blow.AreaType switch
    {
        AreaInstantType.Circular => new(2 * blow.shapeX),
        AreaInstantType.Rect => new(blow.RectShapeEffectMove ? blow.shapeY : blow.shapeX, blow.shapeY),
        _ => new(blow.shapeX),
    };

    private void Hurt()
    {
        if (!MayStrike)
            return;
        if (data!.AreaType == AreaInstantType.Circular)
            Owner.CircleRangeHurt(this, data.shapeX, _target);
        else if (data.AreaType == AreaInstantType.Rect)
            Owner.RectHurt(this, data.shapeX, data.shapeY, _target);
        else
            Owner.SectorHurt(this, data.shapeX, data.shapeY, _target);
    }

    /// <summary>Where the mark lies, or where the hero was when the aim was locked.</summary>
    private Vector2 Target()
    {
        if (!data!.targetRound)
            return Owner.WPosition;
        if (!data.WarningFollow && _marked is { } marked)
            return marked;
        return Locked ?? Battle.Instance.controlHero?.WPosition ?? Owner.WPosition;
    }

    private void ShowFromOwner(Effect blow, Vector2 target)
    {
        var way = target - Owner.WPosition;
        blow.SetEffect(Owner.WPosition, autoReturn: !data!.RectShapeEffectMove);
        if (way == Vector2.Zero)
            return;
        blow.Transform.Rotation = Transform.AngleOf(way);
        if (data.RectShapeEffectMove)
        {
            var end = Owner.WPosition + Vector2.Normalize(way) * data.shapeX;
            var run = Stage.Tweens.Move(blow.Transform, end, RunSeconds);
            blow.AutoKillTweener(run.OnDone(blow, static blow => BattleEntityPool.Release(blow)));
        }
    }
}
