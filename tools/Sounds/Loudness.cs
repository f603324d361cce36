using System.Runtime.Intrinsics;

namespace Gloamfield.Sounds;

/// <summary>
/// How loud sound is to ears, in decibels below full scale (LUFS): highs count more, deep bass less.
/// Music counts as a whole, without its quiet moments; a short sound by its loudest fifth of a second.
/// </summary>
public static class Loudness
{
    private const float ShortStep = 0.01f; // seconds from one window to the next
    private const float LongStep = 0.1f;

    public static float OfShort(Stereo sound) => ToDecibels(Powers(sound, ShortStep, 20).Max());

    public static float OfMusic(Stereo music)
    {
        var powers = Powers(music, LongStep, 4).Where(power => ToDecibels(power) > -70).ToArray();
        if (powers.Length == 0)
            return float.NegativeInfinity;
        var threshold = powers.Average() / 10;
        return ToDecibels(powers.Where(power => power > threshold).Average());
    }

    private static float ToDecibels(float power) => -0.691f + 10 * MathF.Log10(MathF.Max(power, 1e-12f));

    /// <summary>The mean power of each window; one that is longer than the sound counts its silence.</summary>
    /// <param name="steps">How many of them a window is long.</param>
    private static List<float> Powers(Stereo sound, float stepSeconds, int steps)
    {
        var step = (int)(stepSeconds * Stereo.Rate);
        var window = steps * step;
        var sum = 0.0;
        var sums = new List<double> { sum }; // of all that was heard before each step
        var ears = new Ears();
        for (var i = 1; i <= sound.Length; i++)
        {
            var heard = ears.Hear(Vector128.Create(sound.Left[i - 1], (double)sound.Right[i - 1]));
            sum = sum + heard[0] * heard[0] + heard[1] * heard[1];
            if (i % step == 0)
                sums.Add(sum);
        }

        return sums.Count <= steps
            ? [(float)(sum / window)]
            : [.. sums.Skip(steps).Zip(sums, (end, start) => (float)((end - start) / window))];
    }

    /// <summary>Both at once: the head's shape lifts the highs, and the ear is dull to rumble (ITU-R BS.1770).</summary>
    private struct Ears
    {
        private static readonly Section Head = Section.Shelf(1681.97, 3.99984, 0.7071752);
        private static readonly Section Drum = Section.HighPass(38.1355, 0.5003270);

        private (Vector128<double>, Vector128<double>) _head;
        private (Vector128<double>, Vector128<double>) _drum;

        public Vector128<double> Hear(Vector128<double> sample) => Drum.Next(Head.Next(sample, ref _head), ref _drum);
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

        public Vector128<double> Next(Vector128<double> sample, ref (Vector128<double> First, Vector128<double> Second) state)
        {
            var result = B0 * sample + state.First;
            state = (B1 * sample - A1 * result + state.Second, B2 * sample - A2 * result);
            return result;
        }
    }
}
