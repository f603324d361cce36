/*
 * Tests the practice store, where an order is delivered and booked without payment. An order
 * changes the wallet, the account and the gift bags, and also reaches the order listeners; Witness
 * records the price it hears, which is why the first test starts with Watch. The remaining tests
 * cover the threshold for the top-up reward and the orders that are refused.
 */
using Gloamfield.Server.Tests.Players;

namespace Gloamfield.Server.Tests.Shop;

public class StoreTests
{
    private static readonly DRShop Pack = TestPlayer.Tables.Row<DRShop>(102);
    private static readonly OrderRequest Order = new(OrderType.Diamond, Pack.Id);

    [Fact]
    public async Task An_order_delivers_and_is_booked_as_if_it_were_paid()
    {
        await using var player = await Witness.Watch();

        var reply = await player.Call(CallNames.rpc_order, Order);

        Assert.Equal(new() { [ItemIds.Diamonds] = Pack.ShopNum }, player.Rewards);
        var account = UserInfo.Parser.ParseJson(reply.State[nameof(UserInfo)]);
        Assert.Equal((1, Pack.Price), (account.FirstPurchase, account.RechargeAmount));
        Assert.Equal(1, GiftBags.Parser.ParseJson(reply.State[nameof(GiftBags)]).TopUpAccumulate);
        Assert.Equal([Pack.Price], (await player.Stored<WitnessNotes>()).Prices);

        // The pack sells once a day by either call; on the next day it can be ordered again, under
        // another order number.
        Assert.Equal(err.AlreadyBought, await player.Try(CallNames.rpc_shop_buy, Pack.Id));
        await player.Wait(days: 1);
        Assert.NotEqual(reply.Order, (await player.Call(CallNames.rpc_order, Order)).Order);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.01f, 0)]
    public async Task The_reward_for_topping_up_is_due_when_the_orders_reach_it(float missing, int state)
    {
        await using var player = await TestPlayer.Start();
        await player.Change<UserInfo>(account =>
        {
            (account.FirstPurchase, account.RechargeAward) = (2, new RechargeAward { AwardId = "2" });
            // Leaves the total exactly one pack short of the threshold, less what is missing.
            // Reaching it exactly makes the reward due (state 1); a total 0.01 below does not.
            account.RechargeAmount = TestPlayer.Tables.Row<DRAward>(2).Recharge - Pack.Price - missing;
        });

        await player.Call(CallNames.rpc_shop_buy, Pack.Id);

        var account = await player.Stored<UserInfo>();
        Assert.Equal((2, state), (account.FirstPurchase, account.RechargeAward.State));
    }

    /// <summary>
    /// The first row is a good order to a closed store. In the others the store is open, but the
    /// row is of another kind, the id is 0 or the type is unknown.
    /// </summary>
    [Theory]
    [InlineData(false, 1, 102, err.NotOpen)]
    [InlineData(true, 1, 201, err.IllegalShop)]
    [InlineData(true, 1, 0, err.BadInput)]
    [InlineData(true, 99, 102, err.BadInput)]
    public async Task Only_what_is_on_offer_is_sold(bool open, int type, int id, err refusal)
    {
        await using var player = await TestPlayer.Start(setUp: options => options with { PracticeStore = open });

        // Sent as raw JSON, so numbers that fit no order type reach the server as a client could
        // send them.
        Assert.Equal(refusal, await player.Try(CallNames.rpc_order, $$"""{"type":{{type}},"id":{{id}}}"""));
    }
}
