/*
 * Shows one row of the bag, which holds either gear or a stack of items. Gear and choose-one boxes
 * answer a click, and OnClickEquip tells them apart by whether Equip is set.
 */
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>A cell of the bag.</summary>
public sealed class EquipPrefab : RecyclerBaseItem
{
    public ItemCommonPrefab cell = null!;

    public EquipPrefabModel data { get; private set; } = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (EquipPrefabModel)model;
        var isBox = data.Item?.Table?.Type == (int)ItemType.OptionalBox;
        if (data.Equip != null)
            cell.Show(data.Equip);
        else
            cell.UpdateItemData(data.Item!.Table!, data.Item.Count);
        cell.redDot.Active = data.IsBetter;
        // The same cell can be given another row later, so null is set as well; otherwise a
        // material would keep the click of the gear before it.
        cell.OnClick = data.Equip != null || isBox ? OnClickEquip : null;
    }

    private void OnClickEquip()
    {
        if (data.Equip != null)
            Utils.UI.OpenUI(PrefabUI.UIEquipInfor, Utils.UIParameter.UIEquipInfor.Owned(data.Equip));
        else
            Utils.UI.OpenUI(PrefabUI.UIItemBoxOptional, new Utils.UIParameter.UIItemBoxOptional { table = data.Item!.Table! });
    }
}
