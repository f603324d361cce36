namespace Gloamfield.Shared.Tables;

/// <summary>A step of the rewards for advertisements watched; ids from 1 without gaps.</summary>
public sealed class DRAdCumulative : GameDataRowBase
{
    /// <summary>Advertisements in all.</summary>
    public int AdNumber { get; private set; }

    public Dictionary<int, int> Reward { get; private set; } = [];

    /// <summary><see cref="DRKeyEvolved"/> it unlocks; 0 for none.</summary>
    public int Privilege { get; private set; }

    /// <summary>Advertisements since the step before.</summary>
    public int ShowAdNumber { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        AdNumber = cell.Int();
        Reward = cell.IntMap(nameof(Reward));
        Privilege = cell.Int();
        ShowAdNumber = cell.Int();
    }
}
