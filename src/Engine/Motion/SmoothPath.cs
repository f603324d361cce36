using System.Numerics;

namespace Gloamfield.Engine.Motion;

/// <summary>A curve that passes through all its points (Catmull-Rom), walked at an even speed.</summary>
internal sealed class SmoothPath
{
    private const int SamplesPerSegment = 10;

    private readonly List<Vector2> _points = [];
    private readonly List<Vector2> _samples = [];
    private readonly List<float> _distances = []; // from the start to each sample

    /// <summary>The curve from one point to the next, by its neighbours on either side.</summary>
    public static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float t)
    {
        var square = before * 2 - from * 5 + to * 4 - after;
        var cube = from * 3 - before - to * 3 + after;
        return (from * 2 + (to - before) * t + square * (t * t) + cube * (t * t * t)) / 2;
    }

    /// <param name="points">Where the way leads; it begins at the place given to <see cref="Lay"/>.</param>
    public void SetPoints(ReadOnlySpan<Vector2> points)
    {
        _points.Clear();
        _points.Add(default);
        _points.AddRange(points);
    }

    public void Lay(Vector2 start)
    {
        _points[0] = start;
        _samples.Clear();
        _distances.Clear();
        _samples.Add(start);
        _distances.Add(0);
        for (var segment = 0; segment < _points.Count - 1; segment++)
        {
            for (var i = 1; i <= SamplesPerSegment; i++)
            {
                var sample = Curve(segment, (float)i / SamplesPerSegment);
                _distances.Add(_distances[^1] + Vector2.Distance(_samples[^1], sample));
                _samples.Add(sample);
            }
        }
    }

    /// <summary>The place after a share of the way; before the start and beyond the end it goes straight on.</summary>
    public Vector2 At(float share)
    {
        var distance = share * _distances[^1];
        var next = 1;
        while (next < _distances.Count - 1 && _distances[next] < distance)
            next++;
        var length = _distances[next] - _distances[next - 1];
        return length == 0 ? _samples[next] : Vector2.Lerp(_samples[next - 1], _samples[next], (distance - _distances[next - 1]) / length);
    }

    private Vector2 Curve(int segment, float t)
    {
        var from = _points[segment];
        var to = _points[segment + 1];
        var before = segment > 0 ? _points[segment - 1] : from * 2 - to;
        var after = segment + 2 < _points.Count ? _points[segment + 2] : to * 2 - from;
        return Between(before, from, to, after, t);
    }
}
