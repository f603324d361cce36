using Gloamfield.Client.Framework;
using Gloamfield.Client.Platform;
using Gloamfield.Client.State;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Ui;

/// <summary>Asks before something is bought: a row of the shop, an offer of the day, or more energy.</summary>
public sealed class UICostCommon : UIDisplay<Utils.UIParameter.UICostCommon>
{
    private const string Shown = AnalyticsEvent.GamePpropsPurchases_show;
    private const string Clicked = AnalyticsEvent.GamePpropsPurchases_BuyClick;

    public Label titleLabel = null!;

    /// <summary>What is bought, and for how much.</summary>
    public SceneObject goods = null!;

    public ItemCommonPrefab icon = null!;
    public Label facts = null!;
    public Label desc = null!;
    public UILogicButton buy = null!;

    /// <summary>The two ways to more energy.</summary>
    public SceneObject energy = null!;

    public List<CostPhysicalnfo> offers = null!;
    public SceneObject monthcardTips = null!;

    private DRShop? ShopRow => DisplayData.table;

    /// <summary>Buys. The energy offers have buttons of their own.</summary>
    public void OnClickCostBtn()
    {
        if (ShopRow is { Type: (int)StoreType.Gold } gold)
        {
            Stage.Begin(async () =>
            {
                await ClientEntry.Global.PrcBuyShopGold(gold.Id, DisplayData.UpdatePage);
                CloseSelf();
            });
            return;
        }

        CloseSelf();
        if (ShopRow == null && DisplayData.itemtable is { } item)
            Report(Clicked, item.Id, item.ItemSdkName);
        if (ShopRow != null)
            DisplayData.BuyNormalShop?.Invoke();
        else
            DisplayData.UpdatePage?.Invoke();
    }

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay()
    {
        buy.Clicked += OnClickCostBtn;
        this.Listen(() => GlobalComponent._EnergeInfoUpdate += ShowRefill, () => GlobalComponent._EnergeInfoUpdate -= ShowRefill);
    }

    protected internal override void OnRefreshView()
    {
        var sellsEnergy = ShopRow == null && DisplayData.daily == null;
        goods.Active = buy.Object.Active = !sellsEnergy;
        energy.Active = monthcardTips.Active = sellsEnergy;
        if (ShopRow != null)
            ShowShopRow(ShopRow);
        else if (DisplayData.daily != null)
            ShowDailyOffer(DisplayData.daily);
        else
            ShowEnergy();
    }

    private void ShowShopRow(DRShop row)
    {
        if (Utils.Table.Load<DREquipment>(row.Content) is { } equipment)
            ShowEquipment(equipment);
        else if (Utils.Table.Load<DRItem>(row.Content) is { } item)
            ShowItem(item, item.Id == Const.GoldID ? ClientEntry.Global.PatrolGold(hours: row.ShopNum) : row.ShopNum, Shown);

        if (row.Icon.Length > 0)
            icon.icon.Picture = Stage.Pictures.Find(row.Icon);
        ShowPrice(Utils.Game.GetGoodsPrice(row), row.CurrencyType.LastOrDefault(static currency => IconOf(currency) != null));
    }

    private void ShowDailyOffer(DailyShopItem daily)
    {
        if (DisplayData.itemtable is { } item)
            ShowItem(item, daily.Rewards.Values.LastOrDefault(), Clicked);
        ShowPrice(Utils.FormatCount(Shelves.Price(daily)), Utils.Table.Load<DRDailyShop>(daily.ShopId)?.Type ?? 0);
    }

    private void ShowItem(DRItem item, int count, string report)
    {
        titleLabel.SetText(item.Name);
        icon.UpdateItemData(item, count, isshowCount: false);
        facts.Text = "×" + Utils.FormatCount(count);
        desc.SetText(item.Desc);
        Report(report, item.Id, item.ItemSdkName);
    }

    /// <summary>As it comes from the shop, at level 1.</summary>
    private void ShowEquipment(DREquipment equipment)
    {
        titleLabel.SetText(equipment.Name);
        icon.UpdateEquipData(equipment);
        var attribute = Utils.Text.GetLanguageText(equipment.Part < (int)EquipPart.Armor ? "RelicTypeAtk" : "MaxHp");
        facts.Text = $"{Utils.Text.GetLanguageText($"EquipRateDesc_{equipment.Quality}")}\n"
            + $"{Utils.Text.GetLanguageText("EquipInfoLevel", $"1/{equipment.MaxLevel}")}\n{attribute}:+{equipment.AddValue}";
        desc.SetText(equipment.Desc);
        Report(Shown, equipment.Id, equipment.EquipmentSdkName);
    }

    private void ShowPrice(string price, int currency)
    {
        buy.SetText(price, replace: false);
        buy.Icon = IconOf(currency) is { } picture ? Stage.Pictures.Find(picture) : null;
    }

    private static string? IconOf(int currency) => (CurrencyType)currency switch
    {
        CurrencyType.Free or CurrencyType.Diamond => "items/diamond",
        CurrencyType.Gold => "items/gold",
        _ => null,
    };

    private void ShowEnergy()
    {
        titleLabel.SetText("Item_Energy");
        offers.ForEach(static offer => offer.InitInfo());
        var page = AnalyticsPage.EnergyPurchase;
        ChannelLogic.SendAnalyticsPageEvent(page);
        ChannelLogic.SendAnalyticsEvent(
            AnalyticsEvent.GamePpropsPurchases_show, ("GamePpropsPageID", page.ID), ("GamePpropsPageName", page.Name));
        ChannelLogic.GoogleEvent("adReward_show", ("ad_name", CostPhysicalnfo.FilmName));
    }

    private void ShowRefill(UserEnergeInfo info)
    {
        offers.ForEach(static offer => offer.InitInfo());
        var flight = new Utils.UIParameter.UIAwardAnimation { itemlist = [Utils.Table.Load<DRItem>(Const.EnergyID)!] };
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAwardAnimation, flight);
    }

    private static void Report(string what, int id, string name) =>
        ChannelLogic.GoogleEvent(what, ("GamePpropsID", id.ToString()), ("GamePpropsName", name));
}
