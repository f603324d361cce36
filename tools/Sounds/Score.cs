namespace Gloamfield.Sounds;

/// <summary>A piece of music: who plays what, and when.</summary>
/// <param name="Tempo">Beats a minute.</param>
/// <param name="Beats">From the beginning to where it begins again.</param>
/// <param name="Swing">The share of a beat that its first half takes; 0.5 is straight.</param>
public sealed record Score(
    string Name, string Text, float Tempo, float Beats, float Swing, IReadOnlyList<(Part Part, List<Note> Notes)> Parts)
{
    public float Seconds => SecondsAt(Beats);

    /// <summary>When a beat comes, as it is played and not as it is written.</summary>
    public float SecondsAt(float beat)
    {
        var whole = MathF.Floor(beat);
        var part = beat - whole;
        var played = part < 0.5f ? part * 2 * Swing : Swing + (part - 0.5f) * 2 * (1 - Swing);
        return (whole + played) * 60 / Tempo;
    }
}
