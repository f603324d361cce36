/*
 * Emitter starts the wind-up and shows the mark, and Strike then fixes place and direction for the
 * blow. A standing blow hurts through its effect's hit event, while a running one is moved along
 * the rectangle by OnLateUpdated and hurts as it reaches the hero. Both end in HurtOnGround, which
 * picks the test for the shape, and both clear the mark.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>Marks a piece of ground and strikes it: the hero is hurt who still stands there.</summary>
public sealed class EnemyAreaInstantWeapon : EnemyBaseWeapon<EnemyAreaInstantData>
{
    private const float RunSeconds = 0.5f; // of a blow that runs along its rectangle

    private Vector2 _place;
    private Vector2 _ahead;
    private Effect? _running;
    private float _runs; // seconds
    private bool _hasHurt;
    private Action? _hurt;

    public override WeaponType GetWeaponType() => WeaponType.EnemyAreaInstant;

    protected override void Emitter()
    {
        if (data == null)
            return;
        WindUp(slowFor: data.warningTime);
        Owner.ShowAreaWarning(data.Area, data.warningTime, data.targetRound, data.WarningFollow, data.LockTime);
        StrikeAfterWarning();
    }

    protected override void Strike()
    {
        (_place, _ahead) = SettleMark() ?? Aim();
        Owner.SetHold(false);
        Release();
        // Without a picture there is no hit event and no run, so nobody is hurt; only the mark has
        // to go.
        if (ResName == "" || BattleEntityPool.Get<Effect>(ResName, BattleEntityPool.EntityType.Effect) is not { } blow)
        {
            ClearMark();
            return;
        }

        PlayMultipleEmitSound();
        blow.SetEffect(_place);
        blow.Transform.LocalScale = SizeOf(data!);
        if (data!.AreaType != AreaInstantType.Circular)
            blow.Transform.Right = _ahead;
        if (data.RectShapeEffectMove)
            (_running, _runs, _hasHurt) = (blow, 0, false);
        else
            blow.SetHitEvent(_hurt ??= Hurt);
    }

    /// <summary>A blow that runs along its strip hurts when it comes by.</summary>
    protected override void OnLateUpdated(float seconds)
    {
        if (_running == null)
            return;
        _runs += seconds;
        // Capped at the full length: with a shapeX of 6 it is 3 units along after a quarter of a
        // second, and never beyond 6.
        _running.WPosition = _place + _ahead * (data!.shapeX * MathF.Min(_runs / RunSeconds, 1));
        if (!_hasHurt && Battle.Instance.CheckHeroVaild
            && RangeDetect.CircleAttack(Battle.Instance.controlHero.WPosition, _running.WPosition, data.shapeY / 2))
        {
            // Set before the blow is dealt, so a run gets one try, even if HurtOnGround refuses
            // it.
            _hasHurt = true;
            HurtOnGround();
        }

        // Asked after the hit test, so that the far end of the strip is still tested in the last
        // step.
        if (_runs < RunSeconds)
            return;
        _running.Clear();
        _running = null;
        ClearMark();
    }

    /// <summary>The pictures of blows are one unit large. One that runs along its strip is as wide as that.</summary>
    private static Vector2 SizeOf(EnemyAreaInstantData blow) => blow.AreaType switch
    {
        AreaInstantType.Circular => new(2 * blow.shapeX),
        AreaInstantType.Rect => new(blow.RectShapeEffectMove ? blow.shapeY : blow.shapeX, blow.shapeY),
        _ => new(blow.shapeX),
    };

    /// <summary>For a blow without a warning.</summary>
    private (Vector2 Place, Vector2 Ahead) Aim()
    {
        var hero = data!.targetRound && Battle.Instance.controlHero is { } target ? target.WPosition : Owner.WPosition;
        var way = hero - Owner.WPosition;
        // A circle lies on its target, while the other shapes start at the enemy. A zero way is
        // kept as it is, because normalizing it would give NaN.
        return (data.AreaType == AreaInstantType.Circular ? hero : Owner.WPosition, way == Vector2.Zero ? way : Vector2.Normalize(way));
    }

    private void Hurt()
    {
        ClearMark();
        HurtOnGround();
    }

    private void HurtOnGround()
    {
        // Asked at the moment of the hurt, which comes later than Strike. The shape is tested from
        // the stored place, so a hero who has left the ground by then can escape.
        if (!MayStrike)
            return;
        if (data!.AreaType == AreaInstantType.Circular)
            Owner.CircleRangeHurt(this, data.shapeX, _place);
        else if (data.AreaType == AreaInstantType.Rect)
            Owner.RectHurt(this, data.shapeX, data.shapeY, _place, _place + _ahead);
        else
            Owner.SectorHurt(this, data.shapeX, data.shapeY, _place, _place + _ahead);
    }
}
