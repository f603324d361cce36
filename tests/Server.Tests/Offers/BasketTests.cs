/*
 * Checks the daily offers: free baskets bought by call, baskets bought by order, and the gifts
 * that orders add up to. Players start with eight levels passed, and time moves only through the
 * test player's clock, so the waits can be counted from the fixed starting date.
 */
namespace Gloamfield.Server.Tests.Offers;

public class BasketTests
{
    /// <summary>The player begins on Friday the 15th of a month of 31 days.</summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(200, 3)]
    [InlineData(300, 17)]
    public async Task A_free_basket_comes_again_with_its_day_week_or_month(int id, int days)
    {
        await using var player = await TestPlayer.Start(passed: 8);

        var all = await player.Call(CallNames.rpc_gift_bag_buy, id);

        Assert.Equal(TestPlayer.Tables.Row<DRGiftBag>(id).Award, player.Rewards);
        Assert.Equal(0, all.TopUpAccumulate);
        // From Friday the 15th, the next day is 1 day off, Monday is 3 and the first of the next
        // month is 17 (15 + 17 = 32, one past 31). One day short of that, the basket must still be
        // refused.
        await player.Wait(days: days - 1);
        Assert.Equal(err.AlreadyBought, await player.Try(CallNames.rpc_gift_bag_buy, id));
        await player.Wait(days: 1);
        await player.Call(CallNames.rpc_gift_bag_buy, id);
    }

    [Theory]
    [InlineData(101, false)] // costs money
    [InlineData(110, false)] // for those who have come further
    [InlineData(100, true)] // for a film
    [InlineData(111, true)]
    public async Task Only_a_basket_on_offer_is_had_and_only_in_its_own_way(int id, bool ordered)
    {
        await using var player = await TestPlayer.Start(passed: 8);

        Assert.Equal(err.IllegalShop, await (ordered ? Order(player, id) : player.Try(CallNames.rpc_gift_bag_buy, id)));
    }

    [Fact]
    public async Task Orders_count_towards_gifts_that_are_claimed_once()
    {
        await using var player = await TestPlayer.Start(passed: 8);

        // Basket 102 can be ordered twice before it runs out, so the third order is refused.
        foreach (var refusal in new err?[] { null, null, err.AlreadyBought })
            Assert.Equal(refusal, await Order(player, 102));

        Assert.Equal(err.PreNotFinish, await player.Try(CallNames.rpc_top_up_accumulate, 2));
        await player.Call(CallNames.rpc_top_up_accumulate, 1);
        Assert.Equal(TestPlayer.Tables.Row<DRTopUpAccumulate>(1).Reward, player.Rewards);
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.rpc_top_up_accumulate, 1));
    }

    private static Task<err?> Order(TestPlayer player, int id) => player.TryOrder(OrderType.DailyGift, id);
}
