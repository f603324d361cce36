/*
 * Draws the day's deals and the refresh button from ShopInfo.DailyShop. It keeps no copy of that
 * data, so UpdateDailyShoptList has to run again after a change. Each cell gets RefreshPage to
 * report its own changes, and RefreshShop calls the same action once new deals have come.
 */
using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The shelf of the day's deals. A few times a day a film brings others.</summary>
public sealed class DailyShop : ComponentBase
{
    public SceneObject dailyshoplist = null!;
    public Template cell = null!;
    public PriceButton refreshBtn = null!;

    private readonly Copies<DailyShopPrefab> _cells = new();

    /// <summary>Called when something on it has changed.</summary>
    public Action RefreshPage { get; set; } = static () => { };

    private static int RefreshesLeft => ClientEntry.Global.ShopInfo.DailyShop?.RefreshTimes ?? 0;

    /// <summary>
    /// Sorted by slot key, so that each deal keeps its place on the shelf. Without a DailyShop the
    /// shelf is empty.
    /// </summary>
    private static IEnumerable<DailyShopItem> Deals =>
        ClientEntry.Global.ShopInfo.DailyShop?.ShopItems.OrderBy(static slot => slot.Key).Select(static slot => slot.Value) ?? [];

    public DailyShopPrefab this[int index] => _cells[index];

    public void UpdateDailyShoptList()
    {
        // The model takes RefreshPage as it is now, so the owner must set it before this call.
        _cells.Show(cell, dailyshoplist, Deals, (shown, deal, _) => shown.UpdateViews(new DailyShopPrefabModel(deal, RefreshPage)));
        UpdateSize();
    }

    /// <summary>Asks first while the first gift has not been used up.</summary>
    public void OnClickRefreshBtn()
    {
        // A refresh replaces the deals, so unused takes of the free one would be lost. With a
        // Chance of 5 and a BuyCount of 2 the player is asked; at 5, or without a free deal, the
        // film starts at once.
        var gift = Deals.FirstOrDefault(static deal => SlotOf(deal).Type == (int)CurrencyType.Free);
        if (gift != null && gift.BuyCount < SlotOf(gift).Chance)
            Utils.UI.OpenMsgBox("Tips_Title", "Tips_DSRefresh_Desc", RefreshShop, null, onlyOk: false, language: true, isAds: true);
        else
            RefreshShop();
    }

    /// <summary>
    /// Expects a row for the deal's ShopId; callers use the result without a null check.
    /// </summary>
    internal static DRDailyShop SlotOf(DailyShopItem deal) => Utils.Table.Load<DRDailyShop>(deal.ShopId)!;

    protected override void CpnAwake() => refreshBtn.OnClick = OnClickRefreshBtn;

    private void UpdateSize()
    {
        refreshBtn.Object.Active = RefreshesLeft > 0;
        refreshBtn.ShowFilm(Utils.Text.GetLanguageText("Shelf_NewDeals"));
        refreshBtn.SetUsesLeft(RefreshesLeft);
    }

    private void RefreshShop() => Film.Before(SDKDefine.AdType_DailyShopRefresh, () => ClientEntry.Global.PrcAdsDailyShop(() =>
    {
        // Comes before the turning, so that the cells can take the new deals first. They then turn
        // in a wave, the third one starting after 0.1 seconds.
        RefreshPage();
        for (var i = 0; i < _cells.Count; i++)
            _cells[i].TurnOver(delay: i * 0.05f);
        Utils.UI.OpenUITips("Tips_DSRefresh_Success");
    }));
}
