/*
 * Fills a row from its cells in the order id, Day, Award.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>A day of the event sign-in.</summary>
public sealed class DRActivitySignIn : GameDataRowBase
{
    /// <summary>Days signed in.</summary>
    public int Day { get; private set; }

    public Dictionary<int, int> Award { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Day = cell.Int();
        // The name only labels log messages; the cell is picked by position.
        Award = cell.IntMap(nameof(Award));
    }
}
