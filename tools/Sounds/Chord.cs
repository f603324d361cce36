namespace Gloamfield.Sounds;

/// <summary>A chord by its name, "F#m7", as the semitones above its root.</summary>
public sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7], ["add9"] = [0, 4, 7, 14],
        ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["aug"] = [0, 4, 8], ["5"] = [0, 7],
    };

    private readonly int _root;
    private readonly int[] _tones;

    public Chord(string name)
    {
        var length = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        if (!char.IsUpper(name[0]) || !Pitch.TryRead(name[..length], 0, out _root) || !Kinds.TryGetValue(name[length..], out _tones!))
            throw new FormatException($"\"{name}\" is not a chord");
    }

    /// <summary>All its notes, as close together as they lie above the lowest one allowed.</summary>
    public int[] Above(int lowest) => [.. _tones.Select(tone => Lift(_root + tone, lowest)).Order()];

    /// <summary>A step of the chord's own scale: 1 is the root, 3 its third, 8 the octave, 10 the third above that.</summary>
    public int Step(int step, int lowest)
    {
        var above = ((step - 1) % 7) switch
        {
            0 => 0,
            1 => 2,
            2 => _tones.FirstOrDefault(tone => tone is >= 2 and <= 5, 4), // or what is suspended in its place
            3 => 5,
            4 => _tones.First(tone => tone is >= 6 and <= 8),
            5 => 9,
            _ => _tones.FirstOrDefault(tone => tone is 10 or 11, 10),
        };
        return Lift(_root, lowest) + above + 12 * ((step - 1) / 7);
    }

    private static int Lift(int semitone, int lowest) => lowest + ((semitone - lowest) % 12 + 12) % 12;
}
