using System.Numerics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// A rectangle that places what is directly below it, and that is as large as this needs unless a size is given. Inactive and free
/// children take no room.
/// </summary>
public abstract class Layout : UiRect
{
    private readonly List<UiRect> _items = [];

    /// <summary>The distance between its edges and the content.</summary>
    public Edges Padding { get; set; }

    /// <summary>The distance between neighbours.</summary>
    public Vector2 Gap { get; set; }

    /// <summary>Where the content stands when there is more room than it needs.</summary>
    public Spot Align { get; set; } = Spot.Center;

    /// <summary>Switched off, it leaves everything where it is.</summary>
    [Authored("on")]
    public bool IsOn { get; set; } = true;

    private protected List<UiRect> Items
    {
        get
        {
            _items.Clear();
            foreach (var child in Object.ChildList)
            {
                if (child.Active && child.Transform is UiRect { IsFree: false } rect)
                    _items.Add(rect);
            }

            return _items;
        }
    }

    /// <summary>Its own area without the padding.</summary>
    private protected Area Inner =>
        new(Area.Min + new Vector2(Padding.Left, Padding.Bottom), Area.Max - new Vector2(Padding.Right, Padding.Top));

    private protected sealed override void Arrange()
    {
        if (IsOn)
            Arrange(Items);
    }

    private protected abstract void Arrange(List<UiRect> items);

    /// <summary>
    /// Fits the items' spans, which hold what they want, to the room: what is left over goes to those that grow; what is missing is
    /// taken from them or, if there are none, from those that have no size of their own, since texts can shrink.
    /// </summary>
    private protected static void Share(List<UiRect> items, float room, Stretch axis)
    {
        var (growth, soft) = (0f, 0f);
        foreach (var item in items)
        {
            room -= item.Span;
            growth += GrowthOf(item, axis);
            soft += item.IsAuto(axis) ? item.Span : 0;
        }

        if (growth > 0)
        {
            foreach (var item in items)
                item.Span = MathF.Max(0, item.Span + room * GrowthOf(item, axis) / growth);
        }
        else if (room < 0 && soft > 0)
        {
            foreach (var item in items)
                item.Span *= item.IsAuto(axis) ? MathF.Max(0, 1 + room / soft) : 1;
        }
    }

    private static float GrowthOf(UiRect item, Stretch axis) => item.Grow > 0 ? item.Grow : item.Stretches(axis) ? 1 : 0;
}
