using System.Text;

namespace Gloamfield.Pictures;

/// <summary>Tells in an instant whether a source changed since the last bake: by names, sizes and times.</summary>
public sealed class SourceStamp(string file, string artFolder)
{
    private readonly string _now = Take(artFolder);

    public bool IsCurrent => File.Exists(file) && File.ReadAllText(file) == _now;

    public void Save() => File.WriteAllText(file, _now);

    private static string Take(string artFolder)
    {
        var text = new StringBuilder(typeof(SourceStamp).Module.ModuleVersionId.ToString()).Append('\n');
        var sources = new DirectoryInfo(artFolder).EnumerateFiles("*", SearchOption.AllDirectories);
        foreach (var source in sources.OrderBy(source => source.FullName, StringComparer.Ordinal))
            text.Append($"{source.FullName} {source.Length} {source.LastWriteTimeUtc.Ticks}\n");
        return text.ToString();
    }
}
