using System.Numerics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Ui;

/// <summary>Along which axes a rectangle is as large as its parent.</summary>
[Flags]
public enum Stretch { None = 0, X = 1, Y = 2, All = X | Y }

/// <summary>
/// The place of everything on a canvas: a rectangle that hangs at a spot of its parent's rectangle or stretches with it. Its own
/// space has the origin at the pivot. Units are canvas units, y up.
/// </summary>
/// <example><![CDATA[
/// <UiRect anchor="top" offset="0,-24" size="300,124" />   24 below the parent's top
/// <UiRect stretch="all" margin="36" />                    36 within the parent on all sides
/// <UiRect stretch="x" anchor="bottom" height="184" />     a bar along the bottom
/// ]]></example>
public class UiRect : Transform
{
    /// <summary>For a width or height: as large as the content. It is what holds when nothing is given.</summary>
    public const float Auto = float.NaN;

    private Spot _anchor = Spot.Center;
    private Spot? _pivot;
    private Stretch _stretch;
    private Edges _margin;
    private Vector2 _ownSize = new(Auto);
    private Vector2 _home; // where the pivot is when the offset is zero

    /// <summary>The spot of the parent's rectangle from which the offset counts.</summary>
    public Spot Anchor
    {
        get => _anchor;
        set
        {
            _anchor = value;
            Fit();
        }
    }

    /// <summary>The spot of this rectangle that the offset places, and around which it turns and scales. Unless given, it follows the anchor.</summary>
    public Spot Pivot
    {
        get => _pivot ?? new Spot(Stretches(Stretch.X) ? 0.5f : _anchor.X, Stretches(Stretch.Y) ? 0.5f : _anchor.Y);
        set
        {
            _pivot = value;
            Fit();
        }
    }

    public Stretch Stretch
    {
        get => _stretch;
        set
        {
            _stretch = value;
            Fit();
        }
    }

    /// <summary>The distances to the parent's edges along stretched axes.</summary>
    public Edges Margin
    {
        get => _margin;
        set
        {
            _margin = value;
            Fit();
        }
    }

    /// <summary>The way from the anchor, or from the stretched place, to where the rectangle is.</summary>
    public Vector2 Offset
    {
        get => LocalPosition - _home;
        set => LocalPosition = _home + value;
    }

    /// <summary>The size that it has. Setting it works along axes that don't stretch.</summary>
    public Vector2 Size
    {
        get => Area.Size;
        set
        {
            _ownSize = value;
            Fit();
        }
    }

    public float Width
    {
        get => Area.Width;
        set => Size = _ownSize with { X = value };
    }

    public float Height
    {
        get => Area.Height;
        set => Size = _ownSize with { Y = value };
    }

    /// <summary>The rectangle in its own space.</summary>
    public Area Area { get; private set; }

    /// <summary>The smallest upright rectangle around it on the canvas.</summary>
    public Area WorldArea => Area.Transformed(World);

    public bool Contains(Vector2 world) => Area.Contains(ToLocal(world));

    /// <summary>Fills the parent's rectangle.</summary>
    public void Fill()
    {
        (_stretch, _margin, _pivot) = (Stretch.All, default, null);
        Fit();
        Offset = Vector2.Zero;
    }

    protected internal override void OnParentChanged() => Fit();

    private bool Stretches(Stretch axis) => (_stretch & axis) != 0;

    /// <summary>Finds size and place anew after something changed, and lets the rectangles below follow.</summary>
    private void Fit()
    {
        var room = Object?.Parent?.Transform is UiRect parent ? parent.Area : default;
        var size = new Vector2(
            Stretches(Stretch.X) ? room.Width - _margin.Left - _margin.Right : Given(_ownSize.X),
            Stretches(Stretch.Y) ? room.Height - _margin.Top - _margin.Bottom : Given(_ownSize.Y));
        Vector2 pivot = Pivot;
        var home = new Vector2(
            Stretches(Stretch.X) ? room.Min.X + _margin.Left + pivot.X * size.X : room.Min.X + _anchor.X * room.Width,
            Stretches(Stretch.Y) ? room.Min.Y + _margin.Bottom + pivot.Y * size.Y : room.Min.Y + _anchor.Y * room.Height);

        var offset = Offset;
        _home = home;
        Offset = offset;
        var area = new Area(-pivot * size, (Vector2.One - pivot) * size);
        if (area == Area)
            return;
        Area = area;
        if (Object is null)
            return;
        foreach (var child in Object.Children)
            (child.Transform as UiRect)?.Fit();
    }

    private static float Given(float size) => float.IsNaN(size) ? 0 : size;
}
