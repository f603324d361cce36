using System.Numerics;

namespace Gloamfield.Engine.Ui;

/// <summary>Things in lines of equal cells, from the upper left. Who has no size of his own, or stretches, fills his cell.</summary>
/// <example><![CDATA[<Grid columns="4" cell="120,160" gap="16"> ... </Grid>]]></example>
public sealed class Grid : Layout
{
    /// <summary>How many stand side by side; 0 is as many as the width has room for.</summary>
    public int Columns { get; set; }

    /// <summary>The size of a cell. Unless given, it is what the largest item wants.</summary>
    public Vector2? Cell { get; set; }

    protected override float ContentWidth()
    {
        var items = Items;
        var columns = Columns > 0 ? Math.Min(Columns, items.Count) : items.Count;
        return columns == 0 ? Padding.Sum.X : columns * (CellSize(items).X + Gap.X) - Gap.X + Padding.Sum.X;
    }

    protected override float ContentHeight(float width)
    {
        var items = Items;
        if (items.Count == 0)
            return Padding.Sum.Y;
        var cell = CellSize(items);
        return LinesOf(items, ColumnsIn(width - Padding.Sum.X, cell)) * (cell.Y + Gap.Y) - Gap.Y + Padding.Sum.Y;
    }

    private protected override void Arrange(List<UiRect> items)
    {
        var room = Inner;
        var cell = CellSize(items);
        var columns = ColumnsIn(room.Width, cell);
        var lines = LinesOf(items, columns);
        var top = room.Max.Y - MathF.Max(0, room.Height - lines * (cell.Y + Gap.Y) + Gap.Y) * (1 - Align.Y);
        for (var i = 0; i < items.Count; i++)
        {
            var (line, column) = (i / columns, i % columns);
            var inLine = Math.Min(columns, items.Count - line * columns);
            var left = room.Min.X + (room.Width - inLine * (cell.X + Gap.X) + Gap.X) * Align.X;
            var middle = new Vector2(left + column * (cell.X + Gap.X) + cell.X / 2, top - line * (cell.Y + Gap.Y) - cell.Y / 2);
            items[i].Place(Area.Around(middle, SizeIn(cell, items[i])));
        }
    }

    private Vector2 CellSize(List<UiRect> items)
    {
        if (Cell is { } given)
            return given;
        var size = Vector2.Zero;
        foreach (var item in items)
        {
            var width = item.WantedWidth;
            size = Vector2.Max(size, new Vector2(width, item.WantedHeight(width)));
        }

        return size;
    }

    private int ColumnsIn(float width, Vector2 cell) =>
        Columns > 0 ? Columns : Math.Max(1, (int)((width + Gap.X + 0.01f) / MathF.Max(1, cell.X + Gap.X)));

    private static int LinesOf(List<UiRect> items, int columns) => (items.Count + columns - 1) / columns;

    private static Vector2 SizeIn(Vector2 cell, UiRect item)
    {
        var width = item.Stretches(Stretch.X) || item.IsAuto(Stretch.X) ? cell.X : item.WantedWidth;
        return new Vector2(width, item.Stretches(Stretch.Y) || item.IsAuto(Stretch.Y) ? cell.Y : item.WantedHeight(width));
    }
}
