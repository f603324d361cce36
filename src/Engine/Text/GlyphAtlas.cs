using System.Numerics;
using System.Runtime.InteropServices;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Text;

/// <summary>The picture of a glyph and its place in the atlas.</summary>
internal sealed class GlyphImage
{
    /// <summary>
    /// Only the inner half of the outermost pixels, which are empty, is drawn: so nothing of its neighbours shows when it is stretched.
    /// </summary>
    public const float Inset = 0.5f;

    /// <summary>Where its pixels lie around the beginning of its baseline, y up.</summary>
    public Area Pixels { get; init; }

    public int Width { get; init; }

    public int Height { get; init; }

    public int PixelCount => Width * Height;

    /// <summary>Two equal bytes a pixel.</summary>
    public byte[] Coverage { get; init; } = [];

    /// <summary>Where it lies on the texture, as shares of the texture's size.</summary>
    public Area Source { get; set; }

    /// <summary>The last step in which it was drawn.</summary>
    public long LastUse { get; set; }
}

/// <summary>
/// Holds the pictures of all glyphs on the screen in one texture. When it is full, those that were not drawn lately go; when that
/// leaves too little room, it grows.
/// </summary>
internal sealed class GlyphAtlas : IDisposable
{
    private const int Width = 2048;
    private const int FirstHeight = 1024;
    private const int LastHeight = 8192;
    private const int StepsKept = 60;

    private readonly Dictionary<ulong, GlyphImage> _images = [];
    private readonly GlyphPen _pen = new();
    private int _x;
    private int _y;
    private int _rowHeight;

    public Texture Texture { get; private set; } = new(Width, FirstHeight, TextureKind.Coverage);

    /// <summary>The picture of a glyph. It is made when it is first wanted.</summary>
    /// <param name="step">The number of the present step.</param>
    public GlyphImage Find(in GlyphLook look, long step, Batch batch)
    {
        ref var image = ref CollectionsMarshal.GetValueRefOrAddDefault(_images, look.Key, out _);
        if (image != null)
        {
            image.LastUse = step;
            return image;
        }

        var made = image = _pen.Draw(look);
        made.LastUse = step;
        if (made.Width > 0 && !TryPlace(made))
            MakeRoom(made, batch, step);
        return made;
    }

    public void Dispose()
    {
        Texture.Dispose();
        _pen.Dispose();
    }

    /// <summary>Puts a picture into the present row or a new one.</summary>
    private bool TryPlace(GlyphImage image)
    {
        if (_x + image.Width > Width)
        {
            _y += _rowHeight;
            (_x, _rowHeight) = (0, 0);
        }

        if (_y + image.Height > Texture.Height)
            return false;
        Texture.Write(_x, _y, image.Width, image.Height, image.Coverage);
        var whole = new Area(_x, _y, _x + image.Width, _y + image.Height).Grown(-GlyphImage.Inset);
        var size = new Vector2(Width, Texture.Height);
        image.Source = new Area(whole.Min / size, whole.Max / size);
        _x += image.Width;
        _rowHeight = Math.Max(_rowHeight, image.Height);
        return true;
    }

    /// <summary>
    /// Packs anew what was drawn lately, which then fills half of the texture at most; nothing of it is drawn another time.
    /// </summary>
    private void MakeRoom(GlyphImage wanted, Batch batch, long step)
    {
        batch.Flush(); // what waits there still needs the old places
        var used = wanted.PixelCount;
        foreach (var (key, image) in _images.OrderByDescending(entry => entry.Value.LastUse).ToArray())
        {
            if (image == wanted)
                continue;
            if (image.LastUse >= step - StepsKept && used + image.PixelCount <= Width * LastHeight / 2)
                used += image.PixelCount;
            else
                _images.Remove(key);
        }

        var height = Texture.Height;
        while (used > Width * height / 2)
            height *= 2;
        if (height != Texture.Height)
        {
            Texture.Dispose();
            Texture = new Texture(Width, height, TextureKind.Coverage);
        }

        _x = _y = _rowHeight = 0;
        foreach (var image in _images.Values.OrderByDescending(image => image.Height))
        {
            if (image.Width > 0)
                TryPlace(image);
        }
    }
}
