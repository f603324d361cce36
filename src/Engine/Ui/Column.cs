/*
 * Widths are settled before heights: measuring and placing both ask an item for its height at the
 * width WidthOf gives it. Arrange then shares out the height and places the items downwards from
 * the top, where Y is greatest.
 */
namespace Gloamfield.Engine.Ui;

/// <summary>Things below each other, from the top down.</summary>
/// <example><![CDATA[<Column gap="12" padding="24,16"> ... </Column>]]></example>
public sealed class Column : Layout
{
    protected override float ContentWidth()
    {
        var width = 0f;
        foreach (var item in Items)
            width = MathF.Max(width, item.WantedWidth);
        return width + Padding.Sum.X;
    }

    protected override float ContentHeight(float width)
    {
        var items = Items;
        // Without the Max an empty column would count a gap of -1.
        var height = Padding.Sum.Y + Gap.Y * Math.Max(0, items.Count - 1);
        foreach (var item in items)
            height += item.WantedHeight(WidthOf(item, width - Padding.Sum.X));
        return height;
    }

    private protected override void Arrange(List<UiRect> items)
    {
        var room = Inner;
        var spare = room.Height - Gap.Y * Math.Max(0, items.Count - 1);
        foreach (var item in items)
            item.Span = item.WantedHeight(WidthOf(item, room.Width));
        Share(items, spare, Stretch.Y);
        foreach (var item in items)
            spare -= item.Span;

        // With room from 0 to 100, spans of 20 and 30 and a gap of 10, spare is 40; Align.Y 0.5
        // starts at 80, so the items take 60–80 and 20–50. Too tall a content starts at the top
        // and runs out below.
        var y = room.Max.Y - MathF.Max(0, spare) * (1 - Align.Y);
        foreach (var item in items)
        {
            var width = WidthOf(item, room.Width);
            var x = room.Min.X + (room.Width - width) * Align.X;
            item.Place(new Area(x, y - item.Span, x + width, y));
            y -= item.Span + Gap.Y;
        }
    }

    /// <summary>As wide as it wants or as the column; texts without a width of their own stay within it.</summary>
    private static float WidthOf(UiRect item, float room) =>
        item.Stretches(Stretch.X) ? room
        : item.IsAuto(Stretch.X) ? MathF.Min(room, item.WantedWidth)
        : item.WantedWidth;
}
