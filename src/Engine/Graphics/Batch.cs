using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>One corner of a free quad.</summary>
/// <param name="Source">The place on the texture as shares of its size, (0, 0) being the upper left corner.</param>
public readonly record struct Corner(Vector2 Position, Vector2 Source, Color Color);

/// <summary>
/// The one way to draw. Everything becomes quads that reach the screen in the order in which they were drawn, and together as long
/// as they share a texture; plain colour shares any.
/// </summary>
public sealed class Batch : IDisposable
{
    /// <summary>The source of quads that need no texture.</summary>
    internal static readonly Area Solid = new(-1, -1, -1, -1);

    private readonly QuadBuffer _quads = new();
    private readonly Stack<Bounds> _clips = new();
    private Area _visible;
    private float _fade = 1;
    private uint _fadeByte = 255;

    internal Batch()
    {
    }

    /// <summary>From the world that is being drawn to pixels of the target, which go down from its upper left corner.</summary>
    public Matrix3x2 View { get; set; } = Matrix3x2.Identity;

    /// <summary>Multiplies the alpha of everything that follows.</summary>
    public float Fade
    {
        get => _fade;
        set
        {
            _fade = Math.Clamp(value, 0, 1);
            _fadeByte = (uint)(_fade * 255 + 0.5f);
        }
    }

    /// <summary>Leaves out all pictures that shed no light, until the next target.</summary>
    internal bool OnlyShining { get; set; }

    /// <summary>How large a unit of the world that is being drawn is on the target.</summary>
    public float PixelsPerUnit => MathF.Sqrt(MathF.Abs(View.GetDeterminant()));

    /// <summary>What can be seen of an object's own space.</summary>
    public Area VisibleFrom(in Matrix3x2 world) =>
        Matrix3x2.Invert(world * View, out var toSpace) ? _visible.Transformed(toSpace) : default;

    /// <summary>A picture in its own size, its pivot at the object's place.</summary>
    public void Draw(Picture picture, in Matrix3x2 world, in Paint paint) => Add(picture, world, picture.Place, paint);

    /// <summary>A picture in another size, its pivot at the object's place. A negative width mirrors it.</summary>
    public void Draw(Picture picture, in Matrix3x2 world, Vector2 size, in Paint paint) =>
        Add(picture, world, picture.PlaceFor(size), paint);

    /// <summary>A picture stretched over an area.</summary>
    public void Draw(Picture picture, in Matrix3x2 world, Area area, in Paint paint) => Add(picture, world, picture.PlaceIn(area), paint);

    /// <summary>A part of a texture over an area: what glyphs are drawn with.</summary>
    /// <param name="source">The part as shares of the texture's size; Min is its upper left corner.</param>
    public void Draw(Texture texture, in Matrix3x2 world, Area area, Area source, in Paint paint) =>
        Add(texture, world * View, area, source, paint);

    /// <summary>An area in plain colour.</summary>
    public void Fill(in Matrix3x2 world, Area area, in Paint paint) => Add(null, world * View, area, Solid, paint);

    /// <summary>Shows all that was drawn so far in another light, which is a picture or plain colour. Half grey changes nothing.</summary>
    public void Light(Texture? texture, Area area, in Paint light)
    {
        _quads.Flush();
        Add(texture, View, area, texture == null ? Solid : new Area(0, 0, 1, 1), light);
        _quads.Flush(isLight: true);
    }

    /// <summary>Any four corners, in a ring. Two of them may be the same.</summary>
    /// <param name="texture">None for plain colours.</param>
    public void Draw(Texture? texture, in Matrix3x2 world, in Corner a, in Corner b, in Corner c, in Corner d, in Paint effects)
    {
        var toPixels = world * View;
        DrawInPixels(texture, Moved(a, toPixels), Moved(b, toPixels), Moved(c, toPixels), Moved(d, toPixels), effects);
    }

    /// <summary>A picture that is bent: a net of points holds it, as they would an even grid over it.</summary>
    /// <param name="net">Row by row, from the upper left corner on.</param>
    public void DrawNet(Picture picture, in Matrix3x2 world, ReadOnlySpan<Vector2> net, int columns, Color tint)
    {
        var cells = new Vector2(columns - 1, net.Length / columns - 1);
        for (var i = 0; i < net.Length - columns; i++)
        {
            if (i % columns < columns - 1)
                Draw(picture.Texture, world, At(net, i), At(net, i + 1), At(net, i + columns + 1), At(net, i + columns), Paint.Plain);
        }

        Corner At(ReadOnlySpan<Vector2> net, int i) => new(net[i], picture.Source.At(new Vector2(i % columns, i / columns) / cells), tint);
    }

    /// <summary>
    /// Hides whatever follows outside this area, until <see cref="PopClip"/>. A turned area clips as the upright one around it.
    /// </summary>
    public void PushClip(in Matrix3x2 world, Area area)
    {
        _clips.Push(_quads.Clip);
        SetClip(Round(area.Transformed(world * View).Intersect(_visible)));
    }

