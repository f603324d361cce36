/*
 * Names the missing item and the amount required, and lists the ways to get more. OnRefreshView
 * reads the ways from the item's table row, drops those still locked and gives each row GoBtn as
 * its action. GoBtn turns the way into a page and section of the main screen through PlaceOf, goes
 * there, calls the opener back and closes. The fund button opens the fund and then takes the same
 * path.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>Tells the player what he is short of, and leads him to where there is more.</summary>
public sealed class UIMaterialDeficiency : UIDisplay<Utils.UIParameter.UIMaterialDeficiency>
{
    // Pages of the main screen
    private const int ShopPage = 0;
    private const int BattlePage = 2;
    private const int ChallengePage = 3;

    private const int NoSection = -1;

    public Label titleLabel = null!;
    public Label tips = null!;
    public ItemCommonPrefab icon = null!;
    public SceneObject itemlist = null!;
    public Template wayRow = null!;
    public UILogicButton GoFund = null!;

    private readonly Copies<MaterialDefPrefab> _rows = new();

    /// <summary>Leads to a place, and closes.</summary>
    public void GoBtn(WayType way)
    {
        var (page, section) = PlaceOf(way);
        // Without a main screen the jump is skipped, but the callback and the closing still
        // follow.
        UIMain.Current?.Skip(page, section);
        DisplayData.CallBack?.Invoke();
        CloseSelf();
    }

    public void OnClickGoFund()
    {
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIFund);
        // Chapter has no case in PlaceOf, so this goes to the battle page with no section, (2,
        // -1), and closes the popup.
        GoBtn(WayType.Chapter);
    }

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay() => GoFund.Clicked += OnClickGoFund;

    protected internal override void OnRefreshView()
    {
        var item = DisplayData.table;
        var name = Utils.Text.GetLanguageText(item.Name);
        titleLabel.SetText("PopMaterialNeededTitle", name);
        tips.SetText("PopMaterialNeeded_desc", Utils.FormatCount(DisplayData.require), name);
        icon.UpdateItemData(item, DisplayData.require, isshowCount: false);
        // The fund is offered just for diamonds, and once its function is unlocked.
        GoFund.Object.Active = item.Type == (int)ItemType.Diamond && ClientEntry.Global.FuncUnLock(Function.GrowthFund);
        // The ways are stored as numbers in text; one that doesn't parse throws here, while the
        // rows are being filled.
        _rows.Show(wayRow, itemlist, GetNewWayList(), (row, way, _) => row.UpdateViews(new MaterialDefModel(way, GoBtn)));
    }

    /// <summary>Those of the item's ways that the player can go already.</summary>
    private IEnumerable<WayType> GetNewWayList() => DisplayData.table.GetWay.Select(static text => (WayType)int.Parse(text)).Where(IsOpen);

    /// <summary>
    /// Ways without a function to unlock, such as AdPrivilege, count as open.
    /// </summary>
    private static bool IsOpen(WayType way) => way switch
    {
        WayType.Shop => ClientEntry.Global.FuncUnLock(Function.Shop),
        WayType.Challenge => ClientEntry.Global.FuncUnLock(Function.Challenge),
        WayType.DailyActivity => ClientEntry.Global.FuncUnLock(Function.DailyLevel),
        WayType.DailyRechargeGift => ClientEntry.Global.FuncUnLock(Function.DailyRechargeGift),
        _ => true,
    };

    /// <summary>
    /// On the battle page the section is the number of the way itself, so renumbering WayType
    /// changes what Skip receives. In the shop it follows the item: gold leads to (0,
    /// StoreType.Gold), an item that is neither gold nor diamonds to (0, -1).
    /// </summary>
    private (int Page, int Section) PlaceOf(WayType way) => way switch
    {
        WayType.Shop => (ShopPage, (ItemType)DisplayData.table.Type switch
        {
            ItemType.Gold => (int)StoreType.Gold,
            ItemType.Diamond => (int)StoreType.Diamond,
            _ => NoSection,
        }),
        WayType.Challenge => (ChallengePage, NoSection),
        WayType.DailyActivity or WayType.DailyRechargeGift or WayType.AdPrivilege => (BattlePage, (int)way),
        _ => (BattlePage, NoSection),
    };
}
