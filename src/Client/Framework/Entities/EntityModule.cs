using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>Shows entities made from templates, updates them, and keeps the hidden ones for their next showing.</summary>
public sealed class EntityModule(Stage stage)
{
    private readonly List<EntityLogic> _shown = [];
    private readonly Dictionary<string, Stack<EntityLogic>> _hidden = [];
    private readonly SceneObject _home = new(stage, "Entities");

    /// <summary>Shows an entity at once: the component that the template carries.</summary>
    /// <param name="make">Makes one that no template carries as it is; then the asset's name only tells its kind.</param>
    public EntityLogic ShowEntity(
        int entityId, string assetName, string groupName, object? userData, Func<SceneObject, EntityLogic>? make = null)
    {
        var entity = _hidden.TryGetValue(assetName, out var waiting) && waiting.TryPop(out var hidden)
            ? hidden
            : Create(assetName, userData, make);
        entity.EntityId = entityId;
        entity.GroupName = groupName;
        entity.IsShown = true;
        entity.Object.Active = true;
        _shown.Add(entity);
        Guard(entity, () => entity.OnShow(userData));
        return entity;
    }

    public EntityLogic? GetEntity(int entityId) => _shown.Find(entity => entity.EntityId == entityId);

    public void HideEntity(int entityId)
    {
        if (GetEntity(entityId) is { } entity)
            HideEntity(entity);
    }

    public void HideEntity(EntityLogic entity, object? userData = null)
    {
        if (!entity.IsShown)
            return;
        entity.IsShown = false;
        _shown.Remove(entity);
        foreach (var child in _shown.FindAll(other => other.ParentEntity == entity))
            HideEntity(child);
        Guard(entity, () => entity.OnHide(isShutdown: false, userData));
        if (!entity.IsAlive())
            return;
        entity.ParentEntity = null;
        entity.Object.Active = false;
        entity.Object.SetParent(_home, keepWorldPlace: false);
        Guard(entity, entity.OnRecycle);
        entity.Fault = null;
        if (!_hidden.TryGetValue(entity.EntityAssetName, out var waiting))
            _hidden[entity.EntityAssetName] = waiting = new Stack<EntityLogic>();
        waiting.Push(entity);
    }

    public void HideAllLoadedEntities()
    {
        while (_shown.Count > 0)
            HideEntity(_shown[^1]);
    }

    public void AttachEntity(EntityLogic child, EntityLogic parent)
    {
        child.ParentEntity = parent;
        child.Object.SetParent(parent.Object, keepWorldPlace: false);
    }

    /// <summary>Destroys what waits hidden: after a change of scene most of it would never be shown again.</summary>
    public void ClearHidden()
    {
        foreach (var waiting in _hidden.Values)
        {
            foreach (var entity in waiting)
                entity.Object.DestroyNow(); // at the end of the step, its timers would have fired into the next scene
        }

        _hidden.Clear();
    }

    internal void Update(float elapseSeconds, float realElapseSeconds)
    {
        for (var i = 0; i < _shown.Count; i++) // entities come and go while others are updated
        {
            var entity = _shown[i];
            try
            {
                entity.OnUpdate(elapseSeconds, realElapseSeconds);
            }
            catch (Exception fault)
            {
                stage.Log.Error($"{entity} failed in a step", fault);
            }
        }
    }

    private EntityLogic Create(string assetName, object? userData, Func<SceneObject, EntityLogic>? make)
    {
        var entity = make?.Invoke(_home) ?? stage.Content.Template(assetName).Create<EntityLogic>(_home);
        entity.EntityAssetName = assetName;
        Guard(entity, () => entity.OnInit(userData));
        return entity;
    }

    private void Guard(EntityLogic entity, Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception fault)
        {
            entity.Fault ??= fault;
            stage.Log.Error($"{entity} failed", fault);
        }
    }
}
