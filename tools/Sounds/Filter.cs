namespace Gloamfield.Sounds;

/// <summary>Lets a part of the spectrum through. It stays calm while its frequency moves quickly.</summary>
public struct Filter
{
    private float _first;
    private float _second;
    private float _g;
    private float _damping;
    private float _scale;

    public void Tune(float frequency, float resonance)
    {
        _g = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, Stereo.Rate * 0.45f) / Stereo.Rate);
        _damping = 1 / resonance;
        _scale = 1 / (1 + _g * (_g + _damping));
    }

    public float Low(float sample)
    {
        Step(sample, out _, out var low);
        return low;
    }

    public float Band(float sample)
    {
        Step(sample, out var band, out _);
        return band * _damping; // as loud at its centre whatever the resonance
    }

    public float High(float sample)
    {
        Step(sample, out var band, out var low);
        return sample - _damping * band - low;
    }

    private void Step(float sample, out float band, out float low)
    {
        var rest = sample - _second;
        band = _scale * (_first + _g * rest);
        low = _second + _g * band;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
    }
}
