namespace Gloamfield.Client.Framework;

/// <summary>The asset names of scenes: each has a backdrop and a logic.</summary>
public static class ScenePath
{
    private const string Folder = "Assets/Data/Index/CodeReferencePrefab/Scenes/";

    public static string Art(string sceneName) => $"{Folder}ArtScenes/{sceneName}";

    public static string Logic(string sceneName) => $"{Folder}LogicScenes/{sceneName}";
}
