namespace Gloamfield.Shared.Tables;

/// <summary>A day of the weekly sign-in.</summary>
public sealed class DRSignInAward : GameDataRowBase
{
    /// <summary>Only group 1 is shown.</summary>
    public int Group { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int NextGroup { get; private set; }

    /// <summary>1 to 7.</summary>
    public int Days { get; private set; }

    public Dictionary<int, int> Reward { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Group = cell.Int();
        NextGroup = cell.Int();
        Days = cell.Int();
        Reward = cell.IntMap(nameof(Reward));
    }
}
