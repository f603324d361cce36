namespace Gloamfield.Engine.Sound;

/// <summary>A hold on one play of a sound. When that has ended, every call does nothing.</summary>
public readonly struct SoundHandle
{
    private readonly Voice? _voice;
    private readonly int _version;

    internal SoundHandle(Voice voice)
    {
        _voice = voice;
        _version = voice.Version;
    }

    /// <summary>Counted in real time, with and without loudspeakers, and while the game stands still.</summary>
    public bool IsPlaying => Voice is { IsLeaving: false };

    /// <summary>How long one play lasts; 0 when it has ended.</summary>
    public float Seconds => Voice?.Seconds ?? 0;

    private Voice? Voice => _voice != null && _voice.Version == _version ? _voice : null;

    /// <param name="fade">Seconds until it is silent.</param>
    public void Stop(float fade = 0) => Voice?.Leave(fade);
}
