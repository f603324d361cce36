namespace Gloamfield.Sounds;

/// <summary>Samples for both ears.</summary>
public sealed class Stereo(int length)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    public float[] Left { get; private set; } = new float[length];

    public float[] Right { get; private set; } = new float[length];

    public int Length => Left.Length;

    public float Peak => MathF.Max(Left.Max(MathF.Abs), Right.Max(MathF.Abs));

    /// <summary>Mixes mono samples in.</summary>
    /// <param name="pan">From -1, on the left, to 1.</param>
    public void Add(ReadOnlySpan<float> samples, int at, float gain, float pan)
    {
        var (left, right) = Sides(pan);
        for (var i = 0; i < samples.Length && at + i < Length; i++)
        {
            Left[at + i] += samples[i] * gain * left;
            Right[at + i] += samples[i] * gain * right;
        }
    }

    /// <summary>Mixes another in; what reaches over the end goes on at the beginning, so that a loop has no seam.</summary>
    public void AddAround(Stereo other, int at, float gain, float pan = 0)
    {
        var (left, right) = Sides(pan);
        at = (at % Length + Length) % Length;
        for (var i = 0; i < other.Length; i++)
        {
            Left[at] += other.Left[i] * gain * left;
            Right[at] += other.Right[i] * gain * right;
            if (++at == Length)
                at = 0;
        }
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    public void Scale(float gain) => Change(sample => sample * gain);

    public void Change(Func<float, float> change)
    {
        for (var i = 0; i < Length; i++)
            (Left[i], Right[i]) = (change(Left[i]), change(Right[i]));
    }

    public Stereo Slice(int start, int length) => new(0)
    {
        Left = Left.AsSpan(start, length).ToArray(),
        Right = Right.AsSpan(start, length).ToArray(),
    };

    private static (float Left, float Right) Sides(float pan) => (MathF.Min(1, 1 - pan), MathF.Min(1, 1 + pan));
}
