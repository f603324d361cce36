using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// The pixels of a picture file, followed by copies of half the size, a quarter and so on down to a single pixel. Any thread can
/// read them, while the card would keep the game's own waiting for the copies.
/// </summary>
internal sealed unsafe class PixelLevels : IDisposable
{
    private const int TrimThreshold = -1; // M_TRIM_THRESHOLD and M_MMAP_THRESHOLD of the GNU C library
    private const int OwnRoomThreshold = -3;
    private const int LargeBuffer = 2 << 20; // bytes

    private PixelLevels(int width, int height)
    {
        (Width, Height) = (width, height);
        Count = BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        var bytes = 0;
        for (var level = 0; level < Count; level++)
            bytes += Math.Max(1, width >> level) * Math.Max(1, height >> level) * 4;
        Pixels = (uint*)NativeMemory.Alloc((nuint)bytes);
    }

    public int Width { get; }

    public int Height { get; }

    public int Count { get; }

    /// <summary>All levels in one piece, colours multiplied by alpha.</summary>
    public uint* Pixels { get; private set; }

    /// <summary>A picture file whose size is known and whose pixels are still to be read.</summary>
    public static SKCodec Open(string file) =>
        SKCodec.Create(file) ?? throw new FileNotFoundException($"{file} is missing or no picture", file);

    public static PixelLevels Read(string file)
    {
        using var codec = Open(file);
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var levels = new PixelLevels(info.Width, info.Height);
        if (codec.GetPixels(info, (nint)levels.Pixels) is not SKCodecResult.Success and var fault)
        {
            levels.Dispose();
            throw new IOException($"{file} can't be read to its end: {fault}");
        }

        levels.Shrink();
        return levels;
    }

    /// <summary>From now on large buffers go back to the system when they are freed: the C library kept 150 MB of them.</summary>
    public static void ReturnFreed()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var address))
            return;
        var setOption = (delegate* unmanaged<int, int, int>)address;
        setOption(TrimThreshold, LargeBuffer);
        setOption(OwnRoomThreshold, LargeBuffer);
    }

    public void Dispose()
    {
        NativeMemory.Free(Pixels);
        Pixels = null;
    }

    private void Shrink()
    {
        var from = Pixels;
        var (width, height) = (Width, Height);
        for (var level = 1; level < Count; level++)
        {
            var to = from + width * height;
            var (smallWidth, smallHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            for (var y = 0; y < smallHeight; y++)
            {
                var upper = from + y * 2 * width;
                var lower = height > 1 ? upper + width : upper;
                var next = width > 1 ? 1 : 0;
                for (var x = 0; x < smallWidth; x++, upper += 2, lower += 2)
                    *to++ = Mean(upper[0], upper[next], lower[0], lower[next]);
            }

            from += width * height;
            (width, height) = (smallWidth, smallHeight);
        }
    }

    /// <summary>The mean of four pixels, two of their bytes at a time.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint evenBytes = 0x00ff00ff;
        const uint halves = 0x00020002;
        var even = (a & evenBytes) + (b & evenBytes) + (c & evenBytes) + (d & evenBytes) + halves;
        var odd = (a >> 8 & evenBytes) + (b >> 8 & evenBytes) + (c >> 8 & evenBytes) + (d >> 8 & evenBytes) + halves;
        return even >> 2 & evenBytes | (odd >> 2 & evenBytes) << 8;
    }
}
