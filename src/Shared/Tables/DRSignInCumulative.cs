namespace Gloamfield.Shared.Tables;

/// <summary>A box for days signed in.</summary>
public sealed class DRSignInCumulative : GameDataRowBase
{
    public int Group { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int NextGroup { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int Position { get; private set; }

    /// <summary>Days claimed; the last row's number is the length of a round.</summary>
    public int Require { get; private set; }

    public Dictionary<int, int> Reward { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Group = cell.Int();
        NextGroup = cell.Int();
        Position = cell.Int();
        Require = cell.Int();
        Reward = cell.IntMap(nameof(Reward));
    }
}
