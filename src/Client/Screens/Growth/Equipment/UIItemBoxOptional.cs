/*
 * Shows what an item box can yield, one cell for each drop, and has the server use the box for the
 * one picked. A refresh reads the drops into idlist and picks index 0; a click on a cell picks
 * anew and redraws the cells. Confirming closes the screen, sends the box with the picked type,
 * and shows the award only if the call succeeds.
 */
using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>A box from which the player takes the one thing that he likes best.</summary>
public sealed class UIItemBoxOptional : UIDisplay<Utils.UIParameter.UIItemBoxOptional>
{
    public ItemHead head = null!;
    public SceneObject itemlist = null!;
    public Template option = null!;
    public Label itemName = null!;
    public UILogicButton okBtn = null!;

    private readonly Copies<ItemOptionalPrefab> _options = new();
    private List<DropInfo> idlist = [];
    private int curindex;

    /// <summary>
    /// Gives 0 when curindex lies past the end, as with a box that yields nothing; confirming then
    /// sends no request.
    /// </summary>
    private int GetSelectID => curindex < idlist.Count ? idlist[curindex].type : 0;

    protected override void OnInitDisplay() => okBtn.Clicked += () => Stage.Begin(OnClickOkBtn);

    protected internal override void OnRefreshView()
    {
        var box = DisplayData.table;
        head.Show(Utils.Text.GetLanguageText(box.Name), box.Quality, box.QualityLevel, Utils.Text.GetLanguageText(box.Desc));
        head.cell.UpdateItemData(box, ClientEntry.Global.GetItemCount(box.Id));
        idlist = new Drops(Utils.Table.Load<DRDrop>, static fault => Utils.Debugger.LogError(fault)).Yields(box.DropId);
        OnSelectIndex(0);
    }

    private void OnSelectIndex(int position)
    {
        curindex = position;
        itemName.Text = Utils.Text.GetLanguageText(ItemOptionalPrefab.KeysOf(GetSelectID).Desc);
        _options.Show(option, itemlist, idlist, (cell, thing, index) => cell.Show(thing, index == curindex, () => OnSelectIndex(index)));
    }

    private async Task OnClickOkBtn()
    {
        CloseSelf();
        if (GetSelectID == 0)
            return;

        var chosen = idlist[curindex];
        var box = new Item { ItemId = DisplayData.table.Id, Num = 1 };
        // The request names the choice by its type, as text; the count in the award comes from the
        // local drop list.
        var request = new ReqItemAction { Action = InventoryAction.ItemUsing, Item = box, Extra = $"{chosen.type}" };
        if (await ClientEntry.Global.RpcUsingItem(request))
            GlobalComponent.ShowUIAward(new() { [chosen.type] = chosen.count });
    }
}
