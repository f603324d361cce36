/*
 * Fills a card from the table row of the charm it is opened with: its kind, its bonus, the weapon
 * it serves and its effects. Taking the charm off is a server call made from here. Replacing opens
 * UIAcceReplace and hands it CloseSelf, so this card goes once another charm has been worn.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>All about a charm. One that is worn can be taken off or replaced here.</summary>
public sealed class UIAccessoryInfor : UIDisplay<Utils.UIParameter.UIAccessoryInfor>
{
    public ItemHead head = null!;
    public StatLine AttText = null!;
    public StatLine weapon = null!;
    public EffectList effects = null!;
    public SceneObject BtnList = null!;
    public UILogicButton unloadBtn = null!;
    public UILogicButton replaceBtn = null!;

    private AccessoryModel Charm => DisplayData.model;

    protected override void OnInitDisplay()
    {
        unloadBtn.Clicked += () => Stage.Begin(OnClickUnload);
        replaceBtn.Clicked += OnClickReplaceBtn;
    }

    protected internal override void OnRefreshView()
    {
        var row = Charm.Table;
        var isAttack = row.Type == AccessoryModel.Attack;
        var kind = Utils.Text.GetLanguageText("RelicType", Utils.Text.GetLanguageText(isAttack ? "RelicTypeAtk" : "RelicTypeDef"));
        head.Show(Utils.Text.GetLanguageText(row.Name), row.Quality, row.QualityLevel, kind);
        head.cell.UpdateAccessoryData(row);
        AttText.ShowKind(isAttack);
        AttText.Show($"+{row.Add}");
        var served = Utils.Table.Load<DRWeapon>(row.WeaponID[0])!;
        weapon.SetKind(Utils.Text.GetLanguageText("Relic_Weapon"), served.Icon);
        weapon.Show(Utils.Text.GetLanguageText(served.Name));
        effects.Show(Charm);
        BtnList.Active = !DisplayData.OnlyShow;
    }

    private async Task OnClickUnload()
    {
        // Slot 0 stands for no slot, so the charm is taken off. If the call fails the card stays
        // open.
        if (await ClientEntry.Global.RpcUseAccessory(new() { [Charm.uid] = 0 }))
            CloseSelf();
    }

    /// <summary>
    /// EquipIndex counts slots from 1 and the parameter from 0: a charm in slot 3 passes Index 2,
    /// which UIAcceReplace turns back into 3.
    /// </summary>
    private void OnClickReplaceBtn() => Utils.UI.OpenUI(
        Const.Path.PrefabUI.UIAcceReplace, new Utils.UIParameter.UIAcceReplace { Index = Charm.EquipIndex - 1, Refresh = CloseSelf });
}
