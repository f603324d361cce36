/*
 * Describes the .svg, .txt and .cs files below some folders as text and compares it with the text
 * saved earlier; if none was saved, the sources count as changed.
 */
using System.Text;

namespace Gloamfield.Pictures;

/// <summary>Tells in an instant whether a source changed since the last bake: by names, sizes and times.</summary>
public sealed class SourceStamp(string file, params string[] folders)
{
    /// <summary>
    /// Taken once, when the object is made; Save writes this state, not the one at the time of
    /// saving.
    /// </summary>
    private readonly string _now = Take(folders);

    public bool IsCurrent => File.Exists(file) && File.ReadAllText(file) == _now;

    public void Save() => File.WriteAllText(file, _now);

    private static string Take(string[] folders)
    {
        var text = new StringBuilder();
        // Sorted, because folders promise no order and another order would look like a change.
        var sources = folders
            .SelectMany(folder => new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
            .Where(source => source.Extension is ".svg" or ".txt" or ".cs")
            .OrderBy(source => source.FullName, StringComparer.Ordinal);
        foreach (var source in sources)
            text.Append($"{source.FullName} {source.Length} {source.LastWriteTimeUtc.Ticks}\n");
        return text.ToString();
    }
}
