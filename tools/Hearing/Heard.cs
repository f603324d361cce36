using Gloamfield.Sounds;

namespace Gloamfield.Hearing;

/// <summary>How much there was of one sound.</summary>
internal sealed class Heard(string name, Stereo sound)
{
    private const float SharpFrom = 2000; // Hz: between here and there ears are most easily hurt
    private const float SharpTo = 5000;

    private readonly double _sharpness = SharpnessOf(sound.Left) / sound.Length * Stereo.Rate;

    public string Name => name;

    public int Plays { get; set; }

    public float Seconds { get; set; }

    public double Sharpness => Seconds * _sharpness;

    private static double SharpnessOf(float[] samples)
    {
        var (high, low) = (new Filter(), new Filter());
        high.Tune(SharpFrom, 0.7f);
        low.Tune(SharpTo, 0.7f);
        var energy = 0.0;
        foreach (var sample in samples)
        {
            var sharp = low.Low(high.High(sample));
            energy += sharp * sharp;
        }

        return energy;
    }
}
