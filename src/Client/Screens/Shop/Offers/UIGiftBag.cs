/*
 * Shows the baskets of the chosen period and the track of gifts for orders, and redraws all of it
 * on a tab change, a basket update or a new day. A basket click goes to PurchaseGiftBag, which
 * refuses, plays a film or takes money. Claims go through Receive and money orders through Order,
 * and both end in Celebrate. The chosen tab is the only state kept here; the rest is read from the
 * global component on each redraw.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.Platform.SDKDefine;
using RewardState = Gloamfield.Client.Ui.RewardState;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The baskets of the day, the week and the month, above the gifts for orders of any kind.</summary>
public sealed class UIGiftBag : UIDisplay
{
    public Banner banner = null!;
    public CountdownCommon countdown = null!;
    public TabBar periods = null!;
    public RecyclerGridAdapter itemlist = null!;
    public BoxTrack daylist = null!;

    /// <summary>A <see cref="GiftBagType"/>.</summary>
    private int curtype => periods.Chosen + 1;

    private static GlobalComponent Global => ClientEntry.Global;

    public void PurchaseGiftBag(DRGiftBag basket)
    {
        var period = BasketPeriod.Of(basket.Type);
        // Stock is checked first, so nobody watches a film or starts a payment for a basket that
        // is used up.
        if (Global.GetGiftBagsLeft(basket) < 1)
            Utils.UI.OpenUITips(basket.Type == (int)GiftBagType.DailyGift ? "Tips_ReachMax" : "Basket_SoldOut");
        else if (Baskets.IsFree(basket))
            Film.Before(period.FilmPlace, () => Receive(Global.PrcBuyGiftBag(basket.Id, period.FreeReason)));
        else
            Order(basket, period.PaidReason);
    }

    /// <summary>Claims a gift for orders; one that is not reached yet tells what it is.</summary>
    public void ReceiveTopUpAward(DRTopUpAccumulate step, Transform icon)
    {
        // The state is worked out at the click. A claimed gift matches neither case, so its box
        // does nothing.
        var state = new AccumulateDayPrefabItem(step).State;
        if (state == RewardState.Due)
            Stage.Begin(() => Receive(Global.PrcReceiveAccRefill(step.Id)));
        else if (state == RewardState.ToCome)
            UICommonInfo.ShowBox(icon, step.Reward);
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.GiftBags);
        ChannelLogic.GoogleEvent(GoogleRecordPoint.DailyDeals_show);
        periods.Changed += _ => OnRefreshView();
        // The boxes are built from this same list in the same order, so a box's index is also its
        // step's index.
        daylist.BoxClicked += index => ReceiveTopUpAward(Global.GetTopUpAccumulate()[index], daylist.BoxAt(index));
        // Tied to this screen through Listen, which takes both the adding and the removing, since
        // the events are static and outlive it.
        this.Listen(() => GlobalComponent._GiftBagsUpdate += UpdatePage, () => GlobalComponent._GiftBagsUpdate -= UpdatePage);
        this.Listen(() => GlobalComponent.NewDay += OnRefreshView, () => GlobalComponent.NewDay -= OnRefreshView);
    }

    protected internal override void OnRefreshView()
    {
        // Tabs count from 0 and kinds from 1, so the first tab shows kind 1, the day.
        var period = BasketPeriod.Of(curtype);
        banner.Paint(period.Colour, "shop/stall");
        banner.titleLabel.SetText(period.Title);
        countdown.UpdateType(curtype);
        // Ordered by the shop row behind each price, so every basket needs one, the free ones
        // included.
        itemlist.SetItems(Global.GetGiftBag().Where(basket => basket.Type == curtype)
            .OrderBy(static basket => Utils.Table.Load<DRShop>(basket.Price)!.Sort)
            .Select(basket => new GiftBagPrefabModel(basket, PurchaseGiftBag)));

        var orders = Global.GiftBagsInfo.TopUpAccumulate;
        daylist.points.Text = $"{orders}";
        daylist.Show([.. AccumulateDayPrefabItem.All.Select(static gift => gift.OnTrack)], orders);
        // A claim or a new day can change what is free or due, so the dot is worked out again with
        // each redraw.
        RedDotManage.Instance.UpdateRedHot(RedDotType.GiftBag);
    }

    private static void Order(DRGiftBag basket, string reason)
    {
        var name = Utils.Table.Load<DRShop>(basket.Price)!.Name;
        ChannelLogic.GoogleEvent(GoogleRecordPoint.DailyDeals_BuyClick, ("name", name));
        // Success is reported and celebrated only in the callback; the click above is reported
        // whether or not the payment goes through.
        Global.BuyWithMoney(OrderType.DailyGift, basket, SDKDefine.DailyGift, reason, rewards =>
        {
            ChannelLogic.GoogleEvent(GoogleRecordPoint.DailyDeals_BuySuccess, ("name", name));
            Celebrate(rewards);
        });
    }

    private static async Task Receive(Task<GiftBags?> call)
    {
        // Null means the call brought nothing, so no reward shows. Otherwise the items are read
        // from the global cache, as the answer itself is only tested.
        if (await call != null)
            Celebrate(Global.cacheNewItem);
    }

    private static void Celebrate(Dictionary<int, int> rewards)
    {
        Utils.Game.PopRewardUI(rewards);
        Global.ReportParticipation(Participation.Baskets);
    }

    private void UpdatePage(GiftBags baskets) => OnRefreshView();
}
