/*
 * Tests what the shop sells beside chests: the daily deals, gold for diamonds, and the supplies
 * that open with passed levels. One test reads the tables alone, to show that no slot can be left
 * without goods; the others buy through calls and check price, reward and how often a purchase may
 * be repeated. Waiting a day is how they tell daily limits from lasting ones.
 */
namespace Gloamfield.Server.Tests.Shop;

public class ShelfTests
{
    private static GameTables Tables => TestPlayer.Tables;

    [Fact]
    public void Every_slot_has_goods_from_the_start_and_all_goods_exist()
    {
        var goods = Tables.All<DRDailyGoods>().ToList();

        // Goods that ask for no passed level must exist for each slot, or a new player would find
        // it empty.
        Assert.All(Tables.All<DRDailyShop>(), slot => Assert.Contains(goods, row => row.Slot == slot.Position && row.LeastPassed == 0));
        Assert.All(goods, row =>
        {
            Assert.True(Tables.Find<DRItem>(row.Goods) != null || Tables.Find<DREquipment>(row.Goods) != null);
            // Goods have a price exactly when their slot has a currency, so a free slot has no
            // price and a paid one is not free by mistake.
            Assert.Equal(Shelves.Currency(Tables.Row<DRDailyShop>(row.Slot)) != 0, row.Price > 0);
        });
    }

    /// <summary>
    /// The discount is the number of tenths to pay: 7 makes 300 * 7 / 10 = 210, and 10 is the full
    /// price. 0 means no discount, not a gift.
    /// </summary>
    [Theory]
    [InlineData(2, ItemIds.Gold, 7, 210)]
    [InlineData(5, ItemIds.Diamonds, 10, 300)]
    [InlineData(5, ItemIds.Diamonds, 0, 300)]
    public async Task A_deal_is_sold_once_at_its_reduced_price(int slot, int currency, int discount, int price)
    {
        await using var player = await TestPlayer.Start();
        // The deal is written into the state, so the test does not hang on what the shop happens
        // to offer.
        await player.Change<ShopInfo>(shop => shop.DailyShop.ShopItems[slot] =
            new DailyShopItem { ShopId = slot, Rewards = { ["213001"] = 4 }, Price = 300, Discount = discount });
        // One short of the price must be refused without using up the deal, which is then bought
        // below.
        await player.Set(currency, price - 1);
        Assert.NotNull(await player.Try(CallNames.rpc_daily_shop_buy, slot));

        await player.Set(currency, 1000);
        await player.Call(CallNames.rpc_daily_shop_buy, slot);

        Assert.Equal(new() { [213001] = 4 }, player.Rewards);
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.rpc_daily_shop_buy, slot));
        Assert.Equal((1000 - price, 1), (await player.Owned(currency), await player.Counted(TaskMainType.DailyShopBuyCount)));
    }

    [Fact]
    public async Task New_deals_do_not_bring_the_gifts_back_but_a_new_day_does()
    {
        await using var player = await TestPlayer.Start();
        await player.Set(ItemIds.Gold, 10_000);
        // Slot 1 holds the gift, which may be taken twice a day; slot 2 is a deal sold once.
        foreach (var slot in new[] { 1, 1, 2 })
            await player.Call(CallNames.rpc_daily_shop_buy, slot);

        // Uses up the day's refreshes, so that the next one is refused.
        for (var i = 0; i < Tables.Constant(consts.DailyShopRefreshTimes); i++)
            await player.Call(CallNames.rpc_daily_shop_refresh);

        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.rpc_daily_shop_refresh));
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.rpc_daily_shop_buy, 1));
        // A refresh puts a new deal on slot 2, which can be bought again, while the count of gifts
        // taken from slot 1 stays.
        await player.Call(CallNames.rpc_daily_shop_buy, 2);
        await player.Wait(days: 1);
        await player.Call(CallNames.rpc_daily_shop_refresh);
        await player.Call(CallNames.rpc_daily_shop_buy, 1);
        Assert.Equal(new() { [ItemIds.Diamonds] = 20 }, player.Rewards);
    }

    /// <summary>
    /// The first offer is free three times a day and then costs 20; the second costs 80 from the
    /// start.
    /// </summary>
    [Theory]
    [InlineData(201, new long[] { 0, 0, 0, 20 })]
    [InlineData(202, new long[] { 80 })]
    public async Task Gold_is_worth_hours_of_patrol_and_free_only_so_often_a_day(int id, long[] prices)
    {
        await using var player = await TestPlayer.Start(passed: 4);
        foreach (var price in prices)
            Assert.Equal(price, await Paid());

        Assert.Equal(new() { [ItemIds.Gold] = Tables.Row<DRPatrol>(4).Display1 * Tables.Row<DRShop>(id).ShopNum }, player.Rewards);
        Assert.Equal(err.IllegalShop, await player.Try(CallNames.rpc_shop_daily_gold, 101));
        await player.Wait(days: 1);
        // The day's count begins again, so the first price of the list applies once more.
        Assert.Equal(prices[0], await Paid());

        async Task<long> Paid()
        {
            // Filled up before each purchase, so the difference is the price of this one alone.
            await player.Set(ItemIds.Diamonds, 100);
            await player.Call(CallNames.rpc_shop_daily_gold, id);
            return 100 - await player.Owned(ItemIds.Diamonds);
        }
    }

    [Fact]
    public async Task Supplies_are_sold_once_from_their_level()
    {
        await using var player = await TestPlayer.Start(passed: 5);

        // Five passed levels are enough for 602 but not for 603, which is refused below.
        var reply = await player.Call(CallNames.rpc_order, new OrderRequest(OrderType.ChaptersGift, 602));

        Assert.Equal(220, player.Rewards[ItemIds.Diamonds]);
        Assert.Equal([602], ShopInfo.Parser.ParseJson(reply.State[nameof(ShopInfo)]).ShopLevelBuys);
        // Bought by order, refused by the other call: both ways of buying look at the same list in
        // ShopInfo.
        Assert.Equal(err.AlreadyBought, await player.Try(CallNames.rpc_shop_level_buy, 602));
        Assert.Equal(err.IllegalShop, await player.Try(CallNames.rpc_shop_level_buy, 603));
        Assert.Equal(err.IllegalShop, await player.Try(CallNames.rpc_shop_level_buy, 101));
    }
}
