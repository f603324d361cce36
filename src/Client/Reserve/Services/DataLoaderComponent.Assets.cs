using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Framework;

// Single assets for an owner: a template by its name, or a text by its name with ".txt". They come at once.
public sealed partial class DataLoaderComponent
{
    private const string TextEnding = ".txt";

    public bool AssetIsExits(string fullPath) => Stage.Content.Exists(fullPath, fullPath.EndsWith(TextEnding) ? "" : ".xml");

    /// <param name="callback">Gets none when it does not load; is not called for an owner that is gone.</param>
    public void LoadData(string fullPath, Action<object?> callback, object? callbackOwner)
    {
        if (CommonLib.ObjectIsValid(callbackOwner))
            callback(Load(fullPath));
    }

    public void LoadDatas(
        List<string> pathList, Action<Dictionary<string, object?>, object?> callback, object? callbackOwner, object? userData)
    {
        if (CommonLib.ObjectIsValid(callbackOwner))
            callback(pathList.Distinct().ToDictionary(static path => path, Load), userData);
    }

    public void RemoveEntity(long entityId) => ClientEntry.Entity.HideEntity((int)entityId);

    private object? Load(string path)
    {
        try
        {
            if (path.EndsWith(TextEnding))
                return File.ReadAllText(Stage.Content.PathOf(path, ""));
            var template = Stage.Content.Template(path);
            template.Load();
            return template;
        }
        catch (Exception fault) when (fault is ContentException or IOException or UnauthorizedAccessException)
        {
            Stage.Log.Error($"  LoadData failed:{path} error:{fault.Message}");
            return null;
        }
    }
}
