using static Gloamfield.Client.Framework.Definition;

namespace Gloamfield.Reserve.Files;

/// <summary>Where the content lies on this machine, for tools that read and write its files themselves.</summary>
public static class EditorPaths
{
    private static IStorage EditorData => FactoryStorage.createStorage("", ClientEntry.Stage!.Content.Folder);

    extension(DataIndexPath)
    {
        public static string GetPath(DataIndexPath.eDataPath kind) => $"Index/{kind}";

        public static string EditorDirectory(DataIndexPath.eDataPath kind, string fileName) =>
            EditorData.GetEditorPathFor($"{DataIndexPath.GetPath(kind)}/{fileName}");

        /// <param name="createIfNotExisting">Makes the folder that it lies in.</param>
        public static string GetDataRootPath(string path, bool createIfNotExisting) =>
            EditorData.GetUsablePathFor(path, createIfNotExisting);

        public static string GetEditorRootPath() => DataIndexPath.GetDataRootPath("", createIfNotExisting: false);
    }
}
