/*
 * Cleans and converts names and paths, and moves or deletes files by trying one way after another.
 * File system refusals come back as false from one shared wrapper, so a chain of attempts reads as
 * a row of alternatives. A file that can't be deleted is moved to the cleanup folder, which stays
 * until DeleteCleanupDirectory is called. Moving a folder builds on moving single files, which in
 * turn builds on deleting.
 */
namespace Gloamfield.Reserve.Files;

/// <summary>Names of files, and moving and deleting that does not give up at the first refusal and never loses a file.</summary>
public static class FileSafety
{
    /// <summary>Where files wait that could not be deleted yet.</summary>
    public const string CLEANUP_DIRECTORY = "_cleanup";

    /// <summary>
    /// Separators are invalid in names too, so "a/b" becomes "ab" and the result is a single name.
    /// </summary>
    public static string FilenameStrip(string entry) => string.Concat(entry.Split(Path.GetInvalidFileNameChars()));

    /// <summary>
    /// Without dots neither ".." nor an ending is left: "a.b/c" becomes "abc".
    /// </summary>
    public static string PathStrip(string entry) => FilenameStrip(entry).Replace(".", "");

    /// <summary>With this system's separators, and none at the end.</summary>
    public static string PathSanitise(string path) => path.Replace('\\', '/').TrimEnd('/').Replace('/', Path.DirectorySeparatorChar);

    public static string PathStandardise(string path) => path.Replace(Path.DirectorySeparatorChar, '/');

    /// <summary>
    /// "A.PNG" gives "png"; a name without an ending, or with just a dot at its end, gives null.
    /// </summary>
    public static string? GetExtension(string filename) => Path.GetExtension(filename) is ['.', .. var ending] ? ending.ToLower() : null;

    public static string StripExtension(string filepath) => Path.ChangeExtension(filepath, null);

    public static string? AsciiOnly(string? input) =>
        input == null ? null : string.Concat(input.Where(static letter => letter <= '~')).Trim();

    public static string CleanStoryboardFilename(string filename) => PathStandardise(filename.Trim('"'));

    public static string GetRelativePath(string path, string folder)
    {
        (path, folder) = (PathStandardise(path).TrimEnd('/'), PathStandardise(folder).TrimEnd('/'));
        // The slash keeps a neighbour out: "a/bc" isn't within "a/b", while "a/b/c.txt" gives
        // "c.txt". The folder itself is refused as well.
        return path.StartsWith(folder + '/', StringComparison.Ordinal)
            ? path[(folder.Length + 1)..]
            : throw new ArgumentException($"{path} isn't contained in {folder}");
    }

    public static int GetMaxPathLength(string directory) =>
        Directory.EnumerateFileSystemEntries(directory, "*", SearchOption.AllDirectories).Append(directory).Max(static path => path.Length);

    public static string GetTempPath(string suffix) =>
        Path.Combine(Directory.CreateDirectory(Path.Combine(Path.GetTempPath(), "gloamfield")).FullName, suffix);

    /// <summary>Puts a file aside under a name with the time in it.</summary>
    public static void CreateBackup(string filename) => Try(() => File.Move(filename, $"{filename}.{Utils.TimeHelp.MachineNow.Ticks}.bak"));

    public static void RemoveReadOnlyRecursive(string folder)
    {
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
            file.IsReadOnly = false;
    }

    public static bool FileDelete(string filename)
    {
        // True means that the name is free: the file was missing, was deleted, or was moved to the
        // cleanup folder.
        filename = PathSanitise(filename);
        return !File.Exists(filename) || Try(() => File.Delete(filename)) || Try(() =>
        {
            Directory.CreateDirectory(CLEANUP_DIRECTORY).Attributes |= FileAttributes.Hidden;
            // A fresh name for each, since two files of the same name may wait there together.
            File.Move(filename, Path.Combine(CLEANUP_DIRECTORY, Guid.NewGuid().ToString()));
        });
    }

    public static bool FileMove(string src, string dest, bool overwrite)
    {
        (src, dest) = (PathSanitise(src), PathSanitise(dest));
        // The copy helps where a plain move is refused. The source is deleted only after the copy
        // succeeded, so a failure before that leaves it in place. Without overwrite an existing
        // target refuses both ways, and the result is false.
        return src == dest || Try(() => File.Move(src, dest, overwrite)) || Try(() => File.Copy(src, dest, overwrite)) && FileDelete(src);
    }

    /// <returns>Whether all has arrived; what has not is still where it was.</returns>
    public static bool RecursiveMove(string oldDirectory, string newDirectory)
    {
        var (from, to) = (new DirectoryInfo(PathSanitise(oldDirectory)), new DirectoryInfo(PathSanitise(newDirectory)));
        if (from.FullName == to.FullName)
            return true;
        // A folder moved into itself would meet its own target again and again. The added
        // separator lets "a/b" still move to "a/bc".
        if (to.FullName.StartsWith(from.FullName + Path.DirectorySeparatorChar, StringComparison.Ordinal) || !Try(to.Create))
            return false;
        Try(() => to.Attributes |= from.Attributes & FileAttributes.Hidden);
        foreach (var entry in from.GetFileSystemInfos())
        {
            var target = Path.Combine(to.FullName, entry.Name);
            _ = entry is not DirectoryInfo folder ? FileMove(entry.FullName, target, overwrite: true)
                : folder.LinkTarget != null ? Try(() => folder.MoveTo(target)) // the link, not what it leads to
                : RecursiveMove(folder.FullName, target);
        }

        // Single results above can be ignored: whatever stayed behind makes this delete fail, and
        // so the whole result false, up through each parent folder.
        return Try(from.Delete); // only an empty folder goes
    }

    public static void DeleteCleanupDirectory() => Try(() => Directory.Delete(CLEANUP_DIRECTORY, recursive: true));

    /// <summary>
    /// Only input/output and access errors count as a refusal; others, such as a malformed path,
    /// still reach the caller.
    /// </summary>
    private static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
