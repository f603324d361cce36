/*
 * Rolls the daily shop's contents, for a whole new day or for a single slot.
 */
namespace Gloamfield.Server.Shop.Deals;

/// <summary>Fills the slots of the daily shop.</summary>
public static class DailyDeals
{
    public static DailyShop ForNewDay(Player player)
    {
        var shop = new DailyShop { ResetTime = player.Now, RefreshTimes = player.Tables.Constant(consts.DailyShopRefreshTimes) };
        // Stops at the first slot still locked, so the table has to list slots by rising Unlock.
        foreach (var slot in player.Tables.All<DRDailyShop>().TakeWhile(slot => slot.Unlock <= player.Passed))
            shop.ShopItems[slot.Position] = Roll(player, slot);
        return shop;
    }

    public static DailyShopItem Roll(Player player, DRDailyShop slot)
    {
        // Each row appears as often as its weight: with weights 3 and 1 the list has four entries,
        // and the first row is drawn three times in four.
        var lots = player.Tables.All<DRDailyGoods>()
            .Where(goods => goods.Slot == slot.Position && goods.LeastPassed <= player.Passed
                && player.Keepsakes.Spare(goods.Goods, goods.Count) == 0)
            .SelectMany(goods => Enumerable.Repeat(goods, goods.Weight))
            .ToList();
        var drawn = lots[player.Dice.Next(lots.Count)];
        return new DailyShopItem
        {
            ShopId = slot.Id,
            Rewards = { [Wallet.Key(drawn.Goods)] = drawn.Count },
            Price = drawn.Price,
            Discount = drawn.Discount[player.Dice.Next(drawn.Discount.Count)],
        };
    }
}
