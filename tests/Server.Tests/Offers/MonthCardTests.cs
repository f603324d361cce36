/*
 * Checks the monthly card: its purchase, daily reward, privileges, renewal and behaviour when the
 * clock is moved. Cards are bought by order and claimed by call, and their end is stored as the
 * start of a day, so the day of purchase counts as the first. The tests read the length and
 * rewards from the table's first card, while the renewal cases spell out its 30 days.
 */
using static Gloamfield.Server.Tests.TestPlayer;
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Server.Tests.Offers;

public class MonthCardTests
{
    private static readonly DRMonth Card = Tables.Find<DRMonth>(1)!;

    [Fact]
    public async Task A_card_pays_once_on_each_of_its_days_and_its_privileges_end_with_it()
    {
        await using var player = await Start();
        Assert.Equal(err.Unpurchase, await player.Try(CallNames.rpc_month_card_award, Card.Id));
        Assert.Null(await Order(player));
        Assert.Equal(Card.PurchaseReward, player.Rewards);
        // Owning one card does not open the reward of another.
        Assert.Equal(err.Unpurchase, await player.Try(CallNames.rpc_month_card_award, 2));

        for (var day = 0; day < Card.Duration; day++)
        {
            Assert.Equal(10, await player.Read(static state => state.Perks.Of(PrivilegeType.PhysicalLimit)));
            await player.Call(CallNames.rpc_month_card_award, Card.Id);
            Assert.Equal(Card.DailyReward, player.Rewards);
            Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.rpc_month_card_award, Card.Id));
            // Waits exactly to the next midnight, so the loop takes one claim on each calendar
            // day. After Duration rounds the card has just ended.
            await player.Wait(seconds: (int)(Days.NextDay(player.Now) - player.Now));
        }

        Assert.Equal(err.Unpurchase, await player.Try(CallNames.rpc_month_card_award, Card.Id));
        Assert.Equal(0, await player.Read(static state => state.Perks.Of(PrivilegeType.PhysicalLimit)));
    }

    /// <summary>
    /// With 30 days in all, 24 days later 6 are left and a new order is refused; 25 days later 5
    /// are left and the order makes it 5 + 30 = 35. After 40 days the old card is over and a fresh
    /// 30 begin.
    /// </summary>
    [Theory]
    [InlineData(0, err.AlreadyBought, 30)]
    [InlineData(24, err.AlreadyBought, 6)]
    [InlineData(25, null, 35)]
    [InlineData(40, null, 30)]
    public async Task It_is_sold_again_only_in_its_last_days_and_loses_none(int daysLater, err? refusal, int daysLeft)
    {
        await using var player = await Start();
        await Order(player);
        await player.Wait(days: daysLater);

        Assert.Equal(refusal, await Order(player));

        // Single holds after a renewal too: the stored entry is extended or replaced, not joined
        // by a second one.
        Assert.Equal(Days.Start(player.Now, daysLeft), Assert.Single((await player.Stored<MonthCards>()).MonthCardList).EndTime);
    }

    [Fact]
    public async Task The_higher_cap_gives_no_energy_for_the_time_before_the_card()
    {
        await using var player = await Start();
        await player.Wait(hours: 9);
        var cap = Tables.Constant(consts.MaxEnerge);

        await Order(player);
        // The nine hours before the purchase must be counted against the old cap. Were they
        // counted after the card raised it, the player would already hold more than cap here.
        await player.Call(CallNames.rpc_get_energe_info);
        Assert.Equal(cap, await player.Owned(ItemIds.Energy));

        await player.Wait(hours: 9);
        await player.Call(CallNames.rpc_get_energe_info);
        Assert.Equal(cap + 10, await player.Owned(ItemIds.Energy));
    }

    [Fact]
    public async Task A_clock_that_is_put_back_takes_neither_card_nor_fund()
    {
        await using var player = await Start();
        // Fund steps are refused until the player's level reaches them, so experience is given
        // before the claim below.
        await player.Change(static state => state.Goods.Refund(ItemIds.Experience, 5000));
        await Order(player);
        await player.Call(CallNames.rpc_frund_buy, 701);

        // The clock now stands before the day of purchase, and both claims must still go through.
        await player.Wait(days: -2);

        Assert.Null(await player.Try(CallNames.rpc_month_card_award, Card.Id));
        Assert.Null(await player.Try(CallNames.rpc_frund_award, new GetFrund { AwardId = 1, ShopId = 701 }));
    }

    private static Task<err?> Order(TestPlayer player) => player.TryOrder(OrderType.MonthCard, Card.Id);
}
