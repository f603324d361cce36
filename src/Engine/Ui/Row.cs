/*
 * Measures items and places them in one line. The height and the arrangement both go through
 * FindWidths, which leaves the width an item gets, after growing or shrinking, in its Span.
 * Heights are asked for that width, since content may become taller when it is narrower. The next
 * call overwrites Span.
 */
namespace Gloamfield.Engine.Ui;

/// <summary>Things side by side, from left to right.</summary>
/// <example><![CDATA[<Row gap="12" padding="24,16"> ... </Row>]]></example>
public sealed class Row : Layout
{
    protected override float ContentWidth()
    {
        var items = Items;
        var width = Padding.Sum.X + Gap.X * Math.Max(0, items.Count - 1);
        foreach (var item in items)
            width += item.WantedWidth;
        return width;
    }

    protected override float ContentHeight(float width)
    {
        var items = Items;
        FindWidths(items, width - Padding.Sum.X);
        var height = 0f;
        foreach (var item in items)
            height = MathF.Max(height, item.WantedHeight(item.Span));
        return height + Padding.Sum.Y;
    }

    private protected override void Arrange(List<UiRect> items)
    {
        var room = Inner;
        var spare = FindWidths(items, room.Width);
        // Three items of 80 with gaps of 10 in a room of 300 leave 40 if none grows, so Align.X
        // 0.5 starts them 20 in; when room is missing they start at the left edge.
        var x = room.Min.X + MathF.Max(0, spare) * Align.X;
        foreach (var item in items)
        {
            var height = item.Stretches(Stretch.Y) ? room.Height : item.WantedHeight(item.Span);
            var y = room.Min.Y + (room.Height - height) * Align.Y;
            item.Place(new Area(x, y, x + item.Span, y + height));
            x += item.Span + Gap.X;
        }
    }

    /// <summary>What stays empty, or is missing, when all have their width.</summary>
    private float FindWidths(List<UiRect> items, float room)
    {
        room -= Gap.X * Math.Max(0, items.Count - 1);
        foreach (var item in items)
            item.Span = item.WantedWidth;
        Share(items, room, Stretch.X);
        foreach (var item in items)
            room -= item.Span;
        return room;
    }
}
