namespace Gloamfield.Shared.Tables;

/// <summary>A task of the first week.</summary>
public sealed class DRSevenDays : GameDataRowBase
{
    public int Days { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int Position { get; private set; }

    /// <summary><see cref="TableDefine.SkipType"/>.</summary>
    public int Jump { get; private set; }

    /// <summary>What is counted.</summary>
    public int TaskType { get; private set; }

    /// <summary>Count that finishes it.</summary>
    public int Require { get; private set; }

    /// <summary>What the text says for {0}.</summary>
    public int Target { get; private set; }

    public string Desc { get; private set; } = "";
    public Dictionary<int, int> Award { get; private set; } = [];

    /// <summary>Points for claiming it.</summary>
    public int Medal { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Days = cell.Int();
        Position = cell.Int();
        Jump = cell.Int();
        TaskType = cell.Int();
        Require = cell.Int();
        Target = cell.Int();
        Desc = cell.Text();
        Award = cell.IntMap(nameof(Award));
        Medal = cell.Int();
    }
}
