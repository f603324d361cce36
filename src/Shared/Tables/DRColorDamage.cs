/*
 * Fills a row from consecutive cells, so a new column needs its read at the matching place.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>Colours of damage numbers, for the designers' tools.</summary>
public sealed class DRColorDamage : GameDataRowBase
{
    public int type { get; private set; }
    public int value { get; private set; }
    public string require { get; private set; } = "";

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        type = cell.Int();
        value = cell.Int();
        // Kept as raw text; no format is checked here.
        require = cell.Text();
    }
}
