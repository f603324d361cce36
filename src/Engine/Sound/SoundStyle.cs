namespace Gloamfield.Engine.Sound;

/// <summary>How a sound is played: made once, used at every play.</summary>
public sealed record SoundStyle
{
    internal static readonly SoundStyle Plain = new();

    /// <summary>The group whose volume and mute switch it obeys.</summary>
    public string Group { get; init; } = "Sound";

    /// <summary>Whose place is taken first when its group is full: the highest number's. 0 is the most important.</summary>
    public int Priority { get; init; } = 64;

    /// <summary>How often it may be heard at once; one more takes the place of the oldest.</summary>
    public int Voices { get; init; } = 4;

    public float Volume { get; init; } = 1;

    /// <summary>Goes on until it is stopped.</summary>
    public bool Loops { get; init; }

    /// <summary>Seconds from silence to full volume.</summary>
    public float FadeIn { get; init; }

    /// <summary>How much higher or lower each play may be, by chance: 0.06 is a semitone.</summary>
    public float PitchSpread { get; init; }

    /// <summary>The distance in units from which on a sound with a place is not heard any more.</summary>
    public float Range { get; init; } = 12;
}
