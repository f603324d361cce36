using System.Globalization;

namespace Gloamfield.Sounds;

/// <summary>
/// A value that moves: "190&gt;62:0.06&gt;80:0.1" starts at 190, is at 62 after 0.06 seconds and at 80 another 0.1 later.
/// Notes stand for their frequency; "x2" is twice the frequency of the note that is played.
/// </summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] _points;
    private readonly bool _isRelative;

    private Curve((float Time, float Value)[] points, bool isRelative)
    {
        _points = points;
        _isRelative = isRelative;
    }

    public static Curve Read(string text)
    {
        var time = 0f;
        var points = new List<(float, float)>();
        foreach (var part in text.Split('>'))
        {
            var (value, seconds) = part.Split(':') switch
            {
                [var only] when points.Count == 0 => (only, 0),
                [var target, var after] => (target, Number(after)),
                _ => throw new FormatException($"\"{text}\" should look like 190>62:0.06"),
            };
            time += seconds;
            points.Add((time, Value(value.TrimStart('x'))));
        }

        return new Curve([.. points], text[0] == 'x');
    }

    /// <param name="note">The frequency of the note that is played.</param>
    public float At(float time, float note) => (_isRelative ? note : 1) * At(time);

    public static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"\"{text}\" is not a number");

    private static float Value(string text) =>
        Pitch.TryRead(text, 4, out var semitone) ? Pitch.Frequency(semitone) : Number(text);

    private float At(float time)
    {
        var next = 0;
        while (next < _points.Length && _points[next].Time <= time)
            next++;
        if (next == 0)
            return _points[0].Value;
        var from = _points[next - 1];
        if (next == _points.Length)
            return from.Value;
        var to = _points[next];
        var way = (time - from.Time) / (to.Time - from.Time);
        return from.Value > 0 && to.Value > 0 // ears hear ratios
            ? from.Value * MathF.Pow(to.Value / from.Value, way)
            : from.Value + (to.Value - from.Value) * way;
    }
}
