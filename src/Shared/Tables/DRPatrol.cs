namespace Gloamfield.Shared.Tables;

/// <summary>What patrols bring in at a stage of progress: the id is the number of levels passed, less one.</summary>
public sealed class DRPatrol : GameDataRowBase
{
    public int CurrentLevel { get; private set; }

    /// <summary>Seconds until a patrol can be collected.</summary>
    public int SingleTime { get; private set; }

    /// <summary>Each round of a patrol, item id to count.</summary>
    public Dictionary<int, int> SingleFixedReward { get; private set; } = [];

    /// <summary><see cref="DRDrop"/> ids rolled each round.</summary>
    public List<int> SingleRandomReward1 { get; private set; } = [];

    /// <summary><see cref="DRDrop"/> ids rolled each round of a quick patrol.</summary>
    public List<int> SingleRandomReward2 { get; private set; } = [];

    /// <summary>Gold an hour.</summary>
    public int Display1 { get; private set; }

    /// <summary>Player experience an hour.</summary>
    public int Display2 { get; private set; }

    /// <summary>One quick patrol, item id to count.</summary>
    public Dictionary<int, int> QuickOfflineReward { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        CurrentLevel = cell.Int();
        SingleTime = cell.Int();
        SingleFixedReward = cell.IntMap(nameof(SingleFixedReward));
        SingleRandomReward1 = cell.IntList();
        SingleRandomReward2 = cell.IntList();
        Display1 = cell.Int();
        Display2 = cell.Int();
        QuickOfflineReward = cell.IntMap(nameof(QuickOfflineReward));
    }
}
