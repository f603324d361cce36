namespace Gloamfield.Shared.Tables;

/// <summary>Levels of the turntable that advertisements raise, in order.</summary>
public sealed class DRRollAdLv : GameDataRowBase
{
    /// <summary>The level shown.</summary>
    public int RollLevel { get; private set; }

    /// <summary>Advertisements that complete the level.</summary>
    public int Time { get; private set; }

    /// <summary>Weights of getting 1, 2, 3 ... prizes in a draw.</summary>
    public List<int> RollRate { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        RollLevel = cell.Int();
        Time = cell.Int();
        RollRate = cell.IntList();
    }
}
