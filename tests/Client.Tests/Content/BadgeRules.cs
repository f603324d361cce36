/*
 * Compares the discounts and values that offers claim with what their contents cost by the game's
 * own prices. Check builds one PriceList for all levels and passes it on, while baskets get a list
 * for their own chapter. Worth and price are both turned into diamonds before they are compared,
 * and each false claim becomes a complaint that gives the true figure.
 */
namespace Gloamfield.Client.Tests.Content;

/// <summary>An offer that says how good it is holds as much, by the game's own prices and for everybody who sees it.</summary>
internal static class BadgeRules
{
    private const int AlwaysFullPrice = 10; // tenths

    public static void Check(GameContent content)
    {
        var levels = content.All<DRPatrol>().Count;
        var prices = new PriceList(content, levels);
        CheckBaskets(content, levels);
        CheckSupplies(content, prices);
        CheckLimitedOffers(content, prices);
        CheckBanks(content);
        CheckDeals(content);
    }

    private static void CheckBaskets(GameContent content, int levels)
    {
        foreach (var row in content.All<DRGiftBag>().Where(row => row.Discount > 0))
        {
            // Valued at the last chapter of the basket's range, capped at the number of DRPatrol
            // rows. Contents worth 500 diamonds at a price that buys 100 give 500 percent, the
            // most that Discount may say.
            var worth = new PriceList(content, Math.Min(row.Chapter[1], levels)).Of(row.Award);
            var percent = 100 * worth / PriceList.InDiamonds(content, content.Row<DRShop>(row.Price).Price);
            content.Expect(row.Discount <= percent, row, nameof(row.Discount), $"percent are in truth {percent:0}");
        }
    }

    private static void CheckSupplies(GameContent content, PriceList prices)
    {
        foreach (var row in content.All<DRShop>().Where(row => row.Discount.Length > 0))
        {
            var percent = 100 * prices.Of(row.Content2) / PriceList.InDiamonds(content, row.Price);
            // The percentage is the second number of the cell, after the underscore.
            content.Expect(EntryText.Read(row.Discount, '_')[1] <= percent, row, nameof(row.Discount), $"percent are in truth {percent:0}");
        }
    }

    private static void CheckLimitedOffers(GameContent content, PriceList prices)
    {
        foreach (var row in content.All<DRLimitGift>().Where(row => row.Discounts > 0))
        {
            var percent = 100 * (1 - content.Row<DRShop>(row.ShopID).Price / row.OriginalPrice);
            // Discounts is a share, so 0.4 stands for 40 percent. A difference below one
            // percentage point passes as rounding.
            content.Expect(Math.Abs(percent - 100 * row.Discounts) < 1,
                row, nameof(row.Discounts), $"of OriginalPrice are in truth {percent:0} %");
            var (worth, asked) = (prices.Of(row.Contents()), PriceList.InDiamonds(content, row.OriginalPrice));
            // The price before the discount must be honest too: the contents have to be worth at
            // least what it buys.
            content.Expect(worth >= asked,
                row, nameof(row.OriginalPrice), $"buys {asked:0} diamonds, and the offer holds what costs {worth:0}");
        }
    }

    /// <summary>A bank shows how many times as much it holds as its price buys elsewhere.</summary>
    private static void CheckBanks(GameContent content)
    {
        foreach (var row in content.All<DRBank>())
        {
            var asked = PriceList.InDiamonds(content, content.Row<DRShop>(row.ShopID).Price);
            // The fraction is dropped, so a price that buys 99.8 diamonds asks for a Base of 99.
            content.Expect(row.Base >= (int)asked, row, nameof(row.Base), $"is less than the {asked:0} diamonds that its price buys");
        }
    }

    /// <summary>What the daily shop never sells at its full price must be that dear somewhere else.</summary>
    private static void CheckDeals(GameContent content)
    {
        foreach (var row in content.All<DRDailyGoods>().Where(row => row.Price > 0 && !row.Discount.Contains(AlwaysFullPrice)))
        {
            // The cheapest shop row for these goods sets the limit: at 80 apiece, three may be
            // priced up to 240. Goods that no shop row sells give 0, so any price for them is
            // reported.
            var chest = content.All<DRShop>().Where(shop => shop.ItemId == row.Goods).Select(shop => shop.Price).DefaultIfEmpty(0).Min();
            content.Expect(row.Price <= chest * row.Count, row, nameof(row.Price), "is asked nowhere, and so nothing is taken off it");
        }
    }
}
