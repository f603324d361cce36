using Gloamfield.Client.Reserve.Files;

namespace Gloamfield.Client.Framework;

public static partial class Definition
{
    // Where the content lies on this machine, for tools that read and write its files themselves.
    public static partial class DataIndexPath
    {
        private static IStorage EditorData => FactoryStorage.createStorage("", ClientEntry.Stage!.Content.Folder);

        public static string EditorDirectory(eDataPath kind, string fileName) => EditorData.GetEditorPathFor($"Index/{kind}/{fileName}");

        /// <param name="createIfNotExisting">Makes the folder that it lies in.</param>
        public static string GetDataRootPath(string path, bool createIfNotExisting) =>
            EditorData.GetUsablePathFor(path, createIfNotExisting);

        public static string GetEditorRootPath() => GetDataRootPath("", createIfNotExisting: false);
    }
}
