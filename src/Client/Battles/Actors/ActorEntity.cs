using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>Everything that comes onto the battlefield as an entity: actors, shots, effects, walls.</summary>
public abstract class ActorEntity : LogicEntityBase
{
    private static readonly Vector2 Nowhere = new(-99999, 9999);

    private readonly TweenList _autoKillList = new();
    private int? _ownLayer;
    private bool _knowsFadeOut;

    /// <summary>Taken from the pool it stays switched off until its owner has placed it.</summary>
    public bool PoolHideEntity { get; protected set; }

    /// <summary>It is too rare to be kept: put back, it leaves the scene.</summary>
    public bool noPoolEntity { get; set; }

    /// <summary>It lies in the pool.</summary>
    public bool poolState { get; private set; }

    /// <summary>Game time at which it was put back.</summary>
    public double LastUseTime { get; internal set; }

    /// <summary>The collider of the entity's own object.</summary>
    public Collider? actorCollider { get; protected set; }

    public Vector2 WPosition
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    internal (BattleEntityPool.EntityType Type, string Name) PoolKey { get; set; }

    // Effects, taken from the pool

    /// <summary>Plays an effect at a place. A name may be empty.</summary>
    /// <param name="size">Its scale; without one it keeps that which it has.</param>
    public static Effect? SimplePlayEffect(string name, Vector2 position, float? size = null)
    {
        var effect = name == "" ? null : BattleEntityPool.Get<Effect>(name, BattleEntityPool.EntityType.Effect);
        effect?.SetEffect(position);
        if (size is { } scale && effect != null)
            effect.Transform.LocalScale = new Vector2(scale);
        return effect;
    }

    /// <summary>Plays an effect on an entity, which it follows.</summary>
    /// <param name="autoDelete">Off, whoever asked for it puts it back.</param>
    public static Effect? SimplePlayEffect(string name, ActorEntity parent, bool autoDelete = true)
    {
        var effect = name == "" ? null : BattleEntityPool.Get<Effect>(name, BattleEntityPool.EntityType.Effect, parent);
        effect?.SetParent(parent.Transform, autoDelete);
        return effect;
    }

    /// <summary>The tween ends when the entity goes back to the pool.</summary>
    public void AutoKillTweener(Tween tween) => _autoKillList.Add(tween);

    public void ClearTweener() => _autoKillList.KillAll();

    public void SetVisible(bool visible) => Object.Active = visible;

    /// <summary>Flies to the place on the field that lies under something on the screen.</summary>
    public void ToUINodeAnim(UiRect target, Action? arrived = null)
    {
        const float seconds = 0.5f;
        var flight = Stage.Tweens.Move(Transform, Utils.CameraHelp.UIToWorld(target.Position), seconds);
        AutoKillTweener(arrived == null ? flight : flight.OnDone(arrived));
    }

    /// <summary>Belongs to another entity from now on, and moves with it.</summary>
    public void AttachEntity(EntityBase parent) => ClientEntry.Entity.AttachEntity(this, parent);

    public void DetachEntity() => ParentEntity = null;

    /// <summary>Taken from the pool, new or used before.</summary>
    public virtual void OnInitPool()
    {
        poolState = false;
        Object.Layer = _ownLayer ??= Object.Layer; // its last user may have changed it
        ClearTweener();
        if (!PoolHideEntity)
            SetVisible(true);
    }

    /// <summary>Put back. Its timers and tweens end; whatever else it has started must end here, too.</summary>
    public virtual void OnReleasePool()
    {
        poolState = true;
        SetVisible(false);
        ClearTweener();
        UnschedulerAll();
    }

    /// <summary>Makes it half as visible for players who want to see the field rather than their weapons.</summary>
    protected void FadeOut()
    {
        if (_knowsFadeOut)
            return;
        _knowsFadeOut = true;
        if (!ClientEntry.Global.EffectFadeout)
            return;
        var seen = new List<Drawable>();
        Object.GetAllBelow(seen, evenInactive: true);
        foreach (var drawable in seen)
        {
            if (drawable is ITinted tinted)
                tinted.Tint = tinted.Tint.WithAlpha(tinted.Tint.A / 255f / 2);
            else if (drawable is Trail trail)
                trail.StartColor = trail.StartColor.WithAlpha(trail.StartColor.A / 255f / 2);
        }
    }

    protected internal override void OnShow(object? userData)
    {
        Transform.LocalPosition = Nowhere; // until its owner places it
        base.OnShow(userData);
    }

    protected internal override void OnRecycle()
    {
        base.OnRecycle();
        ClearTweener();
    }

    protected internal override void OnUpdate(float elapseSeconds, float realElapseSeconds)
    {
        if (!poolState)
            base.OnUpdate(elapseSeconds, realElapseSeconds);
    }
}
