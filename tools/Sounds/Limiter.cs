namespace Gloamfield.Sounds;

/// <summary>Turns a sound down for a moment where it would be too loud for loudspeakers, gently and ahead of time.</summary>
public static class Limiter
{
    private const int Reach = 220; // samples before and after a peak that are turned down with it: 5 ms

    public static void Limit(Stereo sound, float ceiling)
    {
        var length = sound.Length;
        if (sound.Peak <= ceiling)
            return;

        var needed = new float[length];
        for (var i = 0; i < length; i++)
            needed[i] = MathF.Min(1, ceiling / MathF.Max(MathF.Abs(sound.Left[i]), MathF.Abs(sound.Right[i])));
        var gains = Average(Lowest(needed, Reach), Reach);
        for (var i = 0; i < length; i++)
        {
            sound.Left[i] *= gains[i];
            sound.Right[i] *= gains[i];
        }
    }

    /// <summary>The lowest value within reach of each; the ends meet, as in a loop.</summary>
    private static float[] Lowest(float[] values, int reach)
    {
        var lowest = (float[])values.Clone();
        for (var i = 0; i < values.Length; i++)
        {
            if (values[i] == 1)
                continue;
            for (var near = i - reach; near <= i + reach; near++)
            {
                var at = (near % values.Length + values.Length) % values.Length;
                lowest[at] = MathF.Min(lowest[at], values[i]);
            }
        }

        return lowest;
    }

    private static float[] Average(float[] values, int reach)
    {
        var averages = new float[values.Length];
        var sum = 0.0;
        for (var near = -reach; near <= reach; near++)
            sum += At(near);
        for (var i = 0; i < values.Length; i++)
        {
            averages[i] = (float)(sum / (2 * reach + 1));
            sum += At(i + reach + 1) - At(i - reach);
        }

        return averages;

        float At(int near) => values[(near % values.Length + values.Length) % values.Length];
    }
}
