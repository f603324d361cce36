/*
 * Sorts the words of a line into a queue of plain ones and a dictionary of settings. Each request
 * takes its word out, so End, called last, can throw a FormatException for what is left. Asking
 * twice for a key gives null or the default.
 */
namespace Gloamfield.Sounds;

/// <summary>A line of plain words and of settings such as "decay=0.1". A word that nobody asked for is a mistake.</summary>
public sealed class Words
{
    private readonly Queue<string> _plain = new();
    private readonly Dictionary<string, string> _settings = [];

    public Words(string line)
    {
        foreach (var word in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Only the first "=" divides, and a word that begins with one stays plain.
            if (word.IndexOf('=') is > 0 and var at)
                _settings.Add(word[..at], word[(at + 1)..]);
            else
                _plain.Enqueue(word);
        }
    }

    public string? Next() => _plain.TryDequeue(out var word) ? word : null;

    public string? Text(string key) => _settings.Remove(key, out var text) ? text : null;

    public float Number(string key, float otherwise) => Text(key) is { } text ? Sounds.Curve.Number(text) : otherwise;

    public float[]? Numbers(string key) => Text(key)?.Split(',').Select(Sounds.Curve.Number).ToArray();

    public Curve? Curve(string key) => Text(key) is { } text ? Sounds.Curve.Read(text) : null;

    public void End()
    {
        if ((Next() ?? _settings.Keys.FirstOrDefault()) is { } unknown)
            throw new FormatException($"\"{unknown}\" means nothing here");
    }
}
