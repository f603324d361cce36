/*
 * Turns one row of text cells into a sign-in day and its award map.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>A day of the new player's sign-in.</summary>
public sealed class DRNewbieReward : GameDataRowBase
{
    public int Day { get; private set; }
    public Dictionary<int, int> Award { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        // Reads carry no column index, so their order is the column order.
        Id = cell.Int();
        Day = cell.Int();
        Award = cell.IntMap(nameof(Award));
    }
}
