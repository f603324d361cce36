using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>
/// Something to see for a while: a blast, a shield, a warning on the ground. All that moves in it begins anew each time it is shown.
/// </summary>
public class Effect : ActorEntity
{
    private const float Rest = 0.2f; // seconds beyond its life, so that nothing is cut off

    /// <summary>The way in which its picture looks; one that looks nowhere is never turned.</summary>
    public Orientation DefaultOrient;

    /// <summary>Seconds that it lasts when it has no particles to tell.</summary>
    public float destroyTime = 2;

    /// <summary>Seconds until it hits, for those that do.</summary>
    public float EffectEventTime = 0.5f;

    /// <summary>It belongs to a weapon, and fades with the weapons for players who have asked for that.</summary>
    public bool fadeOut;

    private readonly List<Particles> _particles = [];
    private Transform? _root;
    private Action<float>? _release;
    private Action? _hit;
    private double _hitAt;

    public enum Orientation { None, Right, Left }

    /// <summary>Shows it at a place.</summary>
    public void SetEffect(Vector2 position, bool autoReturn = true)
    {
        WPosition = position;
        UpdateEffectEffectFadeout();
        SetVisible(true);
        if (autoReturn)
            AutoReturnPool();
    }

    /// <summary>Shows it on an object, which it follows.</summary>
    public void SetParent(Transform parent, bool autoDelete)
    {
        Object.SetParent(parent.Object);
        Transform.LocalPosition = Vector2.Zero;
        Transform.LocalScale = Vector2.One;
        SetVisible(true);
        if (autoDelete)
            AutoReturnPool();
    }

    /// <summary>Lets its picture look along a way.</summary>
    public void SetOrientation(Vector2 start, Vector2 target)
    {
        if (DefaultOrient == Orientation.None || _root == null)
        {
            Transform.LocalScale = Vector2.One;
            return;
        }

        if (target.X != start.X)
            _root.LocalScale = new Vector2(target.X > start.X == (DefaultOrient == Orientation.Right) ? 1 : -1, 1);
    }

    /// <summary>Calls once, at the moment when it hits.</summary>
    public void SetHitEvent(Action hit) => (_hit, _hitAt) = (hit, Stage.Clock.GameTime + EffectEventTime);

    /// <summary>Goes back to the pool when it has played.</summary>
    /// <param name="time">Seconds; 0 lets its particles tell.</param>
    /// <returns>The seconds until then.</returns>
    public float AutoReturnPool(float time = 0)
    {
        if (time <= 0)
            time = PlayTime();
        SchedulerTrigger(time + Rest, _release ??= _ => Clear());
        return time + Rest;
    }

    /// <summary>Goes back to the pool now.</summary>
    public void Clear() => BattleEntityPool.Release(this);

    /// <summary>Something stays within one of its parts that has a <see cref="View.Decoration.SubCollisionEvent"/>.</summary>
    public virtual void SubTriggerStay2D(Collider other) { }

    /// <summary>Leaves the scene for good when it has played, instead of going back to the pool.</summary>
    public void AutoDestory() => SchedulerTrigger(PlayTime() + Rest, _ => Utils.Actor.RemoveScenesEntity(this));

    public void UpdateEffectEffectFadeout()
    {
        if (fadeOut)
            FadeOut();
    }

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        CustomUpdate(elapseSeconds);
        if (_hit is not { } hit || Stage.Clock.GameTime <= _hitAt)
            return;
        _hit = null;
        hit();
    }

    public override void OnReleasePool()
    {
        base.OnReleasePool();
        Transform.LocalScale = Vector2.One; // whoever used it may have made it larger
        _hit = null;
    }

    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        Object.GetAllBelow(_particles, evenInactive: true);
        _root = Transform.Object.Children is [var first, ..] ? first.Transform : null;
        PoolHideEntity = true;
        SetVisible(false);
    }

    protected virtual void CustomUpdate(float seconds) { }

    private float PlayTime()
    {
        var longest = 0f;
        foreach (var particles in _particles)
            longest = MathF.Max(longest, particles.Duration);
        return longest > 0 ? longest : destroyTime;
    }
}
