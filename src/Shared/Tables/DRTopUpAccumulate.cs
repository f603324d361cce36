namespace Gloamfield.Shared.Tables;

/// <summary>A step of the rewards for repeated purchases.</summary>
public sealed class DRTopUpAccumulate : GameDataRowBase
{
    /// <summary>Only group 1 is listed.</summary>
    public int Group { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int Position { get; private set; }

    /// <summary>Purchases in all.</summary>
    public int TopUp { get; private set; }

    public Dictionary<int, int> Reward { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Group = cell.Int();
        Position = cell.Int();
        TopUp = cell.Int();
        Reward = cell.IntMap(nameof(Reward));
    }
}
