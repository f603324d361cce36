namespace Gloamfield.Shared.Tables;

/// <summary>A task or an achievement.</summary>
public sealed class DRTask : GameDataRowBase
{
    /// <summary><see cref="TableDefine.TaskType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>What is counted.</summary>
    public int MainType { get; private set; }

    /// <summary>Event tasks: the first unclaimed one of a group is shown.</summary>
    public int Group { get; private set; }

    /// <summary>Task that follows; 0 for none.</summary>
    public int Next { get; private set; }

    /// <summary><see cref="TableDefine.SkipType"/>.</summary>
    public int Jump { get; private set; }

    /// <summary>Count that finishes it.</summary>
    public int Require { get; private set; }

    /// <summary>What the text says for {0}: a number, or a quality.</summary>
    public int Target { get; private set; }

    public string Desc { get; private set; } = "";

    /// <summary>Points for claiming it.</summary>
    public int Medals { get; private set; }

    public Dictionary<int, int> Award { get; private set; } = [];

    /// <summary>The task is listed once the level that stands first here is passed.</summary>
    public List<int> OpenLevel { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public bool IsShow { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int OrderInGroup { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Type = cell.Int();
        MainType = cell.Int();
        Group = cell.Int();
        Next = cell.Int();
        Jump = cell.Int();
        Require = cell.Int();
        Target = cell.Int();
        Desc = cell.Text();
        Medals = cell.Int();
        Award = cell.IntMap(nameof(Award));
        OpenLevel = cell.IntList();
        IsShow = cell.Bool();
        OrderInGroup = cell.Int();
    }
}
