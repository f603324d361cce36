using Raylib_cs;

namespace Gloamfield.Engine.Graphics;

public enum TextureKind
{
    /// <summary>Four bytes a pixel: red, green, blue, alpha, the colours already multiplied by alpha.</summary>
    Color,

    /// <summary>Two equal bytes a pixel: how much of it is covered. For glyphs, coloured as they are drawn.</summary>
    Coverage,
}

/// <summary>
/// Pixels on the graphics card, the upper row first. They go there at the first drawing, so everything before that, and all that
/// never draws, does without a window.
/// </summary>
public sealed class Texture : IDisposable
{
    /// <summary>Reads files beside the game, and leaves it half of the processors.</summary>
    private static readonly TaskFactory Readers = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    private readonly string? _file;
    private readonly TextureKind _kind;
    private readonly bool _isSmooth;
    private byte[]? _pixels;
    private Task<PixelLevels>? _reading;
    private uint _id;
    private (int Width, int Height) _size;

    /// <summary>An empty texture, to be written to.</summary>
    /// <param name="isSmooth">Whether neighbouring pixels blend when it is drawn larger or smaller.</param>
    public Texture(int width, int height, TextureKind kind = TextureKind.Color, bool isSmooth = true)
    {
        _size = (width, height);
        _kind = kind;
        _isSmooth = isSmooth;
    }

    /// <summary>A picture file: it gets smaller copies of itself, so that it stays calm when drawn small.</summary>
    internal Texture(string file)
    {
        _file = file;
        _isSmooth = true;
    }

    internal Texture(int width, int height, byte[] pixels, bool isSmooth) : this(width, height, TextureKind.Color, isSmooth) =>
        _pixels = pixels;

    public int Width => Size.Width;

    public int Height => Size.Height;

    /// <summary>The card's number for it; the first call brings the pixels there.</summary>
    internal uint Id => _id != 0 ? _id : _id = Load();

    private (int Width, int Height) Size => _size.Width != 0 ? _size : _size = ReadSize(_file!);

    private PixelFormat Format => _kind == TextureKind.Coverage ? PixelFormat.UncompressedGrayAlpha : PixelFormat.UncompressedR8G8B8A8;

    /// <summary>Replaces a part of the pixels. Quads that are drawn already but not yet on the screen show the new ones, too.</summary>
    public unsafe void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var bytes = width * height * (_kind == TextureKind.Coverage ? 2 : 4);
        if (x < 0 || y < 0 || x + width > Width || y + height > Height || pixels.Length < bytes)
            throw new ArgumentException(
                $"{width} x {height} pixels at ({x}, {y}) don't fit into {Width} x {Height}, or there are too few of them");
        fixed (byte* start = pixels)
            Rlgl.UpdateTexture(Id, x, y, width, height, Format, start);
    }

    /// <summary>Whether the pixels are on the graphics card.</summary>
    internal bool IsOnCard => _id != 0;

    /// <summary>Reads the file on another thread, unless that is under way or done. What has failed is tried again.</summary>
    internal Task ReadAhead()
    {
        if (_id != 0 || _file == null)
            return Task.CompletedTask;
        if (_reading is not { IsFaulted: false })
            _reading = Readers.StartNew(() => PixelLevels.Read(_file));
        return _reading;
    }

    /// <summary>Waits until the file has been read. One that nobody asked for ahead is read here, not after all the others.</summary>
    internal void FinishReading()
    {
        if (_id == 0 && _file != null)
            (_reading ??= Task.FromResult(PixelLevels.Read(_file))).GetAwaiter().GetResult();
    }

    /// <summary>Brings the pixels to the card if that need not wait for the file.</summary>
    internal bool TryBring() => _reading is { IsCompletedSuccessfully: true } && Id != 0;

    public void Dispose()
    {
        _reading?.ContinueWith(static read => read.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        _reading = null;
        if (_id != 0 && Raylib.IsWindowReady())
            Rlgl.UnloadTexture(_id);
        _id = 0;
    }

    private static (int Width, int Height) ReadSize(string file)
    {
        using var codec = PixelLevels.Open(file);
        return (codec.Info.Width, codec.Info.Height);
    }

    private unsafe uint Load()
    {
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("textures need a window");
        if (_file != null)
            return LoadFile();

        _pixels ??= new byte[_size.Width * _size.Height * (_kind == TextureKind.Coverage ? 2 : 4)];
        fixed (byte* start = _pixels)
        {
            var id = Rlgl.LoadTexture(start, _size.Width, _size.Height, Format, 1);
            SetFilter(id, 1);
            _pixels = null;
            return id;
        }
    }

    private unsafe uint LoadFile()
    {
        FinishReading();
        using var levels = _reading!.Result;
        _reading = null;
        _size = (levels.Width, levels.Height);
        var id = Rlgl.LoadTexture(levels.Pixels, levels.Width, levels.Height, Format, levels.Count);
        SetFilter(id, levels.Count);
        return id;
    }

    private void SetFilter(uint id, int levels)
    {
        var texture = new Texture2D { Id = id, Width = _size.Width, Height = _size.Height, Mipmaps = levels, Format = Format };
        Raylib.SetTextureFilter(texture, !_isSmooth ? TextureFilter.Point : levels > 1 ? TextureFilter.Trilinear : TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
    }
}
