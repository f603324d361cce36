using System.Numerics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Engine.Skeletons;

/// <summary>
/// The way of a value through its keys. It is smooth and never goes beyond a key, so that a few poses already make a flowing
/// movement; where a key names an ease, the way to it follows that.
/// </summary>
internal sealed class Curve
{
    private readonly float[] _times;
    private readonly Vector2[] _values;
    private readonly Vector2[] _slopes;
    private readonly Ease?[] _eases;
    private readonly float _turnRound; // the length of a loop, else 0

    public Curve(List<PoseKey> keys, float seconds, bool loops)
    {
        loops &= keys.Count > 1;
        _turnRound = loops ? seconds : 0;
        var count = keys.Count + (loops ? 1 : 0); // a loop leads back to its first key
        _times = new float[count];
        _values = new Vector2[count];
        _slopes = new Vector2[count];
        _eases = new Ease?[count];
        for (var i = 0; i < count; i++)
        {
            var key = keys[i % keys.Count];
            _values[i] = key.Value;
            _eases[i] = key.Ease;
        }

        SpreadTimes(keys, seconds, loops);
        for (var i = 0; i < count; i++)
            _slopes[i] = SlopeAt(i, loops);
    }

    public Vector2 At(float time)
    {
        if (time < _times[0])
            time += _turnRound; // the end of the way that leads back to the first key
        if (_times.Length == 1)
            return _values[0];
        var next = 1;
        while (next < _times.Length - 1 && _times[next] < time)
            next++;
        var (from, to) = (_values[next - 1], _values[next]);
        var length = _times[next] - _times[next - 1];
        var t = length > 0 ? Math.Clamp((time - _times[next - 1]) / length, 0, 1) : 1;
        if (_eases[next] is { } ease)
            return from + (to - from) * ease.At(t);

        var (t2, t3) = (t * t, t * t * t);
        var bend = _slopes[next - 1] * (t3 - 2 * t2 + t) + _slopes[next] * (t3 - t2);
        return from * (2 * t3 - 3 * t2 + 1) + to * (3 * t2 - 2 * t3) + bend * length;
    }

    private void SpreadTimes(List<PoseKey> keys, float seconds, bool loops)
    {
        var last = _times.Length - 1;
        _times[0] = keys[0].Time ?? 0;
        _times[last] = loops ? _times[0] + seconds : last > 0 ? keys[last].Time ?? seconds : _times[0];
        for (var i = 1; i < last; i++)
        {
            if (keys[i].Time is { } given)
            {
                _times[i] = given;
                continue;
            }

            var next = i + 1;
            while (next < last && keys[next].Time == null)
                next++;
            var end = next == last ? _times[last] : keys[next].Time!.Value;
            _times[i] = _times[i - 1] + (end - _times[i - 1]) / (next - i + 1);
        }

        for (var i = 1; i <= last; i++)
        {
            if (_times[i] < _times[i - 1])
                throw new FormatException($"the key at {_times[i]} comes after the one at {_times[i - 1]}");
        }
    }

    private Vector2 SlopeAt(int i, bool loops)
    {
        var last = _times.Length - 1;
        if (i > 0 && i < last)
            return Between(Secant(i - 1), Secant(i));
        return loops ? Between(Secant(last - 1), Secant(0)) : Vector2.Zero; // at rest at both ends
    }

    private Vector2 Secant(int i)
    {
        var length = _times[i + 1] - _times[i];
        return length > 0 ? (_values[i + 1] - _values[i]) / length : Vector2.Zero;
    }

    private static Vector2 Between(Vector2 before, Vector2 after) => new(Between(before.X, after.X), Between(before.Y, after.Y));

    /// <summary>Level where the value turns round; otherwise the harmonic mean, which keeps the way between its keys.</summary>
    private static float Between(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
