namespace Gloamfield.Client.Screens.Hub;

/// <summary>A bubble at an icon that was clicked: what the thing is, or what lies in the box. A click beside the box ends it.</summary>
public sealed class UICommonInfo : UIDisplay<Utils.UIParameter.UICommonInfo>
{
    public Bubble item = null!;
    public Label itemname = null!;
    public Label itemdesc = null!;
    public Bubble box = null!;
    public RewardStrip contents = null!;

    /// <summary>Opens at a closed box.</summary>
    /// <param name="rewards">Id to count.</param>
    public static void ShowBox(Transform place, IEnumerable<KeyValuePair<int, int>> rewards) =>
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICommonInfo, new Utils.UIParameter.UICommonInfo
        {
            item = place,
            type = InfoType.box,
            infolist = [.. ClientEntry.Global.Keepsakes.Exchange(rewards)
                .Select(static reward => new DropInfo(reward.Key, reward.Value, 0))],
        });

    /// <summary>On a thing in the box. An item is explained below it; gear has a screen of its own.</summary>
    public void OnClickIconBtn(int index)
    {
        var id = DisplayData.infolist[index].type;
        if (Utils.Table.Load<DRItem>(id) is { } row)
            UpdateIteminfo(row.Name, Describe(row), contents[index].Transform, Bubble.Place.Below);
        else if (ItemIds.IsEquipment(id))
            contents[index].TellMore();
    }

    protected internal override void OnClickBackGround() => CloseSelf();

    protected internal override void OnRefreshView()
    {
        StopScroll.instance?.UpdateScroll();
        item.Hide();
        box.Hide();
        if (DisplayData.item is not { } icon)
            CloseSelf();
        else if (DisplayData.type == InfoType.box)
            UpdateBoxinfo(icon);
        else if (DisplayData.itemtable is { } row)
            UpdateIteminfo(row.Name, Describe(row), icon, Bubble.Place.Above);
        else if (DisplayData.bufftable is { } buff)
            UpdateIteminfo(buff.Name, Utils.Text.GetLanguageText(buff.Desc, buff.Param1, buff.Param2), icon, Bubble.Place.Above);
    }

    private static string Describe(DRItem row) => row.Type == (int)ItemType.IdleGold
        ? Utils.Text.GetLanguageText(row.Desc, Utils.FormatCount(ClientEntry.Global.PatrolGold()))
        : Utils.Text.GetLanguageText(row.Desc);

    private void UpdateIteminfo(string nameKey, string description, Transform icon, Bubble.Place side)
    {
        itemname.SetText(nameKey);
        itemdesc.Text = description;
        item.Side = side;
        item.PointAt(icon);
    }

    private void UpdateBoxinfo(Transform icon)
    {
        contents.Show(DisplayData.infolist);
        foreach (var index in Enumerable.Range(0, contents.Count))
            contents[index].OnClick = () => OnClickIconBtn(index);
        box.PointAt(icon);
    }
}
