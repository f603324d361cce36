namespace Gloamfield.Engine.Sound;

/// <summary>Turns the whole mix down where many sounds together would be louder than loudspeakers can be, which crackles.</summary>
internal sealed class Limiter
{
    private const float Ceiling = 0.97f;
    private const float Fall = 1f / 48; // a sample: all the way in a thousandth of a second
    private const float Rise = 1f / 24000; // half a second

    private float _gain = 1;

    /// <param name="samples">Left and right in turn.</param>
    public void Process(Span<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        var bearable = peak > Ceiling ? Ceiling / peak : 1;
        if (bearable == 1 && _gain == 1)
            return;

        for (var i = 0; i < samples.Length; i++)
        {
            if (i % 2 == 0)
                _gain = _gain > bearable ? MathF.Max(bearable, _gain - Fall) : MathF.Min(bearable, _gain + Rise);
            samples[i] = Math.Clamp(samples[i] * _gain, -Ceiling, Ceiling);
        }
    }
}
