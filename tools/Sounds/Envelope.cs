namespace Gloamfield.Sounds;

/// <summary>
/// How loud a layer is from its beginning to its end, in seconds. It decays to the sustained level, which lasts as long as the note.
/// </summary>
public sealed record Envelope(float Attack, float Hold, float Decay, float Sustain, float? Release)
{
    private const float SilentAt = 0.001f; // 60 dB down

    public float Seconds(float noteSeconds)
    {
        var free = Attack + Hold + Decay;
        return Sustain > 0 ? noteSeconds + (Release ?? 0.05f)
            : Release is { } release ? MathF.Min(free, noteSeconds + release)
            : free;
    }

    public float At(float time, float noteSeconds)
    {
        var level = time < Attack ? 0.5f - 0.5f * MathF.Cos(MathF.PI * time / Attack)
            : time < Attack + Hold ? 1
            : Sustain + (1 - Sustain) * Fall((time - Attack - Hold) / Decay);
        var release = Release ?? (Sustain > 0 ? 0.05f : float.PositiveInfinity);
        return time > noteSeconds && release < float.PositiveInfinity ? level * Fall((time - noteSeconds) / release) : level;
    }

    /// <summary>From 1 to 0 as everything that rings fades: by the same ratio in the same time.</summary>
    private static float Fall(float way) => way >= 1 ? 0 : (MathF.Exp(MathF.Log(SilentAt) * way) - SilentAt) / (1 - SilentAt);
}
