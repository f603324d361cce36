/*
 * Sells the deal in one slot of the player's daily shop. Every check on the deal runs before
 * payment, and only then are the goods granted and the purchase counted.
 */
using System.Globalization;

namespace Gloamfield.Server.Shop.Deals;

/// <summary>Hands over what lies in a slot of the daily shop.</summary>
public sealed class BuyDeal() : Handler<int, DailyShop>(CallNames.rpc_daily_shop_buy)
{
    public override DailyShop Handle(Player player, int position)
    {
        var shop = player.Get<ShopInfo>().DailyShop;
        Refuse.Unless(shop.ShopItems.TryGetValue(position, out var deal), err.BadInput);
        var slot = player.Tables.Row<DRDailyShop>(deal.ShopId);
        Refuse.If(Shelves.TakesLeft(deal, slot, player.Perks) < 1, err.TimesMaxLimit);

        var goods = deal.Rewards.ToDictionary(thing => int.Parse(thing.Key, CultureInfo.InvariantCulture), thing => thing.Value);
        // Roll offers only goods with nothing to spare, so a positive number means that his
        // holdings have changed since.
        Refuse.If(goods.Any(thing => player.Keepsakes.Spare(thing.Key, thing.Value) > 0), err.AlreadyBought); // elsewhere, today

        // Currency 0 marks a slot that is given away, so nothing is taken.
        if (Shelves.Currency(slot) is not 0 and var currency)
            player.Goods.Take(currency, Shelves.Price(deal));
        player.Goods.Grant(goods);
        deal.BuyCount++;
        player.Progress.Raise(TaskMainType.DailyShopBuyCount);
        return shop;
    }
}
