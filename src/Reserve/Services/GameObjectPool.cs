/*
 * Keeps scene objects for reuse, one pool per template, under the singleton's own object. Get
 * takes an object out, resets its placement and then starts its PoolObj; Release finds the pool
 * again through the object's template.
 */
using Gloamfield.Engine.Templates;

namespace Gloamfield.Reserve.Services;

/// <summary>Something that waits in the <see cref="GameObjectPool"/> between its uses.</summary>
public abstract class PoolObj : Component
{
    public virtual void OnInit() { }

    public virtual void OnRelease() { }
}

/// <summary>One pool for a whole scene, which files what it is given by its template.</summary>
public sealed class GameObjectPool : ISingletonMono<GameObjectPool>
{
    private readonly Dictionary<Template, GameObjectPoolComponent.Pool> _pools = [];

    /// <summary>
    /// Without a parent the object goes under the pool's own. Rotation, scale and activity are
    /// reset as well, since the last use may have changed them, and OnInit runs after that.
    /// </summary>
    public PoolObj Get(Template template, Vector2 position, SceneObject? parent = null)
    {
        var thing = PoolOf(template).Get(parent ?? Object);
        (thing.Transform.Position, thing.Transform.Rotation, thing.Transform.LocalScale, thing.Active) = (position, 0, Vector2.One, true);
        var pooled = thing.Get<PoolObj>() ?? throw new InvalidOperationException($"{template.Name} carries no {nameof(PoolObj)}");
        pooled.OnInit();
        return pooled;
    }

    public void Release(PoolObj? pooled)
    {
        // Null, or an object that came from no template, is ignored, for there is no pool to file
        // it in.
        if (pooled?.Object.Template is not { } template)
            return;
        PoolOf(template).Push(pooled.Object);
        // Runs when the object has already been pushed back.
        pooled.OnRelease();
    }

    private GameObjectPoolComponent.Pool PoolOf(Template template) =>
        _pools.GetValueOrDefault(template) ?? (_pools[template] = new GameObjectPoolComponent.Pool(template, Object));
}