    public void PopClip() => SetClip(_clips.Pop());

    /// <summary>Sends everything on its way. Needed only before pixels that were already drawn from are given up.</summary>
    public void Flush() => _quads.Flush();

    public void Dispose() => _quads.Dispose();

    /// <summary>Directs what follows to the window or to a texture.</summary>
    /// <param name="output">None for the window.</param>
    internal void Begin(RenderTexture? output, int width, int height)
    {
        _quads.Begin(output?.FramebufferId ?? 0, width, height);
        _clips.Clear();
        SetClip(new Bounds(0, 0, width, height));
        View = Matrix3x2.Identity;
        Fade = 1;
        OnlyShining = false;
    }

    /// <summary>Makes everything within the clipping one colour, which costs far less than drawing over it.</summary>
    internal void Clear(Color color) => _quads.Clear(Pack(color));

    /// <summary>A part of a texture, placed in pixels of the target instead of the world.</summary>
    internal void DrawInPixels(Texture texture, in Matrix3x2 toPixels, Area area, Area source, in Paint paint) =>
        Add(texture, toPixels, area, source, paint);

    /// <summary>Four corners whose places are pixels of the target already.</summary>
    internal void DrawInPixels(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, in Paint effects)
    {
        var corners = _quads.Add(texture);
        Set(ref corners[0], a, texture == null, effects.Effects);
        Set(ref corners[1], b, texture == null, effects.Effects);
        Set(ref corners[2], c, texture == null, effects.Effects);
        Set(ref corners[3], d, texture == null, effects.Effects);
    }

    private static Bounds Round(Area pixels)
    {
        var (x, y) = ((int)MathF.Round(pixels.Min.X), (int)MathF.Round(pixels.Min.Y));
        return new Bounds(x, y, Math.Max(0, (int)MathF.Round(pixels.Max.X) - x), Math.Max(0, (int)MathF.Round(pixels.Max.Y) - y));
    }

    private void SetClip(Bounds clip)
    {
        _quads.Clip = clip;
        _visible = new Area(clip.X, clip.Y, clip.X + clip.Width, clip.Y + clip.Height);
    }

    private void Add(Picture picture, in Matrix3x2 world, Area place, in Paint paint)
    {
        if (!OnlyShining)
            Add(picture.Texture, world * View, place, picture.Source, paint);
        else if (picture.Shines)
            Add(picture.Texture, world * View, place, picture.Source, paint with { Effects = 0 });
    }

    private void Add(Texture? texture, in Matrix3x2 toPixels, Area area, Area source, in Paint paint)
    {
        var across = new Vector2(toPixels.M11, toPixels.M12) * area.Width;
        var up = new Vector2(toPixels.M21, toPixels.M22) * area.Height;
        var lowerLeft = Vector2.Transform(area.Min, toPixels);
        var lowerRight = lowerLeft + across;
        var upperLeft = lowerLeft + up;
        var upperRight = lowerRight + up;
        var min = Vector2.Min(Vector2.Min(lowerLeft, lowerRight), Vector2.Min(upperLeft, upperRight));
        var max = Vector2.Max(Vector2.Max(lowerLeft, lowerRight), Vector2.Max(upperLeft, upperRight));
        if (!_visible.Overlaps(new Area(min, max)))
            return;

        var color = Pack(paint.LowerLeft);
        var isEven = paint.IsEven;
        var corners = _quads.Add(texture);
        corners[0] = new Vertex(lowerLeft, new(source.Min.X, source.Max.Y), color, paint.Effects);
        corners[1] = new Vertex(lowerRight, source.Max, isEven ? color : Pack(paint.LowerRight), paint.Effects);
        corners[2] = new Vertex(upperRight, new(source.Max.X, source.Min.Y), isEven ? color : Pack(paint.UpperRight), paint.Effects);
        corners[3] = new Vertex(upperLeft, source.Min, isEven ? color : Pack(paint.UpperLeft), paint.Effects);
    }

    private static Corner Moved(in Corner corner, in Matrix3x2 by) => corner with { Position = Vector2.Transform(corner.Position, by) };

    private void Set(ref Vertex vertex, in Corner corner, bool isSolid, uint effects)
    {
        vertex.Position = corner.Position;
        vertex.Source = isSolid ? Solid.Min : corner.Source;
        vertex.Color = Pack(corner.Color);
        vertex.Effects = effects;
    }

    /// <summary>
    /// The colour multiplied by its alpha, as the card blends it: straight alpha would leave dark rims around small pictures.
    /// </summary>
    private uint Pack(Color color)
    {
        var alpha = (color.A * _fadeByte + 127) / 255;
        return alpha == 255
            ? (uint)(color.R | color.G << 8 | color.B << 16 | 255 << 24)
            : (color.R * alpha + 127) / 255 | (color.G * alpha + 127) / 255 << 8 | (color.B * alpha + 127) / 255 << 16 | alpha << 24;
    }
}
