using Gloamfield.Sounds;

namespace Gloamfield.Hearing;

/// <summary>How much there was of one sound.</summary>
internal sealed class Heard(string name, Stereo sound)
{
    private const float SharpFrom = 2000; // Hz: between here and there ears are most easily hurt
    private const float SharpTo = 5000;

    private readonly double[] _sharpUpTo = SharpnessUpToEach(sound.Left);

    public string Name => name;

    public int Plays { get; set; }

    public float Seconds { get; private set; }

    /// <summary>As loud as it was played.</summary>
    public double Sharpness { get; private set; }

    /// <summary>It was played from one sample to another; a loop goes on counting.</summary>
    public void Add(double from, double to, float volume)
    {
        if (volume <= 0)
            return;
        Seconds += (float)(to - from) / Stereo.Rate;
        Sharpness += volume * volume * (SharpnessUpTo(to) - SharpnessUpTo(from));
    }

    private double SharpnessUpTo(double sample)
    {
        var rounds = Math.Floor(sample / sound.Length);
        return rounds * _sharpUpTo[^1] + _sharpUpTo[(int)(sample - rounds * sound.Length)];
    }

    private static double[] SharpnessUpToEach(float[] samples)
    {
        var (high, low) = (new Filter(), new Filter());
        high.Tune(SharpFrom, 0.7f);
        low.Tune(SharpTo, 0.7f);
        var energy = new double[samples.Length + 1];
        for (var i = 0; i < samples.Length; i++)
        {
            var sharp = low.Low(high.High(samples[i]));
            energy[i + 1] = energy[i] + sharp * sharp;
        }

        return energy;
    }
}
