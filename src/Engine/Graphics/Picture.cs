using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>The parts of a picture that keep their size when it is stretched, in pixels from its edges.</summary>
public readonly record struct Borders(int Left, int Top, int Right, int Bottom);

/// <summary>A part of a texture under a name. Sizes and places are known without a window.</summary>
public sealed class Picture
{
    private Area? _source;
    private Area? _place;

    internal Picture(string name, Texture? texture, int x, int y, int width, int height)
    {
        Name = name;
        Texture = texture;
        (X, Y, Width, Height) = (x, y, width, height);
        FullWidth = width;
        FullHeight = height;
    }

    public string Name { get; }

    /// <summary>The picture's place on its texture in pixels, from the upper left corner.</summary>
    public int X { get; }

    public int Y { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The point that stands where the object stands, as a share of the full size from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public Borders Slices { get; init; }

    public float PixelsPerUnit { get; init; } = 1;

    /// <summary>The full size with the empty margins that the texture leaves out.</summary>
    public int FullWidth { get; init; }

    public int FullHeight { get; init; }

    /// <summary>What it shows sheds light on the ground.</summary>
    public bool Shines { get; init; }

    /// <summary>How much of the full picture is left out at its left and upper edge.</summary>
    public int TrimmedLeft { get; init; }

    public int TrimmedTop { get; init; }

    /// <summary>The full size in units.</summary>
    public Vector2 Size => new Vector2(FullWidth, FullHeight) / PixelsPerUnit;

    /// <summary>Nothing for the plain white picture: solid colour needs no pixels and fits between any others.</summary>
    internal Texture? Texture { get; }

    /// <summary>The place on the texture as shares of its size; Min is the upper left corner.</summary>
    internal Area Source => _source ??= Texture == null ? Batch.Solid : SourceOf(0, 0, Width, Height);

    /// <summary>Where the picture's pixels lie, in units from its pivot.</summary>
    internal Area Place => _place ??= PlaceFor(Size);

    /// <summary>
    /// Where the picture's pixels lie, in units, when its pivot is at (0, 0) and its full size is <paramref name="size"/>.
    /// </summary>
    internal Area PlaceFor(Vector2 size)
    {
        var unit = size / new Vector2(FullWidth, FullHeight);
        var min = new Vector2(TrimmedLeft, FullHeight - TrimmedTop - Height) * unit - Pivot * size;
        return new Area(min, min + new Vector2(Width, Height) * unit);
    }

    /// <summary>Where the picture's pixels lie when its full size covers an area.</summary>
    internal Area PlaceIn(Area area)
    {
        var (place, pivot) = (PlaceFor(area.Size), area.At(Pivot));
        return new Area(place.Min + pivot, place.Max + pivot);
    }

    /// <summary>A part of the picture, in pixels from its upper left corner, as shares of the texture's size.</summary>
    internal Area SourceOf(float left, float top, float right, float bottom)
    {
        if (Texture == null)
            return Batch.Solid;
        var size = new Vector2(Texture.Width, Texture.Height);
        return new Area(new Vector2(X + left, Y + top) / size, new Vector2(X + right, Y + bottom) / size);
    }

    public override string ToString() => Name;
}
