/*
 * Turns one tab-separated line into the terms of an offer: the base splits it, and Parse fills the
 * properties from the cells.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>When a box is on offer. The game loads no such table.</summary>
public sealed class DRGachaSchedule : GameDataRowBase
{
    public int ShopId { get; private set; }
    public int FirstPrice { get; private set; }
    public string Name { get; private set; } = "";
    public int Time { get; private set; }
    public int Group { get; private set; }
    public int Order { get; private set; }

    public override void Parse(string[] cells)
    {
        // The order of these calls is the column order, with the text of Name between whole
        // numbers.
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        ShopId = cell.Int();
        FirstPrice = cell.Int();
        Name = cell.Text();
        Time = cell.Int();
        Group = cell.Int();
        Order = cell.Int();
    }
}
