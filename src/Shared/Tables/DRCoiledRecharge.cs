namespace Gloamfield.Shared.Tables;

/// <summary>A step of the spending event that starts over.</summary>
public sealed class DRCoiledRecharge : GameDataRowBase
{
    /// <summary>The round, from 1.</summary>
    public int GroupSort { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int GearSort { get; private set; }

    public int Time { get; private set; }

    /// <summary>Dollars within the round.</summary>
    public float Condition { get; private set; }

    public Dictionary<int, int> Reward { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        GroupSort = cell.Int();
        GearSort = cell.Int();
        Time = cell.Int();
        Condition = cell.Float();
        Reward = cell.IntMap(nameof(Reward));
    }
}
