/*
 * Reads all recipes and scores at construction and turns each into a Work. The text of a Work
 * joins the sound's own text with that of the instruments it names, so SoundCache also notices a
 * changed instrument. Rendering waits in a lambda, so a sound that is still current need not be
 * played.
 */
namespace Gloamfield.Sounds;

/// <summary>Everything that the sound folder describes: instruments, sounds and music.</summary>
public sealed class SoundLibrary
{
    private const float SoundQuality = 0.5f;
    private const float MusicQuality = 0.4f;

    private readonly List<Recipe> _sounds;
    private readonly List<Score> _music;
    private readonly Dictionary<string, Recipe> _instruments;

    public SoundLibrary(string folder)
    {
        _instruments = RecipeBook.Read(Path.Combine(folder, "instruments.txt")).ToDictionary(recipe => recipe.Name);
        _sounds = RecipeBook.Read(Path.Combine(folder, "sounds.txt"));
        var scores = Directory.EnumerateFiles(Path.Combine(folder, "music"), "*.txt");
        _music = [.. scores.Order(StringComparer.Ordinal).Select(ScoreReader.Read)];
    }

    /// <summary>The music first, since it takes longest.</summary>
    public List<Work> Works() => [.. _music.Select(WorkOn), .. _sounds.Select(WorkOn)];

    /// <summary>
    /// Music always loops, after the full length of its score.
    /// </summary>
    private Work WorkOn(Score score) => new("Music/" + score.Name, score.Text + TextOf(score.Parts.Select(line => line.Part.Instrument)),
        Band.Loudness, score.Seconds, MusicQuality, () => new Band(score, _instruments).Play());

    private Work WorkOn(Recipe sound) => new(sound.Name, sound.Text + TextOf(sound.Layers.Select(layer => layer.Source)),
        sound.Loudness, sound.Loop, SoundQuality, () => Effect.Render(sound, new Player(_instruments)));

    /// <summary>
    /// A source that is no instrument, such as a plain wave, adds nothing.
    /// </summary>
    private string TextOf(IEnumerable<string> sources) =>
        string.Concat(sources.Select(source => _instruments.GetValueOrDefault(source)?.Text));
}
