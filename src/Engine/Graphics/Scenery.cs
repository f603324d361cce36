using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>What there is to see of a stage's world, and the cameras that see it.</summary>
public sealed class Scenery
{
    private const int IndexBits = 18;
    private const int FootBits = 24;
    private const int OrderBits = 16;
    private const float FootRange = 2048; // units around the camera in which feet are told apart, to 1/8000

    private static readonly float[] FrameWidths = [4, 5, 6, 12, 22]; // shades on top of each other set the field off from its backdrop
    private static readonly Color FrameShade = Color.Parse("#1a0e3c50");

    private readonly Log _log;
    private readonly List<Camera> _cameras = []; // the working ones, in the order in which they draw
    private Drawable?[] _drawables = new Drawable?[256];
    private ulong[] _keys = new ulong[256];
    private int _count;
    private int _gaps;
    private readonly Action<Batch> _drawShining;

    /// <summary>For the looks of things only: whether a game is seen or not must not change what happens in it.</summary>
    internal Random Chance { get; } = new(1);

    internal Scenery(SortingLayers layers, Log log)
    {
        Layers = layers;
        _log = log;
        _drawShining = batch =>
        {
            batch.OnlyShining = true;
            DrawSorted(batch, Sort(MainCamera!, onlyShining: true));
        };
    }

    public SortingLayers Layers { get; }

    /// <summary>The first camera that shows the world in the window.</summary>
    public Camera? MainCamera => _cameras.Find(static camera => camera.Output == null);

    /// <summary>Draws what lies on the canvas, above the world.</summary>
    public Action<Batch>? DrawCanvas { get; set; }

    /// <summary>What a window of another shape shows beside the field. It is made as large as it takes to cover the window.</summary>
    public Picture? Backdrop { get; set; }

    /// <summary>Draws one picture of the whole stage.</summary>
    /// <param name="output">None for the window.</param>
    /// <param name="surround">The colour beside the field.</param>
    internal void Draw(Batch batch, RenderTexture? output, int width, int height, Color surround)
    {
        foreach (var camera in _cameras)
        {
            if (camera.Output is not { } portrait)
                continue;
            batch.Begin(portrait, portrait.Width, portrait.Height);
            batch.Clear(camera.Background);
            DrawWorld(batch, camera, new Field(0, 0, portrait.Width, portrait.Height));
        }

        if (MainCamera is { } main)
            Light?.Gather(batch, main, _drawShining);
        batch.Begin(output, width, height);
        var field = Field.Within(width, height);
        if (field.Width < width || field.Height < height)
        {
            batch.Clear(surround);
            DrawBackdrop(batch, field, new Vector2(width, height));
        }

        batch.PushClip(Matrix3x2.Identity, new Area(field.X, field.Y, field.X + field.Width, field.Y + field.Height));
        batch.Clear(MainCamera?.Background ?? surround);
        foreach (var camera in _cameras)
        {
            if (camera.Output == null)
                DrawWorld(batch, camera, field);
        }

        batch.View = field.CanvasView;
        DrawCanvas?.Invoke(batch);
        batch.Flush();
    }

    /// <summary>The light that falls on the ground.</summary>
    internal GroundLight? Light { get; set; }

    /// <summary>The graphics driver can't draw into textures, as was found out and logged.</summary>
    internal bool LacksTargets { get; set; }

    internal void Add(Camera camera)
    {
        var place = _cameras.FindIndex(other => other.Order > camera.Order);
        _cameras.Insert(place < 0 ? _cameras.Count : place, camera);
    }

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    internal void Add(Drawable drawable)
    {
        if (_count == _drawables.Length)
        {
            Close();
            if (_count > _drawables.Length / 2)
                Array.Resize(ref _drawables, _drawables.Length * 2);
        }

        drawable.SceneryIndex = _count;
        _drawables[_count++] = drawable;
    }

    internal void Remove(Drawable drawable)
    {
        if (drawable.SceneryIndex < 0)
            return;
        _drawables[drawable.SceneryIndex] = null;
        drawable.SceneryIndex = -1;
        _gaps++;
    }

