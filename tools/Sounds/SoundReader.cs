/*
 * Decodes a whole Ogg Vorbis file into interleaved samples and parts them into the two sides of a
 * Stereo.
 */
using NVorbis;

namespace Gloamfield.Sounds;

/// <summary>Reads a finished sound back, as the game will hear it.</summary>
public static class SoundReader
{
    public static Stereo Read(string path)
    {
        using var reader = new VorbisReader(path);
        var channels = reader.Channels;
        var samples = new float[reader.TotalSamples * channels];
        var count = 0;
        while (count < samples.Length && reader.ReadSamples(samples, count, Math.Min(8192, samples.Length - count)) is > 0 and var read)
            count += read;
        var sound = new Stereo(count / channels);
        // With one channel both indices are i, so the sides are alike; with two they are 2i and 2i
        // + 1.
        for (var i = 0; i < sound.Length; i++)
            (sound.Left[i], sound.Right[i]) = (samples[i * channels], samples[i * channels + channels - 1]);
        return sound;
    }
}
