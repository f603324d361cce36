namespace Gloamfield.Sounds;

/// <summary>What can be said about a finished sound without hearing it.</summary>
/// <param name="Loudness">See <see cref="Sounds.Loudness"/>; of music as a whole.</param>
/// <param name="Peak">In decibels below full scale.</param>
/// <param name="Brightness">The frequency around which it lies, in Hz.</param>
/// <param name="Seam">The step from its end to its beginning, as a share of the largest step nearby; over 1 it clicks when looped.</param>
public sealed record Measures(float Seconds, float Loudness, float Peak, float Brightness, float Seam)
{
    private const float MusicFrom = 20; // seconds

    public static Measures Of(Stereo sound)
    {
        var seconds = (float)sound.Length / Stereo.Rate;
        var loudness = seconds < MusicFrom ? Sounds.Loudness.OfShort(sound) : Sounds.Loudness.OfMusic(sound);
        return new Measures(seconds, loudness, Decibels.FromGain(sound.Peak), BrightnessOf(sound.Left),
            MathF.Max(SeamOf(sound.Left), SeamOf(sound.Right)));
    }

    /// <summary>The faster a wave moves for its size, the brighter it is.</summary>
    private static float BrightnessOf(float[] samples)
    {
        var (size, movement) = (1e-12, 0.0);
        for (var i = 1; i < samples.Length; i++)
        {
            var step = samples[i] - samples[i - 1];
            size += samples[i] * samples[i];
            movement += step * step;
        }

        return (float)(Math.Sqrt(movement / size) / (2 * Math.PI) * Stereo.Rate);
    }

    private static float SeamOf(float[] samples)
    {
        var near = Math.Min(samples.Length - 1, Stereo.Rate / 50);
        var largest = 1e-4f;
        for (var i = 1; i < near; i++)
            largest = MathF.Max(largest, MathF.Max(MathF.Abs(samples[i] - samples[i - 1]), MathF.Abs(samples[^i] - samples[^(i + 1)])));
        return MathF.Abs(samples[0] - samples[^1]) / largest;
    }
}
