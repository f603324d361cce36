/*
 * Checks the gift for a first order and the rewards for the total spent, which form one chain of
 * rows. The first-purchase call pays row 1 and moves the account on to row 2; the recharge call
 * then pays the later rows in turn. One test gets there through a real order, the other writes the
 * account's totals directly.
 */
using Gloamfield.Server.Offers.LimitedGifts;

namespace Gloamfield.Server.Tests.Offers;

public class FirstPurchaseTests
{
    private const int Offer = 1211;

    [Fact]
    public async Task Any_first_order_earns_the_gift_once()
    {
        await using var player = await TestPlayer.Start();
        Assert.Equal(err.PreNotFinish, await player.Try(CallNames.rpc_first_purchase_award));
        // The offer has to be standing, or the order below would be refused.
        await player.Change(owner => new Stall(owner).PutOut(Offer));
        await player.Call(CallNames.rpc_order, new OrderRequest(OrderType.LimitedGift, Offer));
        // Row 1 cannot be had through the recharge call, even after an order has been made.
        Assert.Equal(err.PreNotFinish, await player.Try(CallNames.rpc_recharge_award, 1));

        var account = await player.Call(CallNames.rpc_first_purchase_award);

        Assert.Equal(TestPlayer.Tables.Row<DRAward>(1).Content, player.Rewards);
        Assert.Equal(("2", 0), (account.RechargeAward.AwardId, account.RechargeAward.State));
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.rpc_first_purchase_award));
    }

    /// <param name="claims">Rows asked for in turn; the last is the one that is judged.</param>
    [Theory]
    [InlineData(19.98f, new[] { 2 }, err.PreNotFinish)]
    [InlineData(19.99f, new[] { 2 }, null)]
    [InlineData(19.99f, new[] { 2, 3 }, err.PreNotFinish)]
    [InlineData(100, new[] { 3 }, err.PreNotFinish)]
    [InlineData(100, new[] { 1 }, err.AlreadyRecieved)]
    [InlineData(100, new[] { 2, 2 }, err.AlreadyRecieved)]
    [InlineData(100, new[] { 2, 3 }, null)]
    [InlineData(100, new[] { 2, 3, 3 }, err.AlreadyRecieved)]
    public async Task Rewards_for_the_total_come_in_order(float total, int[] claims, err? refusal)
    {
        await using var player = await TestPlayer.Start();
        // Sets the state that orders would leave, so that totals just below and at a threshold
        // (19.98 and 19.99) can be tried.
        await player.Change<UserInfo>(account => (account.FirstPurchase, account.RechargeAmount) = (1, total));
        await player.Call(CallNames.rpc_first_purchase_award);
        foreach (var row in claims[..^1])
            await player.Call(CallNames.rpc_recharge_award, row);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_recharge_award, claims[^1]));

        // Rewards reflect the latest call: with claims 2 and 3 at 19.99, row 2 has paid, yet the
        // refused row 3 must leave them empty.
        Assert.Equal(refusal == null ? TestPlayer.Tables.Row<DRAward>(claims[^1]).Content : [], player.Rewards);
    }
}
