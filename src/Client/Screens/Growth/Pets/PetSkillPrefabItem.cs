/*
 * Shows a single weapon of a pet and pages through the others. The arrows hand a new index to the
 * model's skipbtn and leave the turning to it; check opens the details with the full weapon list.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>What a pet does in battle. A click tells how that grows there.</summary>
public sealed class PetSkillPrefabItem : RecyclerBaseItem
{
    public UILogicButton check = null!;
    public Label Name = null!;
    public Label desc = null!;
    public Image icon = null!;
    public UILogicButton LeftBtn = null!;
    public UILogicButton rightBtn = null!;

    private PetSkillPrefabModel data = null!;

    /// <summary>
    /// Follows the order of WeaponID, so data.index points at the same weapon in both.
    /// </summary>
    private List<DRWeapon> Weapons => data.pettable.WeaponID.ConvertAll(static id => Utils.Table.Load<DRWeapon>(id)!);

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (PetSkillPrefabModel)model;
        var weapon = Weapons[data.index];
        Name.SetText(weapon.Name);
        desc.Show(weapon.Desc is [var first, ..] ? Utils.Text.GetLanguageText(first) : null);
        icon.Picture = Stage.Pictures.Find(weapon.Icon);
        (LeftBtn.Object.Active, rightBtn.Object.Active) = (data.index > 0, data.index < Weapons.Count - 1);
    }

    protected override void CpnAwake()
    {
        // The handlers read data at the click, so a reused item acts on its present model.
        // UpdateViews hides the arrow at either end, which keeps the index in range.
        LeftBtn.Clicked += () => data.skipbtn(data.index - 1);
        rightBtn.Clicked += () => data.skipbtn(data.index + 1);
        check.Clicked += () => Utils.UI.OpenUI(Const.Path.PrefabUI.UICheckWeaponInfo,
            new Utils.UIParameter.UICheckWeaponInfo { weaponlist = Weapons, isFuncPet = data.pettable.Type == (int)PetType.FuncPet });
    }
}
