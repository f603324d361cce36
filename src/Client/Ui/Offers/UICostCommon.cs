/*
 * Shows goods with their price on a buy button, or the energy offers with that button hidden.
 * OnRefreshView picks the case: a shop row comes first, then a daily offer, and with neither it is
 * energy. A click on the button buys gold right here, while a daily offer is passed on to the
 * opener through UpdatePage. Goods gives the id by which the title, the choice of panel and the
 * reports go.
 */
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Platform.SDKDefine;

namespace Gloamfield.Client.Ui;

/// <summary>Asks before something is bought: a row of the shop, an offer of the day, or more energy.</summary>
public sealed class UICostCommon : UIDisplay<Utils.UIParameter.UICostCommon>
{
    public Label titleLabel = null!;
    public CostItemInfo iteminfo = null!;
    public CostEquipInfo equipinfo = null!;
    public UILogicButton buy = null!;
    public SceneObject monthcardTips = null!;

    private DRShop? ShopRow => DisplayData.table;

    /// <summary>The item or the piece of gear that is for sale; 0 for energy.</summary>
    private int Goods => ShopRow?.Content ?? DisplayData.itemtable?.Id ?? 0;

    /// <summary>Of the shop's rows only gold is sold here. The energy offers have buttons of their own.</summary>
    public void OnClickCostBtn()
    {
        if (ShopRow is { Type: (int)StoreType.Gold } gold)
        {
            // BuyGold closes the popup itself once the purchase call has ended, hence the return
            // before CloseSelf.
            Stage.Begin(() => BuyGold(gold));
            return;
        }

        CloseSelf();
        if (ShopRow != null)
            return;
        // Reached for a daily offer: the popup has been told to close, and the opener's UpdatePage
        // carries on.
        Report(GoogleRecordPoint.GamePpropsPurchases_BuyClick);
        DisplayData.UpdatePage?.Invoke();
    }

    /// <summary>Reports how the purchase went, for an opener who does not do so himself.</summary>
    public void PurchaseFinish(bool result, string errMsg)
    {
        if (result)
        {
            Report(GoogleRecordPoint.GamePpropsPurchases_BuySuccess);
            return;
        }

        ChannelLogic.GoogleEvent(GoogleRecordPoint.GamePpropsPurchases_BuyFailed,
            ("GamePpropsID", $"{Goods}"), ("GamePpropsName", ThingLook.Of(Goods).SdkName), ("BuyFailedReason", errMsg));
    }

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay() => buy.Clicked += OnClickCostBtn;

    protected internal override void OnRefreshView()
    {
        // Goods is 0 in this case, so the title has to take the energy item's id instead.
        var sellsEnergy = ShopRow == null && DisplayData.daily == null;
        titleLabel.SetText(ThingLook.Of(sellsEnergy ? Const.EnergyID : Goods).Name);
        (buy.Object.Active, monthcardTips.Active) = (!sellsEnergy, sellsEnergy);
        // Gear and item panels exclude each other. Energy, with Goods at 0, is meant for the item
        // panel, which holds its offers.
        equipinfo.Object.Active = ItemIds.IsEquipment(Goods);
        iteminfo.Object.Active = !equipinfo.Object.Active;
        if (ShopRow != null)
            ShowShopRow(ShopRow);
        else if (DisplayData.daily != null)
            ShowDailyOffer(DisplayData.daily);
        else
            iteminfo.InitInfo(table: null, shoptable: null, num: 0);
    }

    /// <summary>
    /// Free shares the diamond's picture. Null means that the price stands without an icon.
    /// </summary>
    private static string? IconOf(int currency) => (CurrencyType)currency switch
    {
        CurrencyType.Free or CurrencyType.Diamond => "items/diamond",
        CurrencyType.Gold => "items/gold",
        _ => null,
    };

    private void ShowShopRow(DRShop row)
    {
        // The id is looked up as gear first, then as an item. For gold, ShopNum counts hours of
        // patrol income rather than pieces: a row with 2 shows what PatrolGold yields for 2 hours.
        if (Utils.Table.Load<DREquipment>(row.Content) is { } equipment)
            equipinfo.InitEquipInfo(equipment);
        else if (Utils.Table.Load<DRItem>(row.Content) is { } item)
            iteminfo.InitInfo(item, row, item.Id == Const.GoldID ? ClientEntry.Global.PatrolGold(hours: row.ShopNum) : row.ShopNum);
        // Of several currencies, the last one that has an icon is shown beside the price.
        ShowPrice(Utils.Game.GetGoodsPrice(row), row.CurrencyType.LastOrDefault(static currency => IconOf(currency) != null));
        Report(GoogleRecordPoint.GamePpropsPurchases_show);
    }

    private void ShowDailyOffer(DailyShopItem daily)
    {
        // The amount is that of the last reward, or 0 if there are none.
        iteminfo.InitInfo(DisplayData.itemtable, shoptable: null, daily.Rewards.Values.LastOrDefault());
        ShowPrice(Utils.FormatCount(Shelves.Price(daily)), Utils.Table.Load<DRDailyShop>(daily.ShopId)?.Type ?? 0);
        Report(GoogleRecordPoint.GamePpropsPurchases_BuyClick);
    }

    private void ShowPrice(string price, int currency)
    {
        buy.SetText(price, replace: false);
        // Setting null clears an icon left from an earlier price.
        buy.Icon = IconOf(currency) is { } picture ? Stage.Pictures.Find(picture) : null;
    }

    private async Task BuyGold(DRShop pack)
    {
        // Awaited, so the popup stays until the call is done; if it throws, CloseSelf is not
        // reached.
        await ClientEntry.Global.PrcBuyShopGold(pack.Id, DisplayData.UpdatePage);
        CloseSelf();
    }

    private void Report(string what) => ChannelLogic.ReportGoods(what, Goods, ThingLook.Of(Goods).SdkName);
}
