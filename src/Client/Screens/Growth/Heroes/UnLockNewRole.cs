/*
 * Shows what one hero costs and requests his unlocking. SetData has to come first: it stores the
 * hero and the callback that confirming needs, and opens the panel. Confirming checks the price
 * before it sends anything, and the panel stays open while the request runs, unless the player
 * closes it.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>Asks whether a hero is to be unlocked, and shows what that takes.</summary>
public sealed class UnLockNewRole : ComponentBase
{
    public Label tips = null!;
    public Image icon = null!;
    public CostMaterialCommon materialCommon = null!;
    public UILogicButton confirm = null!;
    public UILogicButton cross = null!;

    private DRRole curtable = null!;
    private Action UpdatePage = null!;

    /// <summary>Opens it.</summary>
    /// <param name="unlocked">Called when the hero is the player's.</param>
    public void SetData(DRRole table, Action unlocked)
    {
        (curtable, UpdatePage, Object.Active) = (table, unlocked, true);
        tips.SetText("PetInfo_ImmediatelyUnlock", Utils.Text.GetLanguageText(table.Name));
        icon.Picture = Stage.Pictures.Find(table.Icon);
        foreach (var (item, needed) in table.UnlockItem)
            materialCommon.SetData(Utils.Table.Load<DRItem>(item)!, ClientEntry.Global.GetOwned(item), needed);
    }

    public void OnClickUnLockBtn()
    {
        // On a shortage CanPay itself tells the player, so nothing more is said here.
        if (!GrowthPrice.CanPay(curtable.UnlockItem, Const.Path.PrefabUI.UIRoleInfo))
            return;
        var unlock = new ReqRoleAction { Action = InventoryAction.RoleActive, RoleId = curtable.Id, Extra = 1 };
        // The joined actions run in order: first the caller's, then the one that closes this
        // panel.
        Stage.Begin(() => ClientEntry.Global.RpcGetRoleInfo(unlock, UpdatePage + OnCloseBtn));
    }

    public void OnCloseBtn() => Object.Active = false;

    protected override void CpnAwake()
    {
        confirm.Clicked += OnClickUnLockBtn;
        cross.Clicked += OnCloseBtn;
    }
}
