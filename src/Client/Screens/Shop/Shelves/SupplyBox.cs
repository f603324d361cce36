using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A chest on its card: what it promises, how often it still opens today, and the ways to open it.</summary>
public sealed partial class SupplyBox : ComponentBase
{
    public Label boxName = null!;
    public Label? boxDesc;
    public Image banner = null!;
    public Label remainNum = null!;
    public PityLine[] Guarantee = null!;
    public UILogicButton odds = null!;
    public PriceButton Price = null!;

    // A plain chest has a film, the others ten draws.

    public PriceButton? AdsBtn;
    public PriceButton? tenPrice;
    public UILogicButton? preview;
    public Label? discount;
    public SceneObject? festivalClock;
    public CountdownCommon? countdown;

    public StoreType curtype { get; set; }

    /// <summary>Among the rows of its kind, from 1. A fine chest shows the first of them unless a festival runs.</summary>
    public int index { get; set; } = 1;

    /// <summary>None until the shop has been shown, or when it sells no such chest; then the card's buttons do nothing.</summary>
    public DRShop? curtable { get; private set; }

    private static GlobalComponent Global => ClientEntry.Global;

    private DRShop Row => curtable!;

    private string MissingRow => curtype switch
    {
        StoreType.NormalSupplyBox => $"配表中没有普通补给箱索引{index}",
        StoreType.PetChip => "配表中没有宠物补给箱",
        _ => "配表中没有永恒补给箱",
    };

    /// <summary>Chooses its row and shows it.</summary>
    public void InitInfo()
    {
        var rows = Utils.Table.LoadAll<DRShop>().Where(row => row.Type == (int)curtype).ToList();
        var goesByIndex = curtype == StoreType.NormalSupplyBox || rows.Exists(static row => Global.GetChest(row).Festival != null);
        curtable = rows.ElementAtOrDefault(goesByIndex ? index - 1 : 0) ?? curtable;
        if (curtable == null)
            Stage.Log.Warning(MissingRow);
        UpdatePage();
    }

    public void UpdatePage()
    {
        if (curtable == null)
            return;
        var chest = Global.GetChest(curtable);
        if (chest.IsPlain)
            InitNormalSupplyBox();
        else
            InitTimelessSupplyBox(chest);
        InitCommonInfo(chest);
    }

    public void OnClickProbilityBtn() =>
        UICheckContent.Show(Row.Content, Row.Name, Row.Icon, Utils.Text.GetLanguageText("Odds_Guarantees"));

    /// <summary>Shows the finest gear in it, piece by piece; of a chest without gear, the odds.</summary>
    public void CheckWeapons()
    {
        var finest = Global.GetOdds(Row.Content)!.Groups[1].Select(Utils.Table.Load<DREquipment>).OfType<DREquipment>().ToList();
        if (finest.Count == 0)
        {
            OnClickProbilityBtn();
            return;
        }

        Utils.UI.OpenUI(Const.Path.PrefabUI.UIEquipInfor,
            new Utils.UIParameter.UIEquipInfor { Type = EquipOnClickType.ShowEquipList, EquipList = finest });
    }

    /// <summary>What so many draws cost, as the server will take it.</summary>
    internal static void ShowPrice(PriceButton button, DRShop row, int draws)
    {
        var (item, count) = Global.GetChestPrice(row, draws);
        var held = Global.GetOwned(item);
        if (item == row.ItemId)
            button.ShowHeld(item, held, count);
        else
            button.ShowCost(item, count, held);
        button.redDot.Active = item == row.ItemId && held >= count;
    }

    protected override void CpnAwake()
    {
        odds.Clicked += WithRow(OnClickProbilityBtn);
        preview?.Clicked += WithRow(CheckWeapons);
        Price.OnClick = WithRow(OnClickCostBtn);
        tenPrice?.OnClick = WithRow(OnClickCostTenBtn);
        AdsBtn?.OnClick = WithRow(OnClickAdsBtn);
        this.Listen(() => GlobalComponent.UpdateShopInfo += UpdatePage, () => GlobalComponent.UpdateShopInfo -= UpdatePage);
    }

    private Action WithRow(Action click) => () =>
    {
        if (curtable != null)
            click();
    };

    /// <summary>Names the best gear that the promise can bring.</summary>
    private static string PlainPromise(int dropId) =>
        Global.GetDropYields(dropId).Select(prize => ThingLook.Of(prize.type)).MaxBy(look => (look.Quality, look.IsSpecial)) switch
        {
            { Quality: < (int)Quality.Purple } => "MainUI_Shop_SmallPromptGreen",
            { IsSpecial: true } => "MainUI_Shop_LargeSPromptPurple",
            _ => "MainUI_Shop_SPromptPurple",
        };

    private void InitNormalSupplyBox()
    {
        AdsBtn!.redDot.Active = IsFilmReady;
        if (!IsFilmReady)
        {
            AdsBtn.ShowCoolDown(Global.GetChestFreeTime(Row, index), UpdatePage);
            return;
        }

        AdsBtn.ShowFilm();
        ChannelLogic.ReportFilmOffer(FilmPlace);
    }

    private void InitTimelessSupplyBox(Chest chest)
    {
        ShowPrice(tenPrice!, Row, Chest.Ten);
        var (item, count) = Global.GetChestPrice(Row, Chest.Ten);
        var percentOff = item == Row.ItemId ? 0 : 100 - 100 * count / Const.GetTableConst(consts.TenBoxDiscountedPrice);
        discount!.ShowWithin(percentOff > 0 ? Utils.Text.GetLanguageText("ShopUI_DailyStoreDiscount", percentOff) : null);

        festivalClock!.Active = chest.Festival != null;
        if (chest.Festival is { } festival)
            countdown!.Until(festival.EndTime, InitInfo);
    }

    private void InitCommonInfo(Chest chest)
    {
        boxName.SetText(Row.Name);
        boxDesc?.SetText(Row.Desc);
        banner.Picture = Stage.Pictures.Find(Row.Icon);
        remainNum.SetText("MainUI_Shop_DailyRemainTimes", chest.DrawsLeft, Row.Num);
        ShowPrice(Price, Row, draws: 1);

        var promises = chest.Guarantees;
        foreach (var (i, line) in Guarantee.Index())
        {
            line.Object.Active = i < promises.Count;
            if (line.Object.Active)
                line.Show(chest.IsPlain ? PlainPromise(promises[i].DropId) : Row.GaranteeDesc[i], promises[i]);
        }
    }
}
