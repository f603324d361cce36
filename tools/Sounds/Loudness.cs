namespace Gloamfield.Sounds;

/// <summary>
/// How loud sound is to ears, in decibels below full scale (LUFS): highs count more, deep bass less.
/// Music counts as a whole, without its quiet moments; a short sound by its loudest fifth of a second.
/// </summary>
public static class Loudness
{
    private const float ShortWindow = 0.2f;
    private const float LongWindow = 0.4f;

    public static float OfShort(Stereo sound) => ToDecibels(Powers(sound, ShortWindow, ShortWindow / 20).Max());

    public static float OfMusic(Stereo music)
    {
        var powers = Powers(music, LongWindow, LongWindow / 4).Where(power => ToDecibels(power) > -70).ToArray();
        if (powers.Length == 0)
            return float.NegativeInfinity;
        var threshold = powers.Average() / 10;
        return ToDecibels(powers.Where(power => power > threshold).Average());
    }

    private static float ToDecibels(float power) => -0.691f + 10 * MathF.Log10(MathF.Max(power, 1e-12f));

    /// <summary>The mean power of each window; one that is longer than the sound counts its silence.</summary>
    private static List<float> Powers(Stereo sound, float windowSeconds, float stepSeconds)
    {
        var sum = new double[sound.Length + 1];
        var (left, right) = (new Ear(), new Ear());
        for (var i = 0; i < sound.Length; i++)
        {
            var (l, r) = (left.Hear(sound.Left[i]), right.Hear(sound.Right[i]));
            sum[i + 1] = sum[i] + l * l + r * r;
        }

        var window = (int)(windowSeconds * Stereo.Rate);
        var step = (int)(stepSeconds * Stereo.Rate);
        var powers = new List<float>();
        for (var start = 0; start == 0 || start + window <= sound.Length; start += step)
            powers.Add((float)((sum[Math.Min(start + window, sound.Length)] - sum[start]) / window));
        return powers;
    }

    /// <summary>The head's shape lifts the highs, and the ear is dull to rumble (ITU-R BS.1770).</summary>
    private struct Ear
    {
        private static readonly Section Head = Section.Shelf(1681.97, 3.99984, 0.7071752);
        private static readonly Section Drum = Section.HighPass(38.1355, 0.5003270);

        private (double, double) _head;
        private (double, double) _drum;

        public double Hear(double sample) => Drum.Next(Head.Next(sample, ref _head), ref _drum);
    }

    private readonly record struct Section(double B0, double B1, double B2, double A1, double A2)
    {
        public static Section Shelf(double frequency, double gain, double q)
        {
            var k = Math.Tan(Math.PI * frequency / Stereo.Rate);
            var high = Math.Pow(10, gain / 20);
            var band = Math.Pow(high, 0.4996667741545416);
            var a0 = 1 + k / q + k * k;
            return new Section((high + band * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - band * k / q + k * k) / a0,
                2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        public static Section HighPass(double frequency, double q)
        {
            var k = Math.Tan(Math.PI * frequency / Stereo.Rate);
            var a0 = 1 + k / q + k * k;
            return new Section(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        public double Next(double sample, ref (double First, double Second) state)
        {
            var result = B0 * sample + state.First;
            state = (B1 * sample - A1 * result + state.Second, B2 * sample - A2 * result);
            return result;
        }
    }
}
