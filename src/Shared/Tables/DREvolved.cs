namespace Gloamfield.Shared.Tables;

/// <summary>A step of the talent ladder; steps are taken in order from 1.</summary>
public sealed class DREvolved : GameDataRowBase
{
    /// <summary>Player level needed.</summary>
    public int Level { get; private set; }

    /// <summary>"attribute_value", whole numbers.</summary>
    public List<string> Strength { get; private set; } = [];

    public int Gold { get; private set; }

    /// <summary><see cref="DRKeyEvolved"/> beside the step; 0 for none.</summary>
    public int KeyEVO { get; private set; }

    /// <summary>Its price: item id, count.</summary>
    public List<int> KeyEVOPoint { get; private set; } = [];

    /// <summary>Key talents up to this step must be taken first.</summary>
    public int KeyEVOCondition { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Level = cell.Int();
        Strength = cell.TextList();
        Gold = cell.Int();
        KeyEVO = cell.Int();
        KeyEVOPoint = cell.IntList();
        KeyEVOCondition = cell.Int();
    }
}
