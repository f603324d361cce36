/*
 * Covers energy: how it comes back with time, what raises its cap, and how it is bought. Tests set
 * an amount, move the clock, and make a call that brings the energy up to date, then compare with
 * the cap and the interval from the tables. LastTime marks where the interval under way began, so
 * a part already waited is not lost.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Energy;

public class EnergyTests
{
    private static readonly int Cap = Tables.Constant(consts.MaxEnerge);
    private static readonly int Interval = Tables.Constant(consts.EnergyRecoveryTime);

    /// <summary>
    /// After 2.5 intervals from 5 below the cap, two points are back and half an interval stays
    /// begun. After 5.5 the cap is reached and the rest is dropped. Energy above the cap is left as
    /// it is. A clock set back gives and takes nothing, and the interval starts afresh.
    /// </summary>
    [Theory] // energy as its distance from the cap, times in intervals
    [InlineData(-5, 0.9, -5, 0.9)]
    [InlineData(-5, 2.5, -3, 0.5)]
    [InlineData(-5, 5.5, 0, 0)]
    [InlineData(+5, 3.5, +5, 0)]
    [InlineData(-5, -3, -5, 0)]
    public async Task Comes_back_by_the_clock_up_to_the_cap(int before, double waited, int after, double begun)
    {
        await using var player = await Start();
        await player.Set(ItemIds.Energy, Cap + before);
        await player.Wait(seconds: (int)(waited * Interval));

        var energy = await player.Call(CallNames.rpc_buy_energe, "time");

        Assert.Equal((Cap + after, (int)(begun * Interval)), (player.Totals["201001"], player.Now - energy.LastTime));
    }

    [Fact]
    public async Task A_full_bar_saves_up_no_time()
    {
        await using var player = await Start();
        await player.Wait(hours: 5);
        // Spends energy after five hours at the cap. Those hours must not refill it, so the cost
        // of the level is still missing below.
        await player.Call(CallNames.RpcLevelStart, 1);

        await player.Call(CallNames.rpc_get_energe_info);

        Assert.Equal(Cap - Tables.Constant(consts.LevelCostEnerge), player.Totals["201001"]);
    }

    [Fact]
    public async Task A_month_card_raises_the_cap()
    {
        await using var player = await Start();
        // The card still runs when the ten hours are over, and they are long enough to fill the
        // raised bar.
        await player.Change<MonthCards>(cards => cards.MonthCardList.Add(new MonthCard { CardId = 1, EndTime = player.Now + Days.Day }));
        await player.Wait(hours: 10);

        await player.Call(CallNames.rpc_get_energe_info);

        Assert.Equal(Cap + Tables.Row<DRMonth>(1).NormalPrivilege[(int)PrivilegeType.PhysicalLimit], player.Totals["201001"]);
    }

    /// <summary>
    /// The price in diamonds rises with each purchase of the day, and five come to 500. Films cost
    /// none.
    /// </summary>
    [Theory]
    [InlineData("gem", consts.GemBuyEnergeLimit, consts.GemBuyEnergeNum, 50 + 75 + 100 + 125 + 150)]
    [InlineData("ad", consts.AdbuyEnergeLimit, consts.AdbuyEnergeNum, 0)]
    public async Task Can_be_bought_beyond_the_cap_so_often_a_day(string payment, consts limit, consts amount, int diamonds)
    {
        await using var player = await Start();
        await player.Set(ItemIds.Diamonds, 1000);
        var times = Tables.Constant(limit);

        for (var i = 0; i < times; i++)
            await player.Call(CallNames.rpc_buy_energe, payment);

        Assert.Empty(player.Rewards);
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.rpc_buy_energe, payment));
        Assert.Equal(Cap + times * Tables.Constant(amount), await player.Owned(ItemIds.Energy));
        Assert.Equal((1000 - diamonds, diamonds), (await player.Owned(ItemIds.Diamonds), await player.Counted(TaskMainType.CostGemCount)));
        Assert.Equal(times, await player.Counted(TaskMainType.AdAndBuyEnergeCount));
        await player.Wait(days: 1);
        // A new day lifts the limit, and the 500 diamonds left can pay for another purchase.
        Assert.Null(await player.Try(CallNames.rpc_buy_energe, payment));
    }

    [Theory]
    [InlineData("gem", err.GemNotEnough)]
    [InlineData("kind words", err.BadInput)]
    public async Task Is_not_given_away(string payment, err refusal)
    {
        await using var player = await Start();
        await player.Set(ItemIds.Diamonds, 0);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_buy_energe, payment));
    }
}
