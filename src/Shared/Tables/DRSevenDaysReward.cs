/*
 * Pairs a medal count with a reward map, both parsed from one row.
 */
namespace Gloamfield.Shared.Tables;

/// <summary>A medal box of the first week.</summary>
public sealed class DRSevenDaysReward : GameDataRowBase
{
    public int Medals { get; private set; }
    public Dictionary<int, int> Award { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        // Must be read even if unused, or Medals would take the id's cell.
        Id = cell.Int();
        Medals = cell.Int();
        Award = cell.IntMap(nameof(Award));
    }
}