    /// <summary>Puts what a camera shows into the order in which it is drawn.</summary>
    /// <param name="onlyShining">Leaves out what sheds no light.</param>
    internal int Sort(Camera camera, bool onlyShining = false)
    {
        Close();
        if (_keys.Length < _drawables.Length)
            _keys = new ulong[_drawables.Length];

        // One number says it all, the place in the list last: equal ones stay in order, and sorting plain numbers is fast.
        var visible = 0;
        var top = camera.Transform.Position.Y + FootRange / 2;
        for (var i = 0; i < _count; i++)
        {
            var drawable = _drawables[i]!;
            if ((camera.LayerMask >> drawable.Object.Layer & 1) == 0)
                continue;
            if (onlyShining && !drawable.Shines)
                continue;
            var key = (ulong)drawable.LayerIndex << OrderBits | (ushort)(drawable.Order + 0x8000);
            key <<= FootBits;
            if (Layers.IsByFoot(drawable.LayerIndex))
                key |= (ulong)(Math.Clamp((top - drawable.FootHeight) / FootRange, 0, 0.9999f) * (1 << FootBits));
            _keys[visible++] = key << IndexBits | (uint)i;
        }

        _keys.AsSpan(0, visible).Sort();
        return visible;
    }

    internal void DrawClearings(Batch batch)
    {
        foreach (var drawable in _drawables.AsSpan(0, _count))
        {
            if (drawable is Shape { Clearing: > 0 } shape)
                shape.DrawClearing(batch);
        }
    }

    /// <summary>One of those last sorted.</summary>
    internal Drawable Sorted(int place) => _drawables[(int)(_keys[place] & (1 << IndexBits) - 1)]!;

    /// <summary>Only beside the field, or above and below it: what the field covers would be drawn in vain.</summary>
    private void DrawBackdrop(Batch batch, Field field, Vector2 window)
    {
        var (right, bottom) = (field.X + field.Width, field.Y + field.Height);
        var isWide = field.Width < window.X;
        DrawBackdrop(batch, field, window, isWide ? new Area(0, 0, field.X, window.Y) : new Area(0, 0, window.X, field.Y));
        DrawBackdrop(batch, field, window, isWide ? new Area(right, 0, window.X, window.Y) : new Area(0, bottom, window.X, window.Y));
    }

    /// <param name="strip">The pixels on one side of the field.</param>
    private void DrawBackdrop(Batch batch, Field field, Vector2 window, Area strip)
    {
        if (Backdrop == null)
            return;
        batch.PushClip(Matrix3x2.Identity, strip);
        batch.View = field.CanvasView;
        var cover = Backdrop.Size * (MathF.Max(window.X / Backdrop.Size.X, window.Y / Backdrop.Size.Y) / field.CanvasScale);
        batch.Draw(Backdrop, Matrix3x2.Identity, Area.Around(Vector2.Zero, cover), Paint.Plain);
        foreach (var width in FrameWidths)
            batch.Fill(Matrix3x2.Identity, Area.Around(Vector2.Zero, Field.CanvasSize).Grown(width), FrameShade);
        batch.View = Matrix3x2.Identity;
        batch.PopClip();
    }

    private void DrawWorld(Batch batch, Camera camera, Field field)
    {
        batch.View = camera.ViewOf(field);
        DrawSorted(batch, Sort(camera));
    }

    private void DrawSorted(Batch batch, int visible)
    {
        for (var i = 0; i < visible;)
        {
            try // outside the inner loop, as for the other hooks
            {
                for (; i < visible; i++)
                    Sorted(i).Draw(batch);
            }
            catch (Exception fault)
            {
                _log.Error($"{Sorted(i)} could not be drawn", fault);
                i++;
            }
        }
    }

    /// <summary>Closes the gaps that removed ones have left.</summary>
    private void Close()
    {
        if (_gaps == 0)
            return;
        var kept = 0;
        for (var i = 0; i < _count; i++)
        {
            if (_drawables[i] is not { } drawable)
                continue;
            drawable.SceneryIndex = kept;
            _drawables[kept++] = drawable;
        }

        Array.Clear(_drawables, kept, _count - kept);
        _count = kept;
        _gaps = 0;
    }
}
