namespace Gloamfield.Sounds;

/// <summary>The last hand on a sound: as loud as planned, and no peak too high.</summary>
public static class Mastering
{
    private const float Ceiling = 0.8f; // -2 dB: packing may lift a peak

    public static void Finish(Stereo sound, float loudness, Func<Stereo, float> measure)
    {
        for (var attempt = 0; attempt < 4; attempt++) // limiting costs a little loudness each time
        {
            sound.Scale(Decibels.ToGain(loudness - measure(sound)));
            Limiter.Limit(sound, Ceiling);
        }
    }
}
