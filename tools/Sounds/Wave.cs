namespace Gloamfield.Sounds;

/// <summary>The raw sources of a layer, one sample at a time.</summary>
public sealed class Wave
{
    private readonly Layer _layer;
    private readonly Random _chance;
    private readonly Func<float, float> _next;
    private float _phase;
    private float _bendPhase;
    private float _bend;
    private float[] _string = [];
    private int _stringAt;

    public Wave(Layer layer, int seed)
    {
        _layer = layer;
        _chance = new Random(seed);
        _next = layer.Source switch
        {
            "sine" => _ => MathF.Sin(2 * MathF.PI * _phase + _bend),
            "triangle" => _ => 1 - 4 * MathF.Abs(_phase - 0.5f),
            "saw" => step => 2 * _phase - 1 - Smooth(_phase, step),
            "square" => step => (_phase < layer.Width ? 1 : -1) + 1 - 2 * layer.Width // a narrow one, too, lies around 0
                + Smooth(_phase, step) - Smooth((_phase + 1 - layer.Width) % 1, step),
            "noise" => _ => Noise(),
            "crackle" => _ => _chance.NextSingle() < layer.Density / Stereo.Rate ? Noise() * 8 : 0,
            "pluck" => Pluck,
            _ => throw new FormatException($"\"{layer.Source}\" is neither a wave nor an instrument"),
        };
    }

    /// <param name="bend">How much a second wave bends this one, if it is a sine.</param>
    public float Next(float frequency, float bend)
    {
        var step = MathF.Min(frequency / Stereo.Rate, 0.45f);
        _bend = bend == 0 ? 0 : bend * MathF.Sin(2 * MathF.PI * _bendPhase);
        _bendPhase = (_bendPhase + step * _layer.Ratio) % 1;
        var value = _next(step);
        _phase = (_phase + step) % 1;
        return value;
    }

    private float Noise() => _chance.NextSingle() * 2 - 1;

    /// <summary>Rounds the jump of an edgy wave, which would otherwise ring with wrong notes.</summary>
    private static float Smooth(float phase, float step)
    {
        if (phase < step)
        {
            var way = phase / step;
            return way + way - way * way - 1;
        }

        if (phase > 1 - step)
        {
            var way = (phase - 1) / step;
            return way * way + way + way + 1;
        }

        return 0;
    }

    /// <summary>A string is a short noise that runs round and round and loses its edge on the way.</summary>
    private float Pluck(float step)
    {
        const float loss = 0.5f; // samples that the averaging itself takes
        var length = 1 / step - loss;
        if (_string.Length == 0)
        {
            _string = new float[(int)length + 2];
            var soft = 0f;
            for (var i = 0; i < _string.Length; i++)
                _string[i] = soft += (Noise() - soft) * (0.15f + 0.85f * _layer.Brightness);
        }

        // Read between two samples, so that high notes are in tune as well.
        var back = _stringAt - length + _string.Length;
        var first = (int)MathF.Floor(back);
        var part = back - first;
        var read = Sample(first) * (1 - part) + Sample(first + 1) * part;
        var before = Sample(first - 1) * (1 - part) + Sample(first) * part;
        var value = 0.5f * (read + before);
        _string[_stringAt] = value;
        _stringAt = (_stringAt + 1) % _string.Length;
        return value * 2;

        float Sample(int at) => _string[(at + _string.Length) % _string.Length];
    }
}
