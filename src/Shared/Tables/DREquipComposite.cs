namespace Gloamfield.Shared.Tables;

/// <summary>How equipment merges; the id is the quality level of the main piece.</summary>
public sealed class DREquipComposite : GameDataRowBase
{
    public int QualityLevel { get; private set; }

    /// <summary>The second number is how many copies of the piece a merge takes; empty asks for <see cref="AnyEquip"/>.</summary>
    public List<int> SameEquip { get; private set; } = [];

    /// <summary>Quality level and number of other pieces for the same slot.</summary>
    public List<int> AnyEquip { get; private set; } = [];

    /// <summary>Quality level that a demotion returns to.</summary>
    public int DemoteEquip { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public Dictionary<int, int> CompositeMaterial { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public int ReturnQuantity { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        QualityLevel = cell.Int();
        SameEquip = cell.IntList();
        AnyEquip = cell.IntList();
        DemoteEquip = cell.Int();
        CompositeMaterial = cell.IntMap(nameof(CompositeMaterial));
        ReturnQuantity = cell.Int();
    }
}
