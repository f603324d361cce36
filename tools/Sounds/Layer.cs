namespace Gloamfield.Sounds;

/// <summary>
/// One of the voices that make a sound together, as a line of a recipe tells it: a source, its pitch and what is done to it.
/// </summary>
public sealed class Layer
{
    public Layer(Words words)
    {
        Source = words.Next() ?? throw new FormatException("a layer begins with its source");
        Pitch = Curve.Read(words.Next() ?? "x1");
        Level = Decibels.ToGain(words.Number("level", 0));
        Pan = words.Number("pan", 0);
        Envelope = new Envelope(
            words.Number("attack", 0.002f),
            words.Number("hold", 0),
            words.Number("decay", 0.2f),
            words.Number("sustain", 0),
            words.Text("release") is { } release ? Curve.Number(release) : null);
        Length = words.Number("length", 0);

        Ratio = words.Number("fm", 0);
        Index = words.Curve("index") ?? Curve.Read("1");
        Vibrato = Swing.Read(words.Text("vibrato"));
        Tremolo = Swing.Read(words.Text("tremolo"));
        Width = words.Number("width", 0.5f);
        Density = words.Number("density", 30);
        Brightness = words.Number("bright", 0.5f);

        HighPass = words.Curve("high");
        BandPass = words.Curve("band");
        LowPass = words.Curve("low");
        Resonance = words.Number("q", 0.7f);
        Drive = words.Number("drive", 0);

        Voices = (int)words.Number("voices", 1);
        Detune = words.Number("detune", 0.12f);

        Notes = words.Text("notes")?.Split(',').Select(FrequencyOf).ToArray();
        var every = words.Number("every", 0.08f);
        Starts = words.Numbers("at") ?? Enumerable.Range(0, Notes?.Length ?? 1).Select(i => i * every).ToArray();
        Fade = Decibels.ToGain(words.Number("fade", 0));
        words.End();
    }

    /// <summary>A wave, a kind of noise, or the name of an instrument.</summary>
    public string Source { get; }

    public Curve Pitch { get; }

    public float Level { get; }

    public float Pan { get; }

    public Envelope Envelope { get; }

    /// <summary>How long its note is held, in seconds; 0 as long as the whole sound.</summary>
    public float Length { get; }

    /// <summary>Bends the wave by another, so many times as fast; 0 for none.</summary>
    public float Ratio { get; }

    /// <summary>How much it is bent.</summary>
    public Curve Index { get; }

    /// <summary>In semitones.</summary>
    public Swing Vibrato { get; }

    /// <summary>In parts of the loudness.</summary>
    public Swing Tremolo { get; }

    /// <summary>Of a square wave: the part of the time that it is up.</summary>
    public float Width { get; }

    /// <summary>Of crackling: pops a second.</summary>
    public float Density { get; }

    /// <summary>Of a plucked string, from 0 to 1.</summary>
    public float Brightness { get; }

    public Curve? HighPass { get; }

    public Curve? BandPass { get; }

    public Curve? LowPass { get; }

    public float Resonance { get; }

    public float Drive { get; }

    /// <summary>So many alike, a little out of tune and spread from left to right.</summary>
    public int Voices { get; }

    /// <summary>From the lowest voice to the highest, in semitones.</summary>
    public float Detune { get; }

    /// <summary>The frequencies played one after the other; none takes the note of the whole sound.</summary>
    public float[]? Notes { get; }

    /// <summary>When it sounds, in seconds.</summary>
    public float[] Starts { get; }

    /// <summary>What each start is louder than the one before.</summary>
    public float Fade { get; }

    private static float FrequencyOf(string note) => Sounds.Pitch.TryRead(note, 5, out var semitone)
        ? Sounds.Pitch.Frequency(semitone)
        : throw new FormatException($"\"{note}\" is not a note");
}
