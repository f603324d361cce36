/*
 * Handles the places whose model carries a daily deal. ShowDeal works out how many takes are left
 * and chooses between sold out, a cost and a gift, and that choice sets the button together with
 * _buy. Purchases go by slot position: UpdatePage serves paid deals and gifts without a film,
 * TakeAfterFilm the ones that follow a film. Both end in FinishDeal on success.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

// A deal of the day: given away, first for nothing and then for films, or sold for gold or diamonds.
public sealed partial class DailyShopPrefab
{
    private void ShowDeal(DailyShopItem deal)
    {
        var slot = DailyShop.SlotOf(deal);
        // Only the last reward is shown and named; its key is the item's id as text.
        var (key, count) = deal.Rewards.Last();
        var goods = int.Parse(key);
        // A positive Spare closes the deal as if it were sold out, however many takes the slot
        // would still allow.
        var left = Global.Keepsakes.Spare(goods, count) > 0 ? 0 : Shelves.TakesLeft(deal, slot, Global.Perks);
        item!.UpdateData(goods, count);
        item.IsGrey = left < 1;
        Name.SetText(ThingLook.Of(goods).Name);
        var isReduced = left > 0 && Shelves.IsReduced(deal);
        Discount.ShowWithin(isReduced ? Utils.Text.GetLanguageText("ShopUI_DailyStoreDiscount", Shelves.PercentOff(deal)) : null);

        // Sold out is tested first, so the other two branches can count on at least one take. A
        // currency of 0 marks a gift.
        if (left < 1)
        {
            ShowSoldOut();
        }
        else if (Shelves.Currency(slot) is not 0 and var currency)
        {
            OfferForCost(currency, Shelves.Price(deal), () => AskForDeal(deal, slot, goods));
            price.redDot.Active = MainRedDotFunction.Instance.IsForIdleGold(deal);
        }
        else
        {
            OfferGift(deal, slot, goods, left);
        }
    }

    private void OfferGift(DailyShopItem deal, DRDailyShop slot, int goods, int left)
    {
        // Takes without a film are used up first. Returning here also keeps a film offer from
        // being reported while none is needed.
        var withoutFilm = Shelves.TakesWithoutFilm(deal, slot, Global.Perks);
        if (withoutFilm > 0)
        {
            OfferFree(withoutFilm, () => UpdatePage(slot, goods));
            return;
        }

        // The pet slot has its own time of the last film, so its wait runs apart from that of the
        // other gifts. OfferForFilm counts the wait from this time.
        var lastFilm = slot.Position == Shelves.PetSlot ? Global.storageData.DailyShopPetAd : Global.storageData.DailyShopDiamondAd;
        ChannelLogic.ReportFilmOffer(SDKDefine.AdType_ShopFreeDiamand);
        OfferForFilm(left, ThingLook.Of(goods).SdkName, Global.CanWatchForDeal(slot), lastFilm, () => TakeAfterFilm(slot));
    }

    /// <summary>
    /// Equipment opens its own information window and anything else the common cost question; both
    /// lead to Buy when the player agrees.
    /// </summary>
    private void AskForDeal(DailyShopItem deal, DRDailyShop slot, int goods)
    {
        if (Utils.Table.Load<DREquipment>(goods) is { } gear)
        {
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIEquipInfor, new Utils.UIParameter.UIEquipInfor
            {
                model = new EquipModel(gear), Type = EquipOnClickType.ShowMoney, ShowBtnAction = Buy,
                Count = Shelves.Price(deal), currencyType = slot.Type,
            });
            return;
        }

        var question = new Utils.UIParameter.UICostCommon { daily = deal, itemtable = Utils.Table.Load<DRItem>(goods), UpdatePage = Buy };
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, question);

        void Buy()
        {
            // Compares the deal that was asked about with the one in the slot now. An emptied slot
            // gives null, which does not match either.
            if (deal.Equals(Global.ShopInfo.DailyShop.ShopItems.GetValueOrDefault(slot.Position)))
                Stage.Begin(() => UpdatePage(slot, goods));
            else
                Utils.UI.OpenUITips("Tips_IllegalShop"); // the day has turned behind the question: something else lies there now
        }
    }

    /// <summary>Buys what lies in the slot.</summary>
    private Task UpdatePage(DRDailyShop slot, int goods)
    {
        // Reported before the request, so that each attempt has its click, followed by a success
        // or a failure with its reason.
        ReportDeal(AnalyticsEvent.GamePpropsPurchases_BuyClick, goods);
        return Global.PrcBuyDailyShop(slot.Position, (isBought, failure) =>
        {
            ReportDeal(isBought ? AnalyticsEvent.GamePpropsPurchases_BuySuccess : AnalyticsEvent.GamePpropsPurchases_BuyFailed,
                goods, isBought ? null : failure);
            if (isBought)
                FinishDeal(slot);
        });
    }

    private Task TakeAfterFilm(DRDailyShop slot) => Global.PrcBuyDailyShop(slot.Position, (isBought, _) =>
    {
        // The film has been watched by now, so a failure is told to the player and the page is
        // updated, which UpdatePage does not do.
        if (!isBought)
        {
            data.UpdatePage();
            Utils.UI.OpenUITips("Tips_PurchaseFail");
            return;
        }

        // Must precede FinishDeal: its page update may redraw this place, and OfferGift reads the
        // time of the last film for the wait.
        if (slot.Position == Shelves.DiamondSlot)
            Global.UpdateDailyShopDiamondAd();
        else if (slot.Position == Shelves.PetSlot)
            Global.UpdateDailyShopPetAd();
        FinishDeal(slot);
    });

    private void FinishDeal(DRDailyShop slot)
    {
        // Only free slots with NoAd false let their goods fly, and even those get a window if
        // there is more than gold and diamonds. The tip stands in when no window was shown.
        if (!CostFinish(flies: slot is { Type: (int)CurrencyType.Free, NoAd: false }))
            Utils.UI.OpenUITips("Tips_IAPServerConnectionSuccess"); // a window would say it better
        data.UpdatePage();
    }

    private static void ReportDeal(string what, int goods, string? failure = null)
    {
        (string, string)[] facts = [("GamePpropsID", $"{goods}"), ("GamePpropsName", ThingLook.Of(goods).SdkName)];
        // A click and a success pass no failure. The first channel then gets the bare facts, while
        // the second gets is_dayshop in place of the reason.
        ChannelLogic.GoogleEvent(what, failure == null ? facts : [.. facts, ("BuyFailedReason", failure)]);
        ChannelLogic.SendAnalyticsEvent(what, [.. facts, failure == null ? ("is_dayshop", "true") : ("BuyFailedReason", failure)]);
    }
}
