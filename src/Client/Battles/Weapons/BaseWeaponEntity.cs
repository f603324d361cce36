using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;
using Gloamfield.Engine;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>
/// What a weapon puts into the arena to do its damage: a shot, a blade, a burning place. It takes the weapon's numbers as they
/// are when it is set up, and returns to the pool when it is done; a few stay with their weapon and are only switched on and off.
/// </summary>
public abstract class BaseWeaponEntity : ActorEntity
{
    private const float WeaponStayTime = 2; // seconds that a shot may hang in a fence

    private Collider[]? _results; // an own one: a hit may set off another's question

    private float _stayTime;
    private bool _stuck;
    private bool _customSet;

    /// <summary>The weapon that made it.</summary>
    public BaseWeapon? parent { get; private set; }

    public ActorBase owner { get; private set; } = null!;

    protected int damage { get; set; }

    /// <summary>What each of its hits does of the weapon's.</summary>
    protected float HitShare { get; private set; } = 1;

    /// <summary>Seconds.</summary>
    protected float duration { get; set; }

    /// <summary>A diameter.</summary>
    protected float range { get; set; }

    protected float speed { get; set; }

    /// <summary>It is as large as the weapon's range. Those with a size of their own clear it.</summary>
    protected bool modifySize { get; set; } = true;

    /// <summary>Set up and in flight.</summary>
    protected bool IsInit { get; set; }

    /// <summary>The layers that it looks for.</summary>
    protected uint layerMask { get; private set; }

    /// <summary>The tag of those that it hits.</summary>
    protected string actorTag { get; private set; } = "";

    /// <summary>Chooses its side: it hits enemies, or the hero.</summary>
    public void SetActorType(bool hitEnemy)
    {
        _customSet = true;
        SetTargets(hitEnemy);
    }

    public void SetPosition(Vector2 position) => WPosition = position;

    public void SetScale(float size) => Transform.LocalScale = new Vector2(size);

    /// <summary>It hangs in a fence, or is free again.</summary>
    public void WeaponStuck(bool enter)
    {
        _stayTime = 0;
        _stuck = enter;
    }

    /// <summary>Hurts everybody in a circle by a given amount.</summary>
    public void OverlapCircleDamage(float diameter, int amount, int buffId = 0)
    {
        foreach (var found in OverlapCircleAll(diameter))
        {
            if (found.Object.Get<IAtkable>() is not { } target)
                continue;
            if (buffId > 0)
                target.AddBuffCustom(owner, buffId);
            DamageEvent(target, amount);
        }
    }

    public override void OnReleasePool()
    {
        base.OnReleasePool();
        IsInit = false;
        _stuck = false;
    }

    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        PoolHideEntity = true;
    }

    /// <summary>Takes over what the weapon can do now.</summary>
    protected void InitBaseData(BaseWeapon weapon)
    {
        parent = weapon;
        owner = weapon.Owner;
        damage = weapon.damage;
        HitShare = 1;
        duration = weapon.duration;
        range = weapon.range;
        speed = weapon.speed;
        if (!_customSet)
            SetTargets(hitEnemy: true);
        if (modifySize)
            SetScale(range);
        FadeOut();
    }

    /// <summary>
    /// Everybody on its layers within a circle; valid until its next question. Enemies are hit wherever their bodies reach into it, the
    /// hero only where he stands in it: he must be able to see whether he does.
    /// </summary>
    protected ReadOnlySpan<Collider> OverlapCircleAll(float diameter)
    {
        _results ??= new Collider[512];
        var count = Stage.Physics.OverlapCircle(WPosition, diameter / 2, layerMask, _results);
        if (actorTag != Const.HeroTag)
            return _results.AsSpan(0, count);
        var standing = 0;
        for (var i = 0; i < count; i++)
        {
            if (RangeDetect.CircleAttack(_results[i].Transform.Position, WPosition, diameter / 2))
                _results[standing++] = _results[i];
        }

        return _results.AsSpan(0, standing);
    }

    /// <summary>Hits a target and counts it for the weapon.</summary>
    /// <param name="amount">0 hits with all that the weapon does now; otherwise the target only loses so much.</param>
    protected virtual void DamageEvent(IAtkable target, int amount = 0)
    {
        parent?.RecordDamage(amount > 0 ? amount : damage);
        if (parent != null && amount < 1)
            target.TakeDamage(owner, parent, HitShare);
        else
            target.TakeDamage(owner, amount > 0 ? amount : damage, null);
    }

    /// <summary>Something touched a target. Kinds of shots add what they do then.</summary>
    /// <param name="contact">For solid shots.</param>
    protected virtual void HitEvent(IAtkable target, Contact? contact) => DamageEvent(target);

    /// <summary>Called for each target after it was hit.</summary>
    protected virtual void ProcessActor(Collider collider, IAtkable target) { }

    /// <summary>A hit gives the owner health back, if the weapon does that.</summary>
    protected void LifeRecovery()
    {
        if (parent is { EffectLifeRecovery: > 0 })
            owner.RecoveryHp((int)MathF.Ceiling(parent.EffectLifeRecovery * owner.MaxHp));
    }

    /// <summary>All its hits do so much of what the weapon's do.</summary>
    protected void SetHitShare(float share)
    {
        HitShare = share;
        damage = (int)MathF.Ceiling(damage * share);
    }

    /// <summary>Its own hits grow by a share.</summary>
    protected void DamageUp(float up)
    {
        HitShare *= 1 + up;
        damage = (int)MathF.Ceiling(damage * (1 + up));
    }

    /// <summary>Whether it has hung in a fence for too long.</summary>
    protected bool CheckStuckState(float seconds)
    {
        if (!_stuck)
            return false;
        _stayTime += seconds;
        return _stayTime > WeaponStayTime;
    }

    private void SetTargets(bool hitEnemy)
    {
        layerMask = hitEnemy ? Const.Layer.EnemyLayerMask : Const.Layer.HeroLayerMask;
        actorTag = hitEnemy ? Const.EnemyTag : Const.HeroTag;
    }
}
