using OggVorbisEncoder;

namespace Gloamfield.Sounds;

/// <summary>Writes sounds as Ogg Vorbis; those that are alike on both sides with one channel.</summary>
public static class SoundWriter
{
    private const int Serial = 1;
    private const int Portion = 1024; // samples at a time
    private const int Lost = 1024; // samples at the beginning that the encoder swallows

    /// <param name="quality">From 0 to 1.</param>
    public static void Write(Stereo sound, string path, float quality)
    {
        var isMono = sound.Left.AsSpan().SequenceEqual(sound.Right);
        float[][] channels = isMono ? [WithLead(sound.Left)] : [WithLead(sound.Left), WithLead(sound.Right)];
        var info = VorbisInfo.InitVariableBitRate(channels.Length, Stereo.Rate, quality);
        var stream = new OggStream(Serial);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var unfinished = path + ".new"; // whoever reads meanwhile sees the old file or the new one, never half of one
        using (var file = File.Create(unfinished))
        {
            WritePages(stream, file, force: true);
            var encoder = ProcessingState.Create(info);
            for (var start = 0; start < channels[0].Length; start += Portion)
            {
                encoder.WriteData(channels, Math.Min(Portion, channels[0].Length - start), start);
                Pass(encoder, stream, file);
            }

            encoder.WriteEndOfStream();
            Pass(encoder, stream, file);
            WritePages(stream, file, force: true);
        }

        File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>Puts before a sound what a loop plays there: its own end.</summary>
    private static float[] WithLead(float[] samples)
    {
        var result = new float[Lost + samples.Length];
        for (var i = 0; i < result.Length; i++)
            result[^(i + 1)] = samples[^(i % samples.Length + 1)];
        return result;
    }

    private static void Pass(ProcessingState encoder, OggStream stream, Stream file)
    {
        while (!stream.Finished && encoder.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            WritePages(stream, file, force: false);
        }
    }

    private static void WritePages(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
