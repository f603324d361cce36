using System.Globalization;

namespace Gloamfield.Sounds;

/// <summary>
/// Reads what a player plays. A bar is split evenly among its words: "d5 a - ." is d, a held a and a rest, a quarter each.
/// A note keeps the octave of the one before; "3" is the third of the chord, "*" all of it; "," and "'" move an octave
/// down and up; "!" and "?" play louder and softer; "x", "X" and "o" are beats of a drum, louder and softer ones.
/// </summary>
public sealed class PartReader(Part part, int transpose)
{
    private const float Loud = 1.35f;
    private const float Soft = 0.55f;

    private int _octave = 4;
    private int _sounding; // how many of the last notes go on if they are held
    private (string Word, Chord? Chord) _last = ("", null);

    public List<Note> Notes { get; } = [];

    /// <param name="chords">They share the bar evenly.</param>
    public void ReadBar(string bar, float start, float beats, Chord[] chords, float gain)
    {
        var words = SplitBar(bar);
        var length = beats / words.Length;
        for (var i = 0; i < words.Length; i++)
        {
            var chord = chords[i * chords.Length / words.Length];
            Play(words[i], start + i * length, length, chord, gain);
        }
    }

    /// <summary>Drums may be written without spaces.</summary>
    private static string[] SplitBar(string bar)
    {
        var words = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0)
            return ["."];
        return words.All(word => word.All(letter => "xXo.".Contains(letter)))
            ? [.. words.SelectMany(word => word).Select(letter => letter.ToString())]
            : words;
    }

    private void Play(string word, float start, float length, Chord chord, float gain)
    {
        if (word == "-" && _last.Word.Contains('*') && _last.Chord != chord)
            word = _last.Word; // a held chord moves on with the harmony
        if (word == "-")
        {
            for (var i = Notes.Count - _sounding; i < Notes.Count; i++)
                Notes[i] = Notes[i] with { Length = Notes[i].Length + length };
            return;
        }

        _sounding = 0;
        _last = (word, chord);
        if (word == ".")
            return;
        gain *= word[^1] switch { '!' or 'X' => Loud, '?' or 'o' => Soft, _ => 1 };
        var before = Notes.Count;
        Notes.AddRange(word.TrimEnd('!', '?').Split('+').SelectMany(name => Read(name, chord))
            .Select(semitone => new Note(start, length, semitone + transpose, gain)));
        _sounding = Notes.Count - before;
    }

    private int[] Read(string name, Chord chord)
    {
        var octaves = 12 * (name.Count(letter => letter == '\'') - name.Count(letter => letter == ','));
        name = name.Trim('\'', ',');
        if (name is "x" or "X" or "o")
            return [part.Lowest];
        if (name == "*")
            return [.. chord.Above(part.Lowest).Select(semitone => semitone + octaves)];
        if (int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var step))
            return [chord.Step(step, part.Lowest) + octaves];
        if (!Pitch.TryRead(name, _octave, out var semitone))
            throw new FormatException($"{part.Name}: \"{name}\" is not a note");
        if (char.IsDigit(name[^1]))
            _octave = name[^1] - '0';
        return [semitone + octaves];
    }
}
