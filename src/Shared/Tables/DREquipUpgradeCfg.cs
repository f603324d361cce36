namespace Gloamfield.Shared.Tables;

/// <summary>What raising equipment costs; the id is the present level.</summary>
public sealed class DREquipUpgradeCfg : GameDataRowBase
{
    public int EquipmentLevel { get; private set; }

    /// <summary>For one level more.</summary>
    public int UpGold { get; private set; }

    /// <summary>Given back by a reset to level 1.</summary>
    public int DemoteGold { get; private set; }

    /// <summary>For one level more.</summary>
    public int UpDrawing { get; private set; }

    /// <summary>Given back by a reset to level 1.</summary>
    public int DemoteDrawing { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        EquipmentLevel = cell.Int();
        UpGold = cell.Int();
        DemoteGold = cell.Int();
        UpDrawing = cell.Int();
        DemoteDrawing = cell.Int();
    }
}
