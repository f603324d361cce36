/*
 * Turns relative paths into whole ones below one folder and does simple file work there.
 * ImplStorage builds and checks the path in GetEditorPathFor; the shared methods of the base class
 * go through it by way of GetUsablePathFor, so its check holds for them too. Deleting a file goes
 * through FileSafety, while deleting a folder throws when the system refuses.
 */
namespace Gloamfield.Reserve.Files;

/// <summary>One folder, and all below it by relative paths.</summary>
public abstract class IStorage
{
    /// <summary>The whole path as this system writes it.</summary>
    /// <param name="createIfNotExisting">Makes the folder that it lies in.</param>
    public abstract string GetEditorPathFor(string path, bool createIfNotExisting = false);

    /// <summary>The whole path with slashes, and none at its end.</summary>
    public string GetUsablePathFor(string path, bool createIfNotExisting = false) =>
        GetEditorPathFor(path, createIfNotExisting).Replace('\\', '/').TrimEnd('/');

    public bool Exists(string path) => File.Exists(GetUsablePathFor(path));

    public bool ExistsDirectory(string path) => Directory.Exists(GetUsablePathFor(path));

    public void Delete(string path) => FileSafety.FileDelete(GetUsablePathFor(path));

    public void DeleteDirectory(string path)
    {
        if (ExistsDirectory(path))
            Directory.Delete(GetUsablePathFor(path), recursive: true);
    }

    public string[] GetDirectories(string path) => Directory.GetDirectories(GetUsablePathFor(path));

    /// <summary>
    /// The path is checked against this storage first and then becomes the root of the new one.
    /// </summary>
    public IStorage GetStorageForDirectory(string path) => new ImplStorage("", GetUsablePathFor(path));
}

public sealed class ImplStorage(string baseName, string basePath) : IStorage
{
    public string BaseName { get; } = FileSafety.FilenameStrip(baseName);

    public override string GetEditorPathFor(string path, bool createIfNotExisting = false)
    {
        path = FileSafety.PathSanitise(path);
        // Path.Combine would drop the base folder before a rooted path, and ".." would climb above
        // it. Only a whole segment counts, so "a..b" passes.
        if (Path.IsPathRooted(path) || path.Split(Path.DirectorySeparatorChar).Contains(".."))
            throw new ArgumentException($"{path} leads out of its storage", nameof(path));
        var whole = Path.Combine(basePath, BaseName, path);
        if (createIfNotExisting)
            Directory.CreateDirectory(Path.GetDirectoryName(whole)!);
        return whole;
    }
}

public static class FactoryStorage
{
    public static IStorage createStorage(string baseName, string basePath) => new ImplStorage(baseName, basePath);
}
