using Gloamfield.Client.State;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;
using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Shared.Tables.TableDefine;
using UIParameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Ui;

/// <summary>The icon of anything that players get or pay, in a frame of its quality's colour. A click tells more about it.</summary>
public sealed class ItemCommonPrefab : RecyclerBaseItem
{
    private const float DrawnSize = 128;
    private const int Thousand = 1000;

    /// <summary>Drawn in one size and scaled to that of the icon.</summary>
    public UiRect drawing = null!;

    public Label Count = null!;
    public Image frame = null!;
    public Image icon = null!;

    /// <summary>How many merges above its plain quality it is.</summary>
    public SceneObject qualitylevel = null!;

    public Label qualitylevelTxt = null!;

    /// <summary>Marks special equipment.</summary>
    public SceneObject Quality = null!;

    /// <summary>It can be claimed.</summary>
    public SceneObject Receive = null!;

    /// <summary>It has been claimed.</summary>
    public SceneObject Received = null!;

    private DRItem? itemtable;
    private DREquipment? equiptable;
    private DRAccessory? acctable;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var data = (ItemCommonModel)model;
        if (data.itemtable != null)
            UpdateItemData(data.itemtable, data.count, data.curCount, data.isreceive);
        else if (data.equiptable != null)
            UpdateEquipData(data.equiptable);
        else
            UpdateData(data.modelid, data.count, data.curCount, data.isreceive);
    }

    /// <summary>Shows the thing with an id, of whatever kind it is.</summary>
    public void UpdateData(int id, int count, int curCount = 0, bool isreceive = false)
    {
        switch (Utils.Game.GetItemType(id))
        {
            case TableType.Item when Utils.Table.Load<DRItem>(id) is { } item:
                UpdateItemData(item, count, curCount, isreceive);
                break;
            case TableType.Equip when Utils.Table.Load<DREquipment>(id) is { } equipment:
                UpdateEquipData(equipment);
                break;
            case TableType.Accessory when Utils.Table.Load<DRAccessory>(id) is { } accessory:
                UpdateAccessoryData(accessory);
                break;
            default:
                Utils.Debugger.LogWarning($"There is nothing with the id {id} to show");
                break;
        }
    }

    /// <param name="_Num">The amount.</param>
    /// <param name="curNum">A second amount behind it, as in 3/10; 0 for none.</param>
    public void UpdateItemData(DRItem table, int _Num, int curNum = 0, bool isreceive = false, bool isshowCount = true)
    {
        Show(table.Icon, table.Quality, special: false);
        itemtable = table;
        Count.Text = curNum < 1 ? CountText(_Num) : $"{_Num}/{curNum}";
        Count.Object.Active = isshowCount;
        IsReceive(false, isreceive);
    }

    public void UpdateEquipData(DREquipment table)
    {
        Show(table.Icon, table.Quality, table.Special, Utils.GetSubLevel(table.Quality, table.QualityLevel));
        equiptable = table;
    }

    public void UpdateAccessoryData(DRAccessory table)
    {
        Show(table.Icon, table.Quality, special: false, Utils.GetSubLevel(table.Quality, table.QualityLevel));
        acctable = table;
    }

    /// <summary>Marks a reward that waits for the player, or one that he has.</summary>
    public void IsReceive(bool isreceive, bool isreceived)
    {
        Receive.Active = isreceive;
        Received.Active = isreceived;
        icon.Alpha = isreceived ? 0.4f : 1;
    }

    public void OnClickIconBtn()
    {
        if (itemtable != null)
            Utils.UI.OpenUI(PrefabUI.UICommonInfo, new UIParameter.UICommonInfo { item = frame.Transform, itemtable = itemtable });
        else if (equiptable != null)
            Utils.UI.OpenUI(PrefabUI.UIEquipInfor, new UIParameter.UIEquipInfor { model = new EquipModel(equiptable) });
        else if (acctable != null)
            Utils.UI.OpenUI(PrefabUI.UIAccessoryInfor, new UIParameter.UIAccessoryInfor { model = new AccessoryModel(acctable), OnlyShow = true });
    }

    /// <summary>×9 999, then ×10K.</summary>
    public static string CountText(int count) => count < 10 * Thousand ? "×" + Utils.FormatCount(count) : $"×{count / Thousand}K";

    protected override void CpnAwake()
    {
        drawing.LocalScale = new(((UiRect)Transform).Width / DrawnSize);
        Get<Button>()!.Clicked += OnClickIconBtn;
    }

    private void Show(string picture, int quality, bool special, int subLevel = 0)
    {
        (itemtable, equiptable, acctable) = (null, null, null);
        icon.Picture = Stage.Pictures.Find(picture);
        frame.Picture = QualityFrame.Of(quality, Stage.Pictures);
        Quality.Active = special;
        qualitylevel.Active = subLevel > 0;
        qualitylevelTxt.Text = $"+{subLevel}";
        Count.Object.Active = false;
    }
}
