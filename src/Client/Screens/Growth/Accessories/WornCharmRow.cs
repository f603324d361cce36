/*
 * Fills one row from a slot: the charm's cell, its name and the texts of those of its effects that
 * have the shown AccessoryType. An empty slot gets a notice in place of the effects.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>Tells in words what the charm in a slot does.</summary>
public sealed class WornCharmRow : UiPart
{
    private const int ShownEffect = 1; // an effect's AccessoryType

    public ItemCommonPrefab cell = null!;
    public Label title = null!;
    public Label words = null!;

    public void Show(AccessoryObj slot)
    {
        cell.Show(slot.CurModel, slot.Slot);
        if (slot.CurModel is not { Table: var row } charm)
        {
            title.Show(null);
            words.SetText("RelicNotEquipped");
            return;
        }

        var lines = charm.equipEffs.Where(static id => Utils.Table.Load<DREquipmentEff>(id)?.AccessoryType == ShownEffect)
            .Select(EffectList.TextOf);
        title.Show(Utils.GetNameOnNight(row.Quality, Utils.Text.GetLanguageText(row.Name)));
        // Up to blue quality one more line is added, made from the name of the blue grade and the
        // weapon the charm serves. Above blue the effects stand alone.
        words.Text = string.Join('\n', row.Quality > (int)Quality.Blue ? lines : lines.Append(Promise(row)));
    }

    private static string Promise(DRAccessory row) => Utils.Text.GetLanguageText(
        "RelicNoSpecialSkill",
        Utils.GetQualityName((int)Quality.Blue, (int)QualityLevel.Blue, 1, ""),
        Utils.Text.GetLanguageText(Utils.Table.Load<DRWeapon>(row.WeaponID[0])!.Name));
}
