using System.Numerics;

namespace Gloamfield.Engine.Sound;

/// <summary>One play of a sound. It is used again and again: the version tells its lives apart.</summary>
internal sealed class Voice
{
    private const float Unclick = 0.03f; // a wave that is cut off clicks; this is too short to be heard as a fade

    private float _level; // from 0 to 1, what fades change
    private float _levelPerSecond;
    private double _endsAt;
    private ISpeaker? _speaker;

    public int Version { get; private set; } = 1;

    public SoundFile File { get; private set; } = null!;

    public SoundStyle Style { get; private set; } = null!;

    public SoundGroup Group { get; private set; } = null!;

    public Vector2? Place { get; private set; }

    public float Seconds { get; private set; }

    /// <summary>On its way out: it is heard for another moment, but counts no more.</summary>
    public bool IsLeaving { get; private set; }

    public void Begin(SoundFile file, SoundStyle style, SoundGroup group, Vector2? place, float pitch, double now)
    {
        (File, Style, Group, Place, IsLeaving) = (file, style, group, place, false);
        Seconds = file.Seconds / pitch;
        _endsAt = style.Loops ? double.PositiveInfinity : now + Seconds;
        (_level, _levelPerSecond) = style.FadeIn > 0 ? (0, 1 / style.FadeIn) : (1, 0);
    }

    /// <param name="speaker">None where nothing can be heard.</param>
    public void Start(ISpeaker? speaker, Vector2 listener)
    {
        _speaker = speaker;
        Speak(listener);
        speaker?.Start();
    }

    public void Leave(float fade)
    {
        IsLeaving = true;
        _levelPerSecond = -1 / MathF.Max(fade, Unclick);
    }

    /// <summary>Goes on by so many seconds of real time.</summary>
    /// <returns>Whether it is still heard.</returns>
    public bool Advance(double now, float seconds, Vector2 listener)
    {
        _level = Math.Clamp(_level + _levelPerSecond * seconds, 0, 1);
        if (now >= _endsAt || IsLeaving && _level == 0)
            return false;
        Speak(listener);
        return true;
    }

    public void End()
    {
        _speaker?.Stop();
        _speaker = null;
        Version++;
    }

    private void Speak(Vector2 listener)
    {
        if (_speaker == null)
            return;
        var volume = _level * Style.Volume * Group.Gain;
        var side = 0f;
        if (Place is { } place)
        {
            var way = place - listener;
            volume *= MathF.Max(0, 1 - way.Length() / Style.Range);
            side = Math.Clamp(way.X / Style.Range, -1, 1);
        }

        _speaker.Set(volume, side);
    }
}
