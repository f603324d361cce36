/*
 * Shows one slot and sets what a click on it does, anew with each SetAccessoryData. Slot has to be
 * set before that call, which passes it to the cell.
 */
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>One of the six slots for charms. A click tells about its charm, or offers those that could lie there.</summary>
public sealed class AccessoryObj : GameComponent
{
    public ItemCommonPrefab cell = null!;
    public SceneObject plus = null!;

    /// <summary>From 1.</summary>
    public int Slot { get; set; }

    public AccessoryModel? CurModel { get; private set; }

    public void SetAccessoryData(AccessoryModel? charm)
    {
        cell.Show(charm, Slot);
        // Pops only for a charm with another uid than the last one shown, so CurModel may be
        // replaced only after this check.
        if (charm != null && charm.uid != CurModel?.uid)
            cell.Pop();
        plus.Active = charm == null;
        cell.OnClick = charm == null ? OpenAddMountings : OnClickEquip;
        CurModel = charm;
    }

    private void OnClickEquip() => Utils.UI.OpenUI(PrefabUI.UIAccessoryInfor, new Utils.UIParameter.UIAccessoryInfor { model = CurModel! });

    private void OpenAddMountings()
    {
        // The replace screen opens only if a charm fits the slot's type. Its Index counts from 0,
        // so slot 1 passes 0.
        if (ClientEntry.Global.GetAccessoryEquipList(CharmSlots.TypeOf(Slot)).Count > 0)
            Utils.UI.OpenUI(PrefabUI.UIAcceReplace, new Utils.UIParameter.UIAcceReplace { Index = Slot - 1 });
        else
            Utils.UI.OpenUITips("Relic_NoneFits");
    }
}
