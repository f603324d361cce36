using Gloamfield.Engine.Templates;

namespace Gloamfield.Reserve.Services;

/// <summary>Single assets for an owner: a template by its name, or a text by its name with ".txt". They come at once.</summary>
public static class SingleAssets
{
    private const string TextEnding = ".txt";

    /// <summary>Shows an entity of a scene together with an asset that it needs.</summary>
    /// <param name="callback">Gets the entity, the user's data and the asset.</param>
    public static void AddEntity(
        this SceneBase scene, string path, string dependencyPath, object? userData, Action<EntityBase, object?, object?>? callback,
        EntityBase? parent = null, string groupName = "Default") =>
        ClientEntry.DataLoader.LoadData(
            dependencyPath,
            asset => scene.AddEntity(path, userData, (entity, data) => callback?.Invoke(entity, data, asset), parent, groupName),
            callbackOwner: scene);

    extension(DataLoaderComponent loader)
    {
        public bool AssetIsExits(string fullPath) =>
            loader.Stage.Content.Exists(fullPath, fullPath.EndsWith(TextEnding) ? "" : ".xml");

        /// <param name="callback">Gets none when it does not load; is not called for an owner that is gone.</param>
        public void LoadData(string fullPath, Action<object?> callback, object? callbackOwner)
        {
            if (CommonLib.ObjectIsValid(callbackOwner))
                callback(loader.Load(fullPath));
        }

        public void LoadDatas(
            List<string> pathList, Action<Dictionary<string, object?>, object?> callback, object? callbackOwner, object? userData)
        {
            if (CommonLib.ObjectIsValid(callbackOwner))
                callback(pathList.Distinct().ToDictionary(static path => path, loader.Load), userData);
        }

        public void RemoveEntity(long entityId) => ClientEntry.Entity.HideEntity((int)entityId);

        private object? Load(string path)
        {
            var content = loader.Stage.Content;
            try
            {
                if (path.EndsWith(TextEnding))
                    return File.ReadAllText(content.PathOf(path, ""));
                var template = content.Template(path);
                template.Load();
                return template;
            }
            catch (Exception fault) when (fault is ContentException or IOException or UnauthorizedAccessException)
            {
                loader.Stage.Log.Error($"  LoadData failed:{path} error:{fault.Message}");
                return null;
            }
        }
    }
}
