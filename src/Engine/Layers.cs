namespace Gloamfield.Engine;

/// <summary>The names that the game gives to the 32 layers of its objects.</summary>
public sealed class Layers
{
    private readonly string[] _names = new string[32];

    /// <param name="names">From layer 0 on.</param>
    public Layers(params string[] names)
    {
        if (names.Length > 32)
            throw new ArgumentException("there are 32 layers", nameof(names));
        names.CopyTo(_names, 0);
    }

    /// <summary>The number of a named layer, -1 for a name that nobody gave.</summary>
    public int Find(string name) => Array.IndexOf(_names, name);

    public string NameOf(int layer) => _names[layer] ?? "";

    /// <summary>A bit for each named layer.</summary>
    public uint Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0u;
        foreach (var name in names)
            mask |= 1u << Require(name);
        return mask;
    }

    public int Require(string name) =>
        Find(name) is >= 0 and var layer ? layer : throw new ArgumentException($"no layer is called \"{name}\"", nameof(name));
}
