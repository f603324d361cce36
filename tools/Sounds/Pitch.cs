/*
 * Turns note names into semitone numbers and these into frequencies, twelve equal steps to the
 * octave.
 */
using System.Globalization;

namespace Gloamfield.Sounds;

/// <summary>Notes by name: "a4", "f#5", "bb3". Numbers count semitones, 69 being a4.</summary>
public static class Pitch
{
    /// <summary>
    /// A letter's index is its distance above c; the spaces hold the black keys' places and are
    /// refused as names.
    /// </summary>
    private const string Semitones = "c d ef g a b";

    public static float Frequency(float semitone) => 440 * MathF.Pow(2, (semitone - 69) / 12);

    public static bool TryRead(string name, int usualOctave, out int semitone)
    {
        semitone = 0;
        if (name.Length == 0 || name[0] == ' ' || Semitones.IndexOf(char.ToLowerInvariant(name[0])) is not (>= 0 and var step))
            return false;
        var rest = name.AsSpan(1);
        for (; rest.Length > 0 && rest[0] is '#' or 'b'; rest = rest[1..])
            step += rest[0] == '#' ? 1 : -1;
        var octave = usualOctave;
        if (rest.Length > 0 && !int.TryParse(rest, NumberStyles.None, CultureInfo.InvariantCulture, out octave))
            return false;
        // Octaves begin at c: "a4" gives 9 + 12 * 5 = 69, "cb4" gives 59.
        semitone = step + 12 * (octave + 1);
        return true;
    }
}
