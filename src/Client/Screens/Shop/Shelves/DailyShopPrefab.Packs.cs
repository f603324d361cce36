/*
 * Handles the places whose model carries a DRShop row. ShowPack sets the look and leaves the
 * button and _buy to OfferGold or OfferDiamonds, depending on the row's type. Each way of buying
 * ends in FinishPack, which shows what was received and has the page updated.
 */
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Screens.Shop;

// A pack of diamonds for money, or of gold: the smallest first for nothing, then for films, and all of them for diamonds.
public sealed partial class DailyShopPrefab
{
    private void ShowPack(DRShop pack)
    {
        var isGold = pack.Type == (int)StoreType.Gold;
        Bg.Picture = Stage.Pictures.Find("ui/card-" + QualityFrame.ColourOf(pack.Quality));
        Name.SetText(pack.Name);
        Icon!.Picture = Stage.Pictures.Find(pack.Icon);
        // For gold, ShopNum is a number of hours that PatrolGold turns into an amount. For
        // diamonds it is the total, so 600 reads as 300 with +300 beside it.
        Num!.Text = Utils.FormatCount(isGold ? Global.PatrolGold(hours: pack.ShopNum) : pack.ShopNum / 2);
        Discount.ShowWithin(isGold ? null : "+" + Utils.FormatCount(pack.ShopNum / 2)); // half of the diamonds are called a bonus
        if (isGold)
            OfferGold(pack);
        else
            OfferDiamonds(pack);
    }

    /// <summary>
    /// Needs both heap and data.table, so it fits only places that show packs; CpnAwake hooks it up
    /// only where heap is set.
    /// </summary>
    private void OnClickCheckBtn() => Utils.UI.OpenUI(Const.Path.PrefabUI.UICommonInfo, new Utils.UIParameter.UICommonInfo
    {
        item = heap!.Transform, itemtable = Utils.Table.Load<DRItem>(data.table!.Content),
    });

    private void OfferDiamonds(DRShop pack)
    {
        // Num is the limit for a day: at 2, the pack is sold out once two have been taken.
        if (Shelves.TakenToday(pack, Global.ShopInfo, Utils.TimeHelp.CurTime) >= pack.Num)
        {
            ShowSoldOut();
            return;
        }

        price.ShowMoney(Utils.Game.GetGoodsPrice(pack));
        _buy = () => Global.BuyWithMoney(OrderType.Diamond, pack, pack.Name, SDKDefine.CR_ShopRecharge, _ => FinishPack());
    }

    private void OfferGold(DRShop pack)
    {
        var left = Shelves.FreeGoldLeft(pack, Global.ShopInfo, Global.Perks, Utils.TimeHelp.CurTime);
        var withoutFilm = Shelves.GoldWithoutFilm(pack, Global.ShopInfo, Global.Perks, Utils.TimeHelp.CurTime);
        // With 2 left and 1 of them without a film, the pack is free; with 2 left and none
        // without, it takes a film; with 0 left, it costs diamonds.
        if (left < 1)
        {
            var question = new Utils.UIParameter.UICostCommon { table = pack, UpdatePage = FinishPack };
            OfferForCost(ItemIds.Diamonds, (int)pack.Price, () => Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, question));
        }
        else if (withoutFilm > 0)
        {
            OfferFree(withoutFilm, () => Global.PrcBuyShopGold(pack.Id, FinishPack));
        }
        else
        {
            ChannelLogic.ReportFilmOffer(SDKDefine.AdType_ShopFreeGold);
            OfferForFilm(left, SDKDefine.AdType_ShopFreeGold, Global.CanWatchForGold(), Global.storageData.FreeGoldAd,
                () => Global.PrcBuyShopGold(pack.Id, FinishGoldFilm));
        }
    }

    private void FinishGoldFilm()
    {
        // Goes before FinishPack, whose page update may redraw this place and read FreeGoldAd for
        // the wait.
        Global.UpdateFreeGoldAd();
        FinishPack();
    }

    private void FinishPack()
    {
        // The result is not needed, as either the flight or the window already shows the player
        // what came.
        CostFinish(flies: true);
        data.UpdatePage();
    }
}
