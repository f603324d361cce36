using System.Numerics;
using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Battle.Actors;

/// <summary>Something to see for a while: a blast, a shield, a warning on the ground.</summary>
public class Effect : ActorEntity
{
    /// <summary>Seconds that it lasts.</summary>
    public float destroyTime = 2;

    private Action<float>? _release;

    /// <summary>Shows it at a place.</summary>
    public void SetEffect(Vector2 position, bool autoReturn = true)
    {
        WPosition = position;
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

    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        PoolHideEntity = true;
        SetVisible(false);
    }

    /// <summary>Goes back to the pool when it has played.</summary>
    private void AutoReturnPool() => SchedulerTrigger(destroyTime, _release ??= _ => BattleEntityPool.Release(this));
}
