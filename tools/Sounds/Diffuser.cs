namespace Gloamfield.Sounds;

/// <summary>
/// Smears a sound over a few hundredths of a second without colouring it, as rough walls do: a clap becomes a rustle, not a rattle.
/// </summary>
public sealed class Diffuser
{
    private const float Share = 0.62f;

    private readonly float[][] _lines;
    private readonly int[] _at;

    /// <param name="lengths">Of its paths, in samples; no common divisor.</param>
    public Diffuser(params int[] lengths)
    {
        _lines = lengths.Select(length => new float[length]).ToArray();
        _at = new int[lengths.Length];
    }

    public float Next(float sample)
    {
        for (var i = 0; i < _lines.Length; i++)
        {
            var (line, at) = (_lines[i], _at[i]);
            var before = line[at];
            var result = before - Share * sample;
            line[at] = sample + Share * result;
            _at[i] = (at + 1) % line.Length;
            sample = result;
        }

        return sample;
    }
}
