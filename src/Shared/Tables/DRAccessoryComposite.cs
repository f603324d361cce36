namespace Gloamfield.Shared.Tables;

/// <summary>How accessories merge; the id is the quality level of the main one.</summary>
public sealed class DRAccessoryComposite : GameDataRowBase
{
    public int QualityLevel { get; private set; }

    /// <summary>The second number is how many copies a merge takes.</summary>
    public List<int> SameAccessory { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> AnyAccessory { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        QualityLevel = cell.Int();
        SameAccessory = cell.IntList();
        AnyAccessory = cell.IntList();
    }
}
