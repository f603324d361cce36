using System.Numerics;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// The light in which everything lies that is drawn before it: the ground, and not who walks there. It is of one colour in the upper
/// right corner of the view and of another in the lower left; half grey leaves pictures as they were painted. Besides, what
/// <see cref="Drawable.Shines"/> lights up the ground around it, and around marks it is as it was painted: <see cref="Shape.Clearing"/>.
/// </summary>
public sealed class GroundLight : Drawable
{
    private const int Columns = 24; // of the coarsest map, with a margin for lamps that are just out of view
    private const int Rows = 36;
    private const int RowsInView = 28;
    private const int Maps = 4; // each of twice the size of the one after it
    private const int Gain = 2; // how often a map is drawn into the next: so small lights count

    private const float Replaces = 0.5f; // how far lamps take the evening's place: added to it, many would bleach the grass

    /// <summary>The light around marks. Red stands out a little better in it than on the ground as it was painted.</summary>
    internal static readonly Color Cool = new(124, 132, 135);

    private static readonly Color AsPainted = new(128, 128, 128);

    private static readonly Area Whole = new(0, 0, 1, 1);

    private readonly RenderTexture[] _maps = new RenderTexture[Maps];
    private Area _area; // of the world, on the maps
    private bool _isMapped;

    /// <summary>In the upper right corner.</summary>
    public Color Sun { get; set; } = AsPainted;

    /// <summary>In the lower left corner.</summary>
    public Color Shade { get; set; } = AsPainted;

    /// <summary>When <see cref="Dusk"/> has fallen.</summary>
    public Color Night { get; set; } = new(54, 38, 154);

    /// <summary>Beams of the sun, over the whole view.</summary>
    public Picture? Beams { get; set; }

    public Color BeamTint { get; set; } = Color.White;

    /// <summary>What the light of shining things is multiplied by.</summary>
    public Color Glow { get; set; } = new(96, 84, 66);

    /// <summary>Whether shining things light up the ground: most of what this costs.</summary>
    public bool HasGlow { get; set; } = true;

    /// <summary>A deeper dusk, as far as its colour covers the evening. Its hole keeps the evening light.</summary>
    public DarkMask? Dusk { get; set; }

    public override void Draw(Batch batch)
    {
        if (_isMapped)
            batch.Light(_maps[0].Picture.Texture, _area, Paint.Plain);
        else if (batch.VisibleFrom(Matrix3x2.Identity) is var view)
            batch.Light(null, view, new Paint(LightAt(view.Center, view, inDusk: true)));
    }

    /// <summary>How the evening light tints what stands at a place. It can't make it brighter than it was painted.</summary>
    internal Color TintAt(Vector2 place, Area view)
    {
        var light = LightAt(place, view, inDusk: true);
        return new Color(Doubled(light.R), Doubled(light.G), Doubled(light.B));

        static byte Doubled(byte value) => (byte)Math.Min(2 * value, 255);
    }

    /// <summary>Gathers the light for the next picture.</summary>
    /// <param name="drawShining">Draws all that shines.</param>
    internal void Gather(Batch batch, Camera camera, Action<Batch> drawShining)
    {
        _isMapped = false;
        if (Stage.Scenery.LacksTargets)
            return;
        try
        {
            Place(camera);
            if (HasGlow)
            {
                Begin(batch, 0);
                batch.Clear(Color.Clear);
                drawShining(batch);
                Soften(batch);
            }

            Begin(batch, 0);
            batch.Fill(Matrix3x2.Identity, _area, Gradient(camera.WorldView, _area));
            if (Beams is { } beams)
                batch.Draw(beams, Matrix3x2.Identity, camera.WorldView, BeamTint);
            Dusk?.Draw(batch);
            if (HasGlow)
                Add(batch, 1, new Paint(Glow) { Glow = 1 - Replaces });
            Stage.Scenery.DrawClearings(batch);
            _isMapped = true;
        }
        catch (NotSupportedException fault)
        {
            Stage.Log.Warning($"No evening light falls on the ground: {fault.Message}");
            Stage.Scenery.LacksTargets = true;
        }
    }

    protected internal override void OnDestroyed()
    {
        foreach (var map in _maps)
            map?.Dispose();
    }

    private protected override void OnSwitched()
    {
        base.OnSwitched();
        Stage.Scenery.Light = IsWorking ? this : null;
    }

    /// <summary>
    /// The maps move along with the camera from cell to cell of the coarsest: a lamp keeps its pixels, and its light doesn't flicker.
    /// </summary>
    private void Place(Camera camera)
    {
        var cell = 2 * camera.HalfHeight / RowsInView;
        var middle = camera.Transform.Position / cell;
        var corner = new Vector2(MathF.Floor(middle.X) - Columns / 2, MathF.Floor(middle.Y) - Rows / 2) * cell;
        _area = new Area(corner, corner + new Vector2(Columns, Rows) * cell);
    }

    private void Soften(Batch batch)
    {
        for (var i = 1; i < Maps; i++)
        {
            Begin(batch, i);
            batch.Clear(Color.Clear);
            for (var times = 0; times < Gain; times++)
                Add(batch, i - 1, Paint.Plain);
        }

        for (var i = Maps - 2; i > 0; i--)
        {
            Begin(batch, i);
            Add(batch, i + 1, Paint.Plain);
        }
    }

    private void Begin(Batch batch, int index)
    {
        var map = _maps[index] ??= new RenderTexture(Columns << Maps - 1 - index, Rows << Maps - 1 - index);
        var scale = map.Width / _area.Width;
        batch.Begin(map, map.Width, map.Height);
        batch.View = new Matrix3x2(scale, 0, 0, -scale, -_area.Min.X * scale, _area.Max.Y * scale);
    }

    private void Add(Batch batch, int index, in Paint paint) =>
        batch.Draw(_maps[index].Picture.Texture!, Matrix3x2.Identity, _area, Whole, paint);

    /// <summary>The light between the corners of the view, for an area that may reach beyond it.</summary>
    private Paint Gradient(Area view, Area area) => new(
        LightAt(new(area.Min.X, area.Max.Y), view), LightAt(area.Max, view),
        LightAt(area.Min, view), LightAt(new(area.Max.X, area.Min.Y), view));

    private Color LightAt(Vector2 place, Area view, bool inDusk = false)
    {
        var share = (place - view.Min) / view.Size;
        var light = Stage.Scenery.LacksTargets ? AsPainted : Color.Lerp(Shade, Sun, (share.X + share.Y) / 2); // else it would dim marks
        return inDusk && Dusk is { Color: var dusk } ? Color.Lerp(light, dusk with { A = 255 }, dusk.A / 255f) : light;
    }
}
