using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>Keeps enemies, shots and effects for their next use: they come and go by the dozen in every second.</summary>
public sealed class BattleEntityPool : GameComponent
{
    private static readonly Dictionary<(EntityType Type, string Name), Queue<ActorEntity>> Pool = [];
    private static SceneObject? _root;

    /// <summary>Seconds of game time after which an idle entity is removed.</summary>
    public float destoryTime = 90;

    /// <summary>Real seconds between two looks for such entities.</summary>
    public float loopTime = 10;

    private float _curLoopTime;

    /// <summary>Says in which folder the entity's template lies.</summary>
    public enum EntityType { Enemy, Weapon, Effect, BuffEffect }

    /// <summary>Hands out an entity, the one that has rested longest or a new one. What the pool can't give is logged.</summary>
    /// <param name="parent">It moves with this one, and goes when this one does.</param>
    public static T? Get<T>(string name, EntityType type, EntityBase? parent = null) where T : ActorEntity
    {
        if (string.IsNullOrEmpty(name))
        {
            Utils.Debugger.LogError("资源名字为空!! (a template without a name was asked for)");
            return null;
        }

        if (parent is { IsShown: false })
            return null;
        if ((TakeIdle(type, name) ?? Load(type, name)) is not { } entity)
            return null;
        entity.OnInitPool();
        if (entity is not T wanted)
        {
            Utils.Debugger.LogError($"{name}类型错误 {entity.GetType().Name}，应该为{typeof(T).Name} (it is the first, and should be the second)");
            Release(entity);
            return null;
        }

        if (parent != null)
            entity.AttachEntity(parent);
        return wanted;
    }

    /// <summary>Takes an entity back. It may be handed in twice.</summary>
    public static void Release(ActorEntity? entity)
    {
        if (!entity.IsAlive() || entity.poolState)
            return;
        if (entity.noPoolEntity)
        {
            Utils.Actor.RemoveScenesEntity(entity);
            return;
        }

        entity.LastUseTime = entity.Stage.Clock.GameTime;
        entity.OnReleasePool();
        entity.DetachEntity();
        if (entity.Object.Parent != _root)
            entity.Object.SetParent(_root, keepWorldPlace: false);
        entity.Transform.LocalRotation = 0;
        QueueOf(entity.PoolKey).Enqueue(entity);
    }

    /// <summary>Removes all that rests here: the battle is over.</summary>
    public static void Clear()
    {
        foreach (var idle in Pool.Values)
        {
            foreach (var entity in idle)
                Utils.Actor.RemoveScenesEntity(entity);
        }

        Pool.Clear();
    }

    protected override void OnWoken()
    {
        _root = Object;
        Pool.Clear(); // of a battle that ended without its scene being put away
    }

    protected override void OnLateUpdated(float seconds)
    {
        _curLoopTime += Stage.Clock.RealDelta;
        if (_curLoopTime < loopTime)
            return;
        _curLoopTime -= loopTime;
        foreach (var idle in Pool.Values)
        {
            while (idle.TryPeek(out var oldest) && Stage.Clock.GameTime - oldest.LastUseTime > destoryTime)
                Utils.Actor.RemoveScenesEntity(idle.Dequeue());
        }
    }

    private static ActorEntity? TakeIdle(EntityType type, string name)
    {
        var idle = QueueOf((type, name));
        while (idle.TryDequeue(out var entity))
        {
            if (entity.IsAlive())
                return entity;
        }

        return null;
    }

    private static ActorEntity? Load(EntityType type, string name)
    {
        var entity = type switch
        {
            EntityType.Enemy => Utils.Actor.LoadEnemy(name),
            EntityType.Weapon => Utils.Actor.LoadWeaponEffect(name),
            EntityType.Effect => Utils.Actor.LoadEffect(name),
            EntityType.BuffEffect => Utils.Actor.LoadBuffEffect(name),
            _ => null,
        };
        if (entity != null)
            entity.PoolKey = (type, name);
        return entity;
    }

    private static Queue<ActorEntity> QueueOf((EntityType, string) key)
    {
        if (!Pool.TryGetValue(key, out var idle))
            Pool[key] = idle = new Queue<ActorEntity>();
        return idle;
    }
}
