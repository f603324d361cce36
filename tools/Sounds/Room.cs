namespace Gloamfield.Sounds;

/// <summary>The echo of a small place: eight paths that feed each other, each a little duller at every turn.</summary>
public sealed class Room
{
    private static readonly int[] Paths = [1116, 1283, 1447, 1609, 1777, 1949, 2131, 2311]; // samples; no common divisor

    private readonly Diffuser _leftWall = new(113, 241, 397, 601);
    private readonly Diffuser _rightWall = new(127, 229, 419, 587);
    private readonly float[][] _lines;
    private readonly float[] _dull = new float[Paths.Length];
    private readonly float[] _keep;
    private readonly int[] _at = new int[Paths.Length];

    /// <param name="seconds">Until the echo is silent.</param>
    /// <param name="size">1 is a small hall.</param>
    public Room(float seconds, float size = 1)
    {
        _lines = Paths.Select(path => new float[(int)(path * size)]).ToArray();
        _keep = _lines.Select(line => MathF.Pow(0.001f, line.Length / (seconds * Stereo.Rate))).ToArray();
    }

    public (float Left, float Right) Next(float left, float right)
    {
        (left, right) = (_leftWall.Next(left), _rightWall.Next(right));
        var (outLeft, outRight, sum) = (0f, 0f, 0f);
        Span<float> heard = stackalloc float[Paths.Length];
        for (var i = 0; i < Paths.Length; i++)
        {
            _dull[i] += (_lines[i][_at[i]] - _dull[i]) * 0.55f;
            heard[i] = _dull[i] * _keep[i];
            sum += heard[i];
            if (i % 2 == 0)
                outLeft += heard[i];
            else
                outRight += heard[i];
        }

        var shared = sum * 2 / Paths.Length;
        for (var i = 0; i < Paths.Length; i++)
        {
            _lines[i][_at[i]] = (i % 2 == 0 ? left : right) + heard[i] - shared;
            _at[i] = (_at[i] + 1) % _lines[i].Length;
        }

        return (outLeft * 0.5f, outRight * 0.5f);
    }
}
