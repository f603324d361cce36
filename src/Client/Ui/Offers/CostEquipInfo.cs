namespace Gloamfield.Client.Ui;

/// <summary>What <see cref="UICostCommon"/> shows of a piece of gear: as it comes from the shop, at level 1.</summary>
public sealed class CostEquipInfo : ComponentBase
{
    public ItemCommonPrefab icon = null!;
    public Label facts = null!;
    public Label desc = null!;

    public void InitEquipInfo(DREquipment table)
    {
        var quality = Utils.Text.GetLanguageText($"EquipRateDesc_{table.Quality}");
        var level = Utils.Text.GetLanguageText("EquipInfoLevel", $"1/{table.MaxLevel}");
        var attribute = Utils.Text.GetLanguageText(table.Part < (int)EquipPart.Armor ? "RelicTypeAtk" : "MaxHp");
        icon.UpdateEquipData(table);
        facts.Text = $"{quality}\n{level}\n{attribute}:+{table.AddValue}";
        desc.SetText(table.Desc);
    }
}
