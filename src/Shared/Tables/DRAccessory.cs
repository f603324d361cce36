namespace Gloamfield.Shared.Tables;

/// <summary>An accessory at one step of quality.</summary>
public sealed class DRAccessory : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public string Icon { get; private set; } = "";

    /// <summary>Only one of a group and type is worn.</summary>
    public int Group { get; private set; }

    /// <summary><see cref="TableDefine.AccessoryType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>Attack or hit points.</summary>
    public int Add { get; private set; }

    /// <summary><see cref="TableDefine.Quality"/>.</summary>
    public int Quality { get; private set; }

    /// <summary><see cref="TableDefine.QualityLevel"/>.</summary>
    public int QualityLevel { get; private set; }

    /// <summary><see cref="DRWeapon"/> ids it belongs to.</summary>
    public List<int> WeaponID { get; private set; } = [];

    /// <summary>What merging makes of it; 0 when there is nothing higher.</summary>
    public int CompositeResults { get; private set; }

    /// <summary>Quality from which each effect works; parallel to <see cref="EquipmentEff"/>.</summary>
    public List<int> QualitySkill { get; private set; } = [];

    /// <summary><see cref="DREquipmentEff"/> ids.</summary>
    public List<int> EquipmentEff { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Icon = cell.Text();
        Group = cell.Int();
        Type = cell.Int();
        Add = cell.Int();
        Quality = cell.Int();
        QualityLevel = cell.Int();
        WeaponID = cell.IntList();
        CompositeResults = cell.Int();
        QualitySkill = cell.IntList();
        EquipmentEff = cell.IntList();
    }
}
