namespace Gloamfield.Client.Framework;

/// <summary>The component that makes an object an entity: something the game shows, hides and uses again.</summary>
public abstract class EntityLogic : Component
{
    /// <summary>The running id of this showing; another one each time.</summary>
    public int EntityId { get; internal set; }

    /// <summary>The template that the entity came from.</summary>
    public string EntityAssetName { get; internal set; } = "";

    public string GroupName { get; internal set; } = "";

    public bool IsShown { get; internal set; }

    /// <summary>The first thing that went wrong in it since it was last asked for.</summary>
    public Exception? Fault { get; internal set; }

    /// <summary>The entity that this one is attached to.</summary>
    public EntityLogic? ParentEntity { get; internal set; }

    protected internal virtual void OnInit(object? userData) { }

    protected internal virtual void OnShow(object? userData) { }

    protected internal virtual void OnHide(bool isShutdown, object? userData) { }

    /// <summary>Hidden, and now waiting to be used again.</summary>
    protected internal virtual void OnRecycle() { }

    protected internal virtual void OnUpdate(float elapseSeconds, float realElapseSeconds) { }
}
