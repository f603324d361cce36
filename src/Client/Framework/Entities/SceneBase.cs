using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Framework;

/// <summary>A scene's logic, which is itself an entity.</summary>
public abstract class SceneBase : EntityBase
{
    /// <summary>The last scene shown.</summary>
    public static SceneBase? Instance { get; private set; }

    public abstract Camera? SceneLogicCamera();

    /// <summary>Shows an entity that belongs to this scene.</summary>
    public virtual long AddEntity(
        string path, object? userData, Action<EntityBase, object?>? callback, EntityBase? parent = null, string groupName = "Default") =>
        ClientEntry.DataLoader.AddEntity(path, userData, callback, parent ?? this, groupName);

    public void RemoveEntity(long entityId) => ClientEntry.Entity.HideEntity((int)entityId);

    protected internal override void OnShow(object? userData)
    {
        Instance = this;
        base.OnShow(userData);
    }
}
