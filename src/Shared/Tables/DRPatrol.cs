namespace Gloamfield.Shared.Tables;

/// <summary>What patrols bring in at a stage of progress: the id is the number of levels passed.</summary>
public sealed class DRPatrol : GameDataRowBase
{
    /// <summary>Nothing reads it.</summary>
    public int CurrentLevel { get; private set; }

    /// <summary>Seconds of one round. Only whole rounds can be collected.</summary>
    public int SingleTime { get; private set; }

    /// <summary>Nothing reads it: a round pays its share of the hourly gold and experience.</summary>
    public Dictionary<int, int> SingleFixedReward { get; private set; } = [];

    /// <summary>An item, and after how many rounds one of it is found.</summary>
    public List<int> SingleRandomReward1 { get; private set; } = [];

    /// <summary>A second such find.</summary>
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
