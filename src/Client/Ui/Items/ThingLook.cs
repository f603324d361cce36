namespace Gloamfield.Client.Ui;

/// <summary>What is said of an item, a piece of gear or a charm where all three are treated alike.</summary>
/// <param name="Name">A key.</param>
/// <param name="SdkName">For reports.</param>
public readonly record struct ThingLook(string Name, string SdkName, int Quality, int QualityLevel, bool IsSpecial = false)
{
    /// <summary>Translated, without a colour.</summary>
    public string QualityName => IsSpecial
        ? Utils.Text.GetLanguageText("MainUI_Shop_Srank", Utils.GetPlainQualityName(Quality, QualityLevel))
        : Utils.GetPlainQualityName(Quality, QualityLevel);

    public static ThingLook Of(int id) =>
        Utils.Table.Load<DREquipment>(id) is { } gear ? new(gear.Name, gear.EquipmentSdkName, gear.Quality, gear.QualityLevel, gear.Special)
        : Utils.Table.Load<DRAccessory>(id) is { } charm ? new(charm.Name, "", charm.Quality, charm.QualityLevel)
        : Utils.Table.Load<DRItem>(id) is { } item ? new(item.Name, item.ItemSdkName, item.Quality, item.QualityLevel)
        : new("", "", 1, 1);
}
