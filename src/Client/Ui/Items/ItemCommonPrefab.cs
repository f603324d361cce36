using Gloamfield.Engine.Graphics;
using static Gloamfield.Client.Util.Const.Path;
using UIParameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Ui;

/// <summary>
/// The icon of anything that players get or pay, in a frame of its quality's colour. A click tells more about it. Showing another
/// thing takes all marks off.
/// </summary>
public sealed partial class ItemCommonPrefab : RecyclerBaseItem
{
    private const float DrawnSize = 128;
    private const int Thousand = 1000;
    private const int FirstWithSubLevels = (int)TableDefine.Quality.Purple;

    /// <summary>Drawn in one size and scaled to that of the icon.</summary>
    public UiRect drawing = null!;

    public Label Count = null!;
    public Image frame = null!;
    public Image icon = null!;

    /// <summary>How many merges above its plain quality it is.</summary>
    public Image qualitylevel = null!;

    public Label qualitylevelTxt = null!;

    /// <summary>Marks special equipment.</summary>
    public SceneObject Quality = null!;

    /// <summary>Says where equipment is worn, or what an accessory adds to.</summary>
    public Image partBg = null!;

    public Image part = null!;

    /// <summary>The weapon that an accessory serves.</summary>
    public Image WeaponIcon = null!;

    /// <summary>It can be claimed.</summary>
    public SceneObject Receive = null!;

    /// <summary>It has been claimed.</summary>
    public SceneObject Received = null!;

    private DRItem? itemtable;
    private DREquipment? equiptable;
    private DRAccessory? acctable;

    /// <summary>What its owner does on a click, in place of telling more. It stays when another thing is shown.</summary>
    public Action? OnClick { get; set; }

    private static MaterialCacheComponent Art => ClientEntry.MaterialCache;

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
                ShowEmpty(); // the cell may have been another thing's
                break;
        }

        IsReceive(false, isreceive);
    }

    /// <param name="_Num">The amount.</param>
    /// <param name="curNum">A second amount behind it, as in 3/10; 0 for none.</param>
    public void UpdateItemData(DRItem table, int _Num, int curNum = 0, bool isreceive = false, bool isshowCount = true)
    {
        ShowPicture(table.Icon, table.Quality);
        itemtable = table;
        if (table.Part > 0)
            ShowPart(Art.EquipPart[table.Part - 1], table.Quality); // drawings and props look alike but for this
        Count.Text = curNum < 1 ? CountText(_Num) : $"{_Num}/{curNum}";
        Count.Object.Active = isshowCount;
        IsReceive(false, isreceive);
    }

    public void UpdateEquipData(DREquipment table)
    {
        ShowPicture(table.Icon, table.Quality);
        equiptable = table;
        Quality.Active = table.Special;
        ShowPart(Art.EquipPart[table.Part - 1], table.Quality);
        if (Utils.Game.GetQualityLevel(table.Quality, table.QualityLevel) is not (> 0 and var subLevel))
            return;
        frame.Picture = Art.EquipQualityFrameList[table.Quality - FirstWithSubLevels];
        qualitylevel.Picture = Art.EquipLevQuality[table.Quality - FirstWithSubLevels];
        qualitylevel.Object.Active = true;
        qualitylevelTxt.Text = $"+{subLevel}";
    }

    public void UpdateAccessoryData(DRAccessory table)
    {
        ShowPicture(table.Icon, table.Quality);
        acctable = table;
        ShowPart(Art.AccessoryPart[table.Type], table.Quality);
        Utils.Game.QuickSetAccessoryQuality(frame, qualitylevel, qualitylevelTxt, table.Quality, table.QualityLevel);
        qualitylevelTxt.Text = "+" + qualitylevelTxt.Text;
        WeaponIcon.Picture = Utils.Table.Load<DRWeapon>(table.WeaponID[0]) is { } weapon ? Stage.Pictures.Find(weapon.Icon) : null;
    }

    /// <summary>Shows what is in no table of things, such as a pet or a hero.</summary>
    public void ShowPicture(string picture, int quality) => Show(Stage.Pictures.Find(picture), QualityFrame.Of(quality));

    /// <summary>A place where nothing lies yet.</summary>
    /// <param name="hint">The pale shape of what belongs there.</param>
    public void ShowEmpty(Picture? hint = null)
    {
        Show(hint, Stage.Pictures.Find("ui/slot"));
        icon.Alpha = 0.4f;
    }

    /// <summary>Marks a reward that waits for the player, or one that he has.</summary>
    public void IsReceive(bool isreceive, bool isreceived)
    {
        Receive.Active = isreceive;
        Received.Active = isreceived;
        icon.Alpha = isreceived ? 0.4f : 1;
    }

    public void OnClickIconBtn() => (OnClick ?? TellMore)();

    /// <summary>Opens what explains the thing.</summary>
    public void TellMore()
    {
        if (itemtable != null)
            Utils.UI.OpenUI(PrefabUI.UICommonInfo, new UIParameter.UICommonInfo { item = frame.Transform, itemtable = itemtable });
        else if (equiptable != null)
            Utils.UI.OpenUI(PrefabUI.UIEquipInfor, new UIParameter.UIEquipInfor { model = new EquipModel(equiptable) });
        else if (acctable != null)
            Utils.UI.OpenUI(PrefabUI.UIAccessoryInfor,
                new UIParameter.UIAccessoryInfor { model = new AccessoryModel(acctable), OnlyShow = true });
    }

    /// <summary>Another size than its template's.</summary>
    public void Resize(float side) => (((UiRect)Transform).Size, drawing.LocalScale) = (new(side), new(side / DrawnSize));

    /// <summary>×9 999, then ×10K.</summary>
    public static string CountText(int count) => count < 10 * Thousand ? "×" + Utils.FormatCount(count) : $"×{count / Thousand}K";

    protected override void CpnAwake()
    {
        drawing.LocalScale = new(((UiRect)Transform).Width / DrawnSize);
        Get<Button>()!.Clicked += OnClickIconBtn;
    }

    private void Show(Picture? picture, Picture around)
    {
        (itemtable, equiptable, acctable) = (null, null, null);
        (icon.Picture, frame.Picture, WeaponIcon.Picture) = (picture, around, null);
        Quality.Active = qualitylevel.Object.Active = partBg.Object.Active = Count.Object.Active = false;
        ClearMarks();
    }

    private void ShowPart(Picture picture, int quality)
    {
        (part.Picture, partBg.Picture) = (picture, Art.EquipAndAccPartQuality[quality - 1]);
        partBg.Object.Active = true;
    }
}
