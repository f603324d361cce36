using OggVorbisEncoder;

namespace Gloamfield.Sounds;

/// <summary>Writes a sound as Ogg Vorbis, to the sample as long as it is; with one channel if both sides are alike.</summary>
public sealed class SoundWriter
{
    private const int Serial = 1;
    private const int Portion = 1024; // samples at a time
    private const int Lead = 1024; // samples at the beginning that the encoder swallows
    private const int Follow = 4096; // samples after the end that it wants to know, being two of its longest blocks

    private readonly OggStream _stream = new(Serial);
    private readonly ProcessingState _encoder;
    private readonly Stream _file;
    private readonly int _length;

    private SoundWriter(Stream file, VorbisInfo info, int length)
    {
        _file = file;
        _length = length;
        _encoder = ProcessingState.Create(info);
        _stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        _stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        _stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(force: true);
    }

    /// <param name="quality">From 0 to 1.</param>
    /// <param name="loops">Whether its end is followed by its beginning.</param>
    public static void Write(Stereo sound, string path, float quality, bool loops)
    {
        var isMono = sound.Left.AsSpan().SequenceEqual(sound.Right);
        float[][] channels = isMono ? [Surround(sound.Left, loops)] : [Surround(sound.Left, loops), Surround(sound.Right, loops)];
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var unfinished = path + ".new"; // whoever reads meanwhile sees the old file or the new one, never half of one
        using (var file = File.Create(unfinished))
            new SoundWriter(file, VorbisInfo.InitVariableBitRate(channels.Length, Stereo.Rate, quality), sound.Length).Write(channels);
        File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>Puts around a sound what is heard there: in a loop it itself, otherwise silence.</summary>
    private static float[] Surround(float[] samples, bool loops)
    {
        var result = new float[Lead + samples.Length + Follow];
        for (var i = 0; i < result.Length; i++)
        {
            var at = i - Lead;
            if (loops)
                result[i] = samples[(at % samples.Length + samples.Length) % samples.Length];
            else if (at >= 0 && at < samples.Length)
                result[i] = samples[at];
        }

        return result;
    }

    private void Write(float[][] channels)
    {
        for (var start = 0; start < channels[0].Length; start += Portion)
        {
            _encoder.WriteData(channels, Math.Min(Portion, channels[0].Length - start), start);
            WritePackets();
        }

        _encoder.WriteEndOfStream();
        WritePackets();
        WritePages(force: true);
    }

    private void WritePackets()
    {
        while (!_stream.Finished && _encoder.PacketOut(out var packet))
        {
            var isLast = packet.GranulePosition >= _length;
            _stream.PacketIn(isLast ? new OggPacket(packet.PacketData, true, _length, packet.PacketNumber) : packet);
            WritePages(force: false);
        }
    }

    private void WritePages(bool force)
    {
        while (_stream.PageOut(out var page, force))
        {
            _file.Write(page.Header);
            _file.Write(page.Body);
        }
    }
}
