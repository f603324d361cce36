namespace Gloamfield.Sounds;

/// <summary>One player of the band.</summary>
public sealed class Part
{
    public Part(Words words)
    {
        Name = words.Next() ?? throw new FormatException("a player needs a name");
        Instrument = words.Next() ?? Name;
        Level = words.Number("level", 0);
        Pan = words.Number("pan", 0);
        Room = words.Number("room", 0.2f);
        Echo = words.Number("echo", 0);
        Duck = words.Number("duck", 0);
        Held = words.Number("held", 0.92f);
        Lowest = Pitch.TryRead(words.Text("from") ?? "c4", 4, out var lowest) ? lowest : throw new FormatException("from= needs a note");
        words.End();
    }

    public string Name { get; }

    public string Instrument { get; }

    /// <summary>
    /// How loud it is while it plays, in decibels against the other players: they are measured, so that 0 is as loud as 0.
    /// </summary>
    public float Level { get; }

    public float Pan { get; }

    public float Room { get; }

    public float Echo { get; }

    /// <summary>How far it steps back for every beat of the kick drum, from 0 to 1.</summary>
    public float Duck { get; }

    /// <summary>The part of a note's time that it is held.</summary>
    public float Held { get; }

    /// <summary>Chords and their steps are played from here upwards.</summary>
    public int Lowest { get; }
}
