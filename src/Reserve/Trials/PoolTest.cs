/*
 * Lends out objects made from a template and takes them back for reuse. The pool is made on start,
 * and only if an instance root is set; both CreateHPBarItem and Release need it.
 */
using Gloamfield.Engine.Templates;

namespace Gloamfield.Reserve.Trials;

public sealed class PoolTestItem : Component;

/// <summary>Tries out a pool with health bars.</summary>
public sealed class PoolTest : Component
{
    public Template m_ItemTemplate = null!;
    public SceneObject? m_HPBarInstanceRoot;
    public int m_InstancePoolCapacity = 16;

    private GameObjectPoolComponent.Pool? _pool;

    public PoolTestItem CreateHPBarItem()
    {
        var item = _pool!.Get(m_HPBarInstanceRoot!);
        // A reused object may still carry another scale.
        item.Transform.LocalScale = Vector2.One;
        // An object that has been out before already has its PoolTestItem, so no second one is
        // added.
        return item.GetOrAdd<PoolTestItem>();
    }

    /// <summary>Takes one back; what the pool has no room for is destroyed.</summary>
    public void Release(PoolTestItem item)
    {
        _pool!.Push(item.Object);
        _pool.Free(m_InstancePoolCapacity);
    }

    protected override void OnStarted()
    {
        if (m_HPBarInstanceRoot == null)
            Stage.Log.Error("You must set HP bar instance root first.");
        else
            _pool = ClientEntry.GameObjectPool.CreatePool(m_ItemTemplate, Object);
    }
}
