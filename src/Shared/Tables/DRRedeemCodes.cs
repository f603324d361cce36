namespace Gloamfield.Shared.Tables;

/// <summary>A gift code. Only the server reads these.</summary>
public sealed class DRRedeemCodes : GameDataRowBase
{
    public string Code { get; private set; } = "";

    /// <summary>Id to count.</summary>
    public Dictionary<int, int> Reward { get; private set; } = [];

    /// <summary>Player level needed.</summary>
    public int Level { get; private set; }

    /// <summary>In Unix seconds; 0 for a code that never ends.</summary>
    public int EndTime { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Code = cell.Text();
        Reward = cell.IntMap(nameof(Reward));
        Level = cell.Int();
        EndTime = cell.Int();
    }
}
