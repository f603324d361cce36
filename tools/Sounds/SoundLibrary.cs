namespace Gloamfield.Sounds;

/// <summary>Everything that the sound folder describes: instruments, sounds and music.</summary>
public sealed class SoundLibrary
{
    private const float SoundQuality = 0.5f;

    private readonly List<Recipe> _sounds;
    private readonly Dictionary<string, Recipe> _instruments;
    private readonly Player _player;

    public SoundLibrary(string folder)
    {
        _instruments = RecipeBook.Read(Path.Combine(folder, "instruments.txt")).ToDictionary(recipe => recipe.Name);
        _sounds = RecipeBook.Read(Path.Combine(folder, "sounds.txt"));
        _player = new Player(_instruments);
    }

    public List<Work> Works() => [.. _sounds.Select(sound =>
        new Work(sound.Name, TextOf(sound), sound.Loudness, sound.Loop, SoundQuality, () => Effect.Render(sound, _player)))];

    /// <summary>With the instruments that play in it.</summary>
    private string TextOf(Recipe sound) => string.Concat(sound.Layers
        .Select(layer => _instruments.GetValueOrDefault(layer.Source)?.Text).Prepend(sound.Text));
}
