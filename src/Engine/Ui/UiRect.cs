using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Ui;

/// <summary>Along which axes a rectangle is as large as its parent, or takes the room that its row, column or grid has for it.</summary>
[Flags]
public enum Stretch { None = 0, X = 1, Y = 2, All = X | Y }

internal static class StretchTests
{
    public static bool Has(this Stretch axes, Stretch axis) => (axes & axis) != 0;
}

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
    private Vector2 _contentSize;
    private Vector2 _home; // where the pivot is when the offset is zero
    private bool _hasParent;
    private bool _isNewInLayout;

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

    /// <summary>
    /// The spot of this rectangle that the offset places, and around which it turns and scales. Unless given, it follows the anchor.
    /// </summary>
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

    /// <summary>The way from the anchor, or from the place that a layout found, to where the rectangle is.</summary>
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

    /// <summary>In a row or column: its share of the room that is left over. Stretched along it, it has a share of 1.</summary>
    public float Grow { get; set; }

    /// <summary>In a row, column or grid: not placed by it, but by its own anchor, as a badge is.</summary>
    [Authored("free")]
    public bool IsFree { get; set; }

    /// <summary>The rectangle in its own space.</summary>
    public Area Area { get; private set; }

    /// <summary>The smallest upright rectangle around it on the canvas.</summary>
    public Area WorldArea => Area.Transformed(World);

    public bool Contains(Vector2 world) => Contains(world, 0);

    /// <param name="reach">How far beyond its edges still counts.</param>
    internal bool Contains(Vector2 world, float reach) =>
        Matrix3x2.Invert(World, out var toLocal) && Area.Grown(reach).Contains(Vector2.Transform(world, toLocal));

    /// <summary>Fills the parent's rectangle.</summary>
    public void Fill()
    {
        (_stretch, _margin, _pivot) = (Stretch.All, default, null);
        Fit();
        Offset = Vector2.Zero;
    }

    /// <summary>
    /// Brings this rectangle and all below it up to date now instead of at the end of the step: sizes by content, rows, columns, grids.
    /// </summary>
    public void Refresh()
    {
        if (HasAutoSize && !IsArranged)
        {
            var width = Stretches(Stretch.X) ? Area.Width : WantedWidth;
            var size = new Vector2(width, Stretches(Stretch.Y) ? Area.Height : WantedHeight(width));
            if (size != _contentSize)
            {
                _contentSize = size;
                Fit();
            }
        }

        Arrange();
        Touchable?.OnRefreshed();
        for (var i = 0; i < Object.ChildList.Count; i++) // lists add rows meanwhile
        {
            if (Object.ChildList[i] is { Active: true, Transform: UiRect child })
                child.Refresh();
        }
    }

    protected internal override void OnParentChanged()
    {
        _isNewInLayout = _hasParent;
        _hasParent = true;
        Fit();
    }

    // The working parts of its object that pointers and drawing ask for all the time

    internal Touchable? Touchable { get; set; }

    internal Mask? Mask { get; set; }

    internal FadeGroup? FadeGroup { get; set; }

    // For layouts: what it wants, and what it gets

    internal float WantedWidth => float.IsNaN(_ownSize.X) ? ContentWidth() : _ownSize.X;

    internal float WantedHeight(float width) => float.IsNaN(_ownSize.Y) ? ContentHeight(width) : _ownSize.Y;

    internal bool Stretches(Stretch axis) => _stretch.Has(axis);

    internal bool IsAuto(Stretch axis) => float.IsNaN(axis == Stretch.X ? _ownSize.X : _ownSize.Y);

    /// <summary>A list places it.</summary>
    internal bool IsInList { get; set; }

    /// <summary>Its length along the axis at which its layout is working.</summary>
    internal float Span;

    /// <summary>Puts it into an area of its parent's space.</summary>
    internal void Place(Area area)
    {
        if (_isNewInLayout)
            Offset = Vector2.Zero; // where it was under its former parent means nothing here
        _isNewInLayout = false;
        Place(area.At(Pivot), area.Size);
    }

    protected virtual float ContentWidth()
    {
        var width = 0f;
        foreach (var component in Object.ComponentList)
        {
            if (component is IContent content)
                width = MathF.Max(width, content.WantedWidth);
        }

        return width;
    }

    protected virtual float ContentHeight(float width)
    {
        var height = 0f;
        foreach (var component in Object.ComponentList)
        {
            if (component is IContent content)
                height = MathF.Max(height, content.WantedHeight(width));
        }

        return height;
    }

    /// <summary>Places what is directly below.</summary>
    private protected virtual void Arrange()
    {
    }

    /// <summary>The size within a parent along whose axes it stretches.</summary>
    protected virtual Vector2 SizeWithin(Vector2 room) => room;

    private bool HasAutoSize => float.IsNaN(_ownSize.X) || float.IsNaN(_ownSize.Y);

    private bool IsArranged => IsInList || !IsFree && Object?.Parent?.Transform is Layout { IsOn: true };

    /// <summary>Finds size and place anew after something changed, and lets the rectangles below follow.</summary>
    private protected void Fit()
    {
        if (IsArranged)
        {
            // What its layout gives it stands until the layout has looked again.
            Place(_home, new Vector2(
                Stretches(Stretch.X) || float.IsNaN(_ownSize.X) ? Area.Width : _ownSize.X,
                Stretches(Stretch.Y) || float.IsNaN(_ownSize.Y) ? Area.Height : _ownSize.Y));
            return;
        }

        var size = new Vector2(
            float.IsNaN(_ownSize.X) ? _contentSize.X : _ownSize.X,
            float.IsNaN(_ownSize.Y) ? _contentSize.Y : _ownSize.Y);
        var room = Object?.Parent?.Transform is UiRect parent ? parent.Area : default;
        var inner = new Area(room.Min + new Vector2(_margin.Left, _margin.Bottom), room.Max - new Vector2(_margin.Right, _margin.Top));
        var stretched = SizeWithin(inner.Size);
        Vector2 pivot = Pivot;
        var (home, stretchedHome) = (room.At(_anchor), inner.Center + (pivot - Spot.Center) * stretched);
        if (Stretches(Stretch.X))
            (size.X, home.X) = (stretched.X, stretchedHome.X);
        if (Stretches(Stretch.Y))
            (size.Y, home.Y) = (stretched.Y, stretchedHome.Y);
        Place(home, size);
    }

    private void Place(Vector2 home, Vector2 size)
    {
        var offset = Offset;
        _home = home;
        Offset = offset;
        Vector2 pivot = Pivot;
        var area = new Area(-pivot * size, (Vector2.One - pivot) * size);
        if (area == Area)
            return;
        Area = area;
        if (Object is null)
            return;
        foreach (var child in Object.ChildList)
            (child.Transform as UiRect)?.Fit();
    }
}
