using System.Security.Cryptography;
using System.Text;

namespace Gloamfield.Sounds;

/// <summary>Remembers from which text each sound was made, so that only what changed is made again.</summary>
public sealed class SoundCache
{
    private readonly string _folder;
    private readonly string _memory;
    private readonly string _tool;
    private readonly Dictionary<string, string> _known;

    /// <param name="memory">The file that remembers.</param>
    /// <param name="toolFolder">The source of the tool: a better synthesiser makes everything anew.</param>
    public SoundCache(string folder, string memory, string toolFolder)
    {
        _folder = folder;
        _memory = memory;
        _tool = string.Concat(Directory.EnumerateFiles(toolFolder, "*.cs").Order(StringComparer.Ordinal).Select(File.ReadAllText));
        _known = File.Exists(memory)
            ? File.ReadLines(memory).Select(line => line.Split(' ')).ToDictionary(words => words[0], words => words[1])
            : [];
    }

    public string PathOf(string name) => Path.Combine(_folder, name + ".ogg");

    public bool IsCurrent(Work work) => File.Exists(PathOf(work.Name)) && _known.GetValueOrDefault(work.Name) == Mark(work);

    /// <summary>Keeps these and deletes the files of all others.</summary>
    public void Save(IReadOnlyCollection<Work> all)
    {
        foreach (var old in _known.Keys.Except(all.Select(work => work.Name)))
            File.Delete(PathOf(old));
        File.WriteAllLines(_memory, all.Select(work => $"{work.Name} {Mark(work)}"));
    }

    private string Mark(Work work) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(work.Text + _tool)));
}
