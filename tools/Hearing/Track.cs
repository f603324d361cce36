using System.Runtime.InteropServices;
using Gloamfield.Sounds;

namespace Gloamfield.Hearing;

/// <summary>A recording that grows: left and right in turn.</summary>
internal sealed class Track
{
    private readonly List<float> _samples = [];

    /// <summary>Makes it longer by a silence, and returns that.</summary>
    public Span<float> Grow(int samples)
    {
        CollectionsMarshal.SetCount(_samples, _samples.Count + samples * 2);
        var added = CollectionsMarshal.AsSpan(_samples)[^(samples * 2)..];
        added.Clear();
        return added;
    }

    public Stereo ToStereo()
    {
        var sound = new Stereo(_samples.Count / 2);
        for (var i = 0; i < sound.Length; i++)
            (sound.Left[i], sound.Right[i]) = (_samples[i * 2], _samples[i * 2 + 1]);
        return sound;
    }
}
