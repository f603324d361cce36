namespace Gloamfield.Shared.Tables;

/// <summary>The player's levels; the id is the level.</summary>
public sealed class DRPlayerLevel : GameDataRowBase
{
    /// <summary>Experience from this level to the next.</summary>
    public int Exp { get; private set; }

    /// <summary>For reaching the level, item id to count.</summary>
    public Dictionary<int, int> Award { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Exp = cell.Int();
        Award = cell.IntMap(nameof(Award));
    }
}
