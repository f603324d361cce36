/*
 * Finds how long a sound lasts from its headers alone, without decoding samples. Read picks a
 * format by the first bytes and hands the open stream to the matching method, which moves to the
 * positions it needs. A result of 0 or less means no usable length, and Read turns it into an
 * exception.
 */
using System.Buffers.Binary;

namespace Gloamfield.Engine.Sound;

/// <summary>A sound as it lies in the content. Its length is known without playing it.</summary>
internal sealed class SoundFile
{
    private SoundFile(string path, float seconds)
    {
        Path = path;
        Seconds = seconds;
    }

    public string Path { get; }

    public float Seconds { get; }

    /// <exception cref="InvalidDataException">Neither a wave file nor Ogg Vorbis.</exception>
    public static SoundFile Read(string path)
    {
        using var file = File.OpenRead(path);
        Span<byte> head = stackalloc byte[64];
        head = head[..file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false)];
        var seconds = head.StartsWith("RIFF"u8) ? SecondsOfWave(file)
            : head.StartsWith("OggS"u8) && head.IndexOf("\x01vorbis"u8) is >= 0 and var vorbis ? SecondsOfVorbis(file, head[vorbis..])
            : 0;
        return seconds > 0 ? new SoundFile(path, seconds) : throw new InvalidDataException($"{path} is neither a wave file nor Ogg Vorbis");
    }

    /// <summary>The size of the samples by the bytes that a second takes.</summary>
    private static float SecondsOfWave(FileStream file)
    {
        Span<byte> chunk = stackalloc byte[8];
        Span<byte> format = stackalloc byte[12];
        var bytesPerSecond = 0u;
        for (file.Position = 12; file.ReadAtLeast(chunk, 8, throwOnEndOfStream: false) == 8;)
        {
            var size = BinaryPrimitives.ReadUInt32LittleEndian(chunk[4..]);
            // Chunks are padded to an even length: a size of 5 takes up 6 bytes.
            var next = file.Position + size + (size & 1);
            if (chunk.StartsWith("fmt "u8))
            {
                file.ReadExactly(format);
                bytesPerSecond = BinaryPrimitives.ReadUInt32LittleEndian(format[8..]);
            }
            else if (chunk.StartsWith("data"u8))
            {
                // The size may claim more than the file holds, so the bytes really left limit it.
                // 176400 bytes at 88200 a second last 2 seconds.
                return bytesPerSecond == 0 ? 0 : (float)Math.Min(size, file.Length - file.Position) / bytesPerSecond;
            }

            file.Position = next;
        }

        return 0;
    }

    /// <summary>The last page tells how many samples there are up to its end.</summary>
    private static float SecondsOfVorbis(FileStream file, ReadOnlySpan<byte> head)
    {
        // A header of 27 bytes, 255 segment lengths and 255 * 255 bytes of data: a tail this long
        // reaches back to the last page's start.
        const int longestPage = 65307;
        // The rate follows 7 bytes of signature, 4 of version and 1 of channels.
        var samplesPerSecond = BinaryPrimitives.ReadUInt32LittleEndian(head[12..]);
        var tail = new byte[Math.Min(file.Length, longestPage)];
        file.Position = file.Length - tail.Length;
        file.ReadExactly(tail);
        var page = tail.AsSpan().LastIndexOf("OggS"u8);
        // The sample position takes 8 bytes from offset 6, so 14 must be there.
        return samplesPerSecond == 0 || page < 0 || page + 14 > tail.Length
            ? 0
            : (float)BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(page + 6)) / samplesPerSecond;
    }
}
