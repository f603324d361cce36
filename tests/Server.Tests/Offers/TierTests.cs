/*
 * Checks the paid tiers of funds and passes, and the claims made on their steps. A tier is bought
 * by order or by call, and a claim then names a step and a tier. Most cases send the same request
 * twice: a refusal must repeat itself, and a success must turn into already bought or already
 * received.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Offers;

/// <summary>Growth funds and passes.</summary>
public class TierTests
{
    /// <summary>
    /// Rows of the two kinds are not interchangeable: 811 is sold as a pass but refused as a fund,
    /// and 701 the other way round.
    /// </summary>
    [Theory]
    [InlineData(OrderType.Fund, 702, null)]
    [InlineData(OrderType.Fund, 700, err.IllegalShop)] // the free tier
    [InlineData(OrderType.Fund, 811, err.IllegalShop)]
    [InlineData(OrderType.BattlePass, 822, null)]
    [InlineData(OrderType.BattlePass, 810, err.IllegalShop)]
    [InlineData(OrderType.BattlePass, 701, err.IllegalShop)]
    public async Task A_paid_tier_is_sold_once(OrderType type, int row, err? refusal)
    {
        await using var player = await Start();

        Assert.Equal(refusal, await player.TryOrder(type, row));
        Assert.Equal(refusal ?? err.AlreadyBought, await player.TryOrder(type, row));
    }

    [Theory]
    [InlineData(1, 700, null, ItemIds.Gold, 1000)]
    [InlineData(1, 701, null, ItemIds.Diamonds, 80)]
    [InlineData(1, 702, err.Unpurchase)]
    [InlineData(1, 711, err.BadInput)] // of another fund
    [InlineData(6, 701, err.LevelNotEnough)]
    public async Task A_fund_pays_an_owned_tier_of_a_reached_step_once(int step, int tier, err? refusal, int item = 0, int count = 0)
    {
        await using var player = await Start();
        // Enough experience for step 1 but not for step 6.
        await player.Give(ItemIds.Experience, 1000);
        await player.Call(CallNames.rpc_frund_buy, 701);
        // The other fund is bought too, so its tier 711 is refused for not belonging to the step,
        // not for being unpaid.
        await player.Call(CallNames.rpc_frund_buy, 711);
        var claim = new GetFrund { AwardId = step, ShopId = tier };

        Assert.Equal(refusal, await player.Try(CallNames.rpc_frund_award, claim));
        if (refusal == null)
            Assert.Equal(new() { [item] = count }, player.Rewards);
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.rpc_frund_award, claim));
    }

    [Theory]
    [InlineData("31,33", "2", "0", null, 40)]
    [InlineData("31,34", "2", "0", err.PreNotFinish)]
    [InlineData("31,31", "2", "0", err.AlreadyRecieved)]
    [InlineData("31,1", "2", "0", err.BadInput)] // of another pass
    [InlineData("31", "2", "1", err.Unpurchase)]
    [InlineData("31", "2", "3", err.BadInput)]
    [InlineData("", "2", "0", err.BadInput)]
    public async Task A_pass_pays_all_steps_of_a_claim_or_none(string ids, string pass, string tier, err? refusal, int food = 0)
    {
        // Three levels reach step 33 but not 34.
        await using var player = await Start(passed: 3);
        // This purchase does not open tier 1 of pass 2, which is still refused as unpurchased.
        await player.Call(CallNames.rpc_order, new OrderRequest(OrderType.BattlePass, 811));
        // With two dollar signs, single braces are plain JSON and double ones insert a value.
        var extra = $$"""{"id":"{{ids}}","type":"{{pass}}","gear":"{{tier}}"}""";
        var claim = new ReqBattlePass { Action = ActivityAction.Reward, Extra = extra };

        Assert.Equal(refusal, await player.Try(CallNames.RpcBattlePass, claim));
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.RpcBattlePass, claim));
        // Shows that a claim is paid whole or not at all: in "31,34" step 31 is reached, yet no
        // food may arrive because 34 is not.
        Assert.Equal(food, await player.Owned(ItemIds.PetFood));
    }
}
