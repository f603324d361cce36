/*
 * Checks the piggy bank, which opens with the tenth level passed, gains value from battles and is
 * broken for diamonds when full. Banks follow one another: breaking the first, or leaving it full
 * for too long, leads to the second, which is the last. Most tests skip the slow filling by
 * writing the stored bank to one below its end and then winning a single battle.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Offers;

public class PiggyBankTests
{
    private const int Opens = 10;

    private static readonly DRBank First = Tables.Find<DRBank>(1)!;
    private static readonly DRBank Last = Tables.Find<DRBank>(2)!;

    [Theory]
    [InlineData(Opens - 1, 600, null)]
    [InlineData(Opens, 10, 160)] // only a look at the field
    [InlineData(Opens, 600, 180)]
    public async Task A_battle_that_counts_fills_an_open_bank_once(int passed, int seconds, int? value)
    {
        await using var player = await Start(passed);
        var report = await player.Fight(1, won: false, seconds);
        report.LevelLast = seconds;

        // The same report is settled twice and must count once. A battle of 10 seconds leaves the
        // bank at 160, while one of 600 adds 20 and makes it 180, not 200.
        await player.Call(CallNames.RpcLevelSettle, report);

        Assert.Equal(value, (await player.Call(CallNames.RpcLevelSettle, report)).UserBank?.Value);
    }

    [Fact]
    public async Task Each_bank_is_broken_once_and_only_when_full()
    {
        await using var player = await Start(Opens);
        Assert.Equal(err.PreNotFinish, await player.Try(CallNames.rpc_bank_buy, First.Id));
        await Fill(player, First);
        Assert.Equal(err.IllegalShop, await player.Try(CallNames.rpc_bank_buy, Last.Id));

        var next = await player.Call(CallNames.rpc_bank_buy, First.Id);
        // The bonus is copied before the diamonds are added, so the shared table row stays as it
        // was.
        Assert.Equal(new(First.Bonus) { [ItemIds.Diamonds] = First.End }, player.Rewards);
        Assert.Equal(new UserBank { BankId = Last.Id, Value = Last.Start }, next);
        Assert.Equal(err.IllegalShop, await player.Try(CallNames.rpc_bank_buy, First.Id));

        await Fill(player, Last);
        await player.Call(CallNames.rpc_bank_buy, Last.Id);
        // Nothing follows the last bank, so it is reported as already bought; the first, no longer
        // the current one, was an illegal choice.
        Assert.Equal(err.AlreadyBought, await player.Try(CallNames.rpc_bank_buy, Last.Id));
    }

    [Fact]
    public async Task A_bank_left_too_long_goes_into_the_next_and_the_last_is_over()
    {
        await using var player = await Start(Opens);
        var full = await Fill(player, First);
        // The time to break a bank starts running when it becomes full.
        Assert.Equal(player.Now + First.Refresh * Days.Day, full.EndTime);
        Assert.Equal(full, await Win(player)); // another battle gains no time

        await player.Wait(days: First.Refresh);
        Assert.Equal(err.IllegalShop, await player.Try(CallNames.rpc_bank_buy, First.Id));
        // The contents of the lapsed bank are carried over in place of the usual start value, and
        // the battle just won adds its own earnings.
        Assert.Equal(new UserBank { BankId = Last.Id, Value = First.End + Last.Earn }, await Win(player));

        await Fill(player, Last);
        await player.Wait(days: Last.Refresh);
        // With no next bank to pour into, the last one simply runs out.
        Assert.Equal(err.OutDate, await player.Try(CallNames.rpc_bank_buy, Last.Id));
    }

    private static async Task<UserBank> Fill(TestPlayer player, DRBank row)
    {
        // One below the end, so that the next win fills the bank. Writing the id also moves the
        // player to that bank without breaking the one before.
        await player.Change<UserBank>(bank => (bank.BankId, bank.Value) = (row.Id, row.End - 1));
        return await Win(player);
    }

    private static async Task<UserBank> Win(TestPlayer player) =>
        (await player.Call(CallNames.RpcLevelSettle, await player.Fight(1))).UserBank;
}
