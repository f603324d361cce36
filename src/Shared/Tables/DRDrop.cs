namespace Gloamfield.Shared.Tables;

/// <summary>One roll for things to drop.</summary>
public sealed class DRDrop : GameDataRowBase
{
    /// <summary><see cref="TableDefine.DropType"/>.</summary>
    public int DropType { get; private set; }

    /// <summary>How often the row is rolled.</summary>
    public int Count { get; private set; }

    /// <summary>"(drop, weight)": another row to roll instead of this one.</summary>
    public List<string> DropIDWeight { get; private set; } = [];

    /// <summary>"(item, count, weight)"; the weight is a percentage when each entry is rolled alone.</summary>
    public List<string> DropWeight { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> DropIDWeight1 { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> DropIDWeight2 { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> DropIDWeight3 { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> DropWeight1 { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> DropWeight2 { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> DropWeight3 { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        DropType = cell.Int();
        Count = cell.Int();
        DropIDWeight = cell.TextList();
        DropWeight = cell.TextList();
        DropIDWeight1 = cell.IntList();
        DropIDWeight2 = cell.IntList();
        DropIDWeight3 = cell.IntList();
        DropWeight1 = cell.IntList();
        DropWeight2 = cell.IntList();
        DropWeight3 = cell.IntList();
    }
}
