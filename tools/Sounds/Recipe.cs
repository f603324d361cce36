namespace Gloamfield.Sounds;

/// <summary>How a sound or an instrument is made: layers heard together, and what is done to all of them.</summary>
public sealed class Recipe
{
    public Recipe(string name, Words words, string text, IReadOnlyList<Layer> layers)
    {
        Name = name;
        Text = text;
        Layers = layers;
        Loudness = words.Number("loudness", 0);
        Loop = words.Number("loop", 0);
        Drive = words.Number("drive", 0);
        LowPass = words.Number("low", 0);
        Room = words.Number("room", 0);
        words.End();
    }

    public string Name { get; }

    /// <summary>As it was written: the same text makes the same sound.</summary>
    public string Text { get; }

    public IReadOnlyList<Layer> Layers { get; }

    /// <summary>Of the finished file, see <see cref="Sounds.Loudness"/>.</summary>
    public float Loudness { get; }

    /// <summary>Seconds after which it begins again without a seam; 0 for a sound that ends.</summary>
    public float Loop { get; }

    public float Drive { get; }

    public float LowPass { get; }

    public float Room { get; }
}
