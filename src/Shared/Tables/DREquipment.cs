namespace Gloamfield.Shared.Tables;

/// <summary>A piece of equipment at one step of quality.</summary>
public sealed class DREquipment : GameDataRowBase
{
    public string Name { get; private set; } = "";

    /// <summary>Plain name in analytics.</summary>
    public string EquipmentSdkName { get; private set; } = "";

    public string Desc { get; private set; } = "";
    public string Icon { get; private set; } = "";

    /// <summary>Prefix of the hero's clips while it is shown worn.</summary>
    public string Animation { get; private set; } = "";

    /// <summary>Slot of the hero's skeleton that shows it.</summary>
    public string SkeletalSlot { get; private set; } = "";

    /// <summary>What is attached there.</summary>
    public string SlotSkin { get; private set; } = "";

    /// <summary>The same piece at all its qualities.</summary>
    public int Group { get; private set; }

    /// <summary><see cref="TableDefine.EquipPart"/>.</summary>
    public int Part { get; private set; }

    /// <summary><see cref="TableDefine.Quality"/>.</summary>
    public int Quality { get; private set; }

    /// <summary><see cref="TableDefine.QualityLevel"/>.</summary>
    public int QualityLevel { get; private set; }

    /// <summary><see cref="DRWeapon"/> that it brings into battle.</summary>
    public int WeaponID { get; private set; }

    /// <summary>Attack or hit points at level 1.</summary>
    public int AddValue { get; private set; }

    /// <summary>Added with each further level.</summary>
    public int StepValue { get; private set; }

    public int MaxLevel { get; private set; }

    /// <summary>What merging makes of it; 0 when there is nothing higher.</summary>
    public int CompositeResults { get; private set; }

    /// <summary>Quality from which each effect works; parallel to <see cref="EquipmentEff"/>.</summary>
    public List<int> QualitySkill { get; private set; } = [];

    /// <summary><see cref="DREquipmentEff"/> ids.</summary>
    public List<int> EquipmentEff { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public int Drawing { get; private set; }

    /// <summary>What a demotion turns it into.</summary>
    public int DemoteEquipId { get; private set; }

    /// <summary>Marked as something special.</summary>
    public bool Special { get; private set; }

    /// <summary><see cref="DREquipment"/> to try after a defeat with this one.</summary>
    public int TrialWeapon { get; private set; }

    /// <summary><see cref="DRLimitGift"/> that sells the weapon tried.</summary>
    public int WeaponLimitGiftId { get; private set; }

    /// <summary>Clip that shows the weapon tried.</summary>
    public string Video { get; private set; } = "";

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        EquipmentSdkName = cell.Text();
        Desc = cell.Text();
        Icon = cell.Text();
        Animation = cell.Text();
        SkeletalSlot = cell.Text();
        SlotSkin = cell.Text();
        Group = cell.Int();
        Part = cell.Int();
        Quality = cell.Int();
        QualityLevel = cell.Int();
        WeaponID = cell.Int();
        AddValue = cell.Int();
        StepValue = cell.Int();
        MaxLevel = cell.Int();
        CompositeResults = cell.Int();
        QualitySkill = cell.IntList();
        EquipmentEff = cell.IntList();
        Drawing = cell.Int();
        DemoteEquipId = cell.Int();
        Special = cell.Bool();
        TrialWeapon = cell.Int();
        WeaponLimitGiftId = cell.Int();
        Video = cell.Text();
    }
}
