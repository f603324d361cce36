using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>Loads scenes, the backdrop first and then the logic, and shows entities.</summary>
public sealed class FrameworkLoaderComponent : IClientComponent
{
    private SceneObject? _artScene;

    /// <summary>Shows an entity and hands it to the callback.</summary>
    public int LoadEntity(string templatePath, Action<EntityBase>? callback, object? userData = null, string groupName = "Default")
    {
        var id = (int)CommonLib.RuntimeUUID();
        var entity = ClientEntry.Entity.ShowEntity(id, templatePath, groupName, userData);
        callback?.Invoke(entity as EntityBase ?? throw new InvalidOperationException($"{templatePath} carries no {nameof(EntityBase)}"));
        return id;
    }

    /// <summary>Replaces the backdrop and shows the scene's logic in front of it. What does not load is thrown to the caller.</summary>
    public void LoadSceneComplete(string artScene, string logicScene, Action<EntityBase> finalCallback, object? userData = null)
    {
        if (_artScene.IsAlive())
            _artScene.DestroyNow();
        _artScene = Stage.Content.Template(artScene).Create(Stage);
        LoadEntity(logicScene, finalCallback, userData);
    }
}
