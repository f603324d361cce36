/*
 * Holds one row of an event's times and labels, read from a tab-separated line. ParseDataRow in
 * the base splits the line and hands the cells to Parse, whose CellReader feeds the properties.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>When an event is open. The game loads no such table.</summary>
public sealed class DRActivityTime : GameDataRowBase
{
    public string name { get; private set; } = "";
    public string Icon { get; private set; } = "";
    public string Banner { get; private set; } = "";
    public int Type { get; private set; }
    public int OpenTime { get; private set; }
    public int CloseTime { get; private set; }
    public int LastTime { get; private set; }
    public int IntervalTime { get; private set; }
    public int FunctionId { get; private set; }

    public override void Parse(string[] cells)
    {
        // The calls take the cells in column order. Swapping OpenTime and CloseTime would exchange
        // their values without an error, since both are whole numbers.
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        name = cell.Text();
        Icon = cell.Text();
        Banner = cell.Text();
        Type = cell.Int();
        OpenTime = cell.Int();
        CloseTime = cell.Int();
        LastTime = cell.Int();
        IntervalTime = cell.Int();
        FunctionId = cell.Int();
    }
}
