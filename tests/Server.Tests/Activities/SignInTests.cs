/*
 * Covers three rewards for logging in: the sign-in of seven days, the boxes for the number of days
 * signed, and the welcome gifts for new players. Each test starts its own TestPlayer, moves that
 * player's clock with Wait, and makes the calls through Call, or through Try when a refusal is a
 * possible outcome. Try yields the refusal code, or null when the call was accepted. The box test
 * writes the stored record directly instead of signing in for a month.
 */
namespace Gloamfield.Server.Tests.Activities;

public class SignInTests
{
    [Fact]
    public async Task The_week_goes_round_whatever_lies_between_its_days()
    {
        await using var player = await TestPlayer.Start();
        var gold = await player.Owned(ItemIds.Gold);

        // Each number is the wait after a sign-in, and Index supplies the count from 0. The
        // seventh sign-in (day 6) gives SevenDay 0 and CountDay 7, the eighth gives 1 and 8. The
        // gaps of 40 and 3 days must neither break the row nor skip a day.
        foreach (var (day, daysToNext) in new[] { 1, 1, 40, 1, 3, 1, 1, 1 }.Index())
        {
            var record = await player.Call(CallNames.rpc_sign_in_seven);
            Assert.NotEmpty(player.Rewards);
            Assert.Equal(((day + 1) % 7, day + 1), (record.SevenDay, record.CountDay));
            Assert.Equal(err.AlreadySign, await player.Try(CallNames.rpc_sign_in_seven));
            await player.Wait(daysToNext);
        }

        // Compared as a difference, so gold that the player starts with does not matter. The eight
        // sign-ins end one day into the second round.
        Assert.Equal(800 + 800, await player.Owned(ItemIds.Gold) - gold);
    }

    [Fact]
    public async Task A_clock_set_back_gives_no_second_day_and_locks_nobody_out()
    {
        await using var player = await TestPlayer.Start();
        await player.Call(CallNames.rpc_sign_in_seven);

        await player.Wait(days: -10);
        await player.Call(CallNames.RpcLevelInfo);
        Assert.Equal(err.AlreadySign, await player.Try(CallNames.rpc_sign_in_seven));

        // This day is still nine days before the first sign-in. It is accepted all the same, so
        // the clock has to move on by only one day from where it was set back to.
        await player.Wait(days: 1);
        Assert.Null(await player.Try(CallNames.rpc_sign_in_seven));
    }

    /// <summary>
    /// The columns are the days signed, the last box claimed, and the box expected, with 0 for a
    /// refusal. After 9 days with box 2 claimed, the next is 4 and not 8. After box 30 the round
    /// begins again: 31 days are one day into it, too few for box 2, and 32 are enough.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 0, 2)]
    [InlineData(9, 2, 4)]
    [InlineData(30, 28, 30)]
    [InlineData(31, 30, 0)]
    [InlineData(32, 30, 2)]
    public async Task Boxes_come_in_order_and_start_over(int days, int claimedUpTo, int row)
    {
        await using var player = await TestPlayer.Start();
        await player.Change<SignInAward>(record => (record.CountDay, record.AwardDay) = (days, claimedUpTo));

        Assert.Equal(row == 0 ? err.PreNotFinish : null, await player.Try(CallNames.rpc_sign_in_award));
        Assert.Equal(TestPlayer.Tables.Find<DRSignInCumulative>(row)?.Reward ?? [], player.Rewards);
        // AwardDay goes on counting over the rounds: box 2 of the second round takes it from 30 to
        // 32, not back to 2.
        Assert.Equal(claimedUpTo + (row == 0 ? 0 : 2), (await player.Stored<SignInAward>()).AwardDay);
    }

    /// <summary>
    /// Gift 2 opens one day after gift 1, can still be claimed 13 days after the start and is too
    /// late at 14. A clock set back by five days does not shut gift 1.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1, err.NotOpen)]
    [InlineData(3, 0, 1, null)]
    [InlineData(3, 0, 2, err.PreNotFinish)]
    [InlineData(3, 13, 2, null)]
    [InlineData(3, 14, 2, err.OutDate)]
    [InlineData(3, -5, 1, null)]
    [InlineData(3, 9, 8, err.BadInput)]
    public async Task A_welcome_gift_waits_from_its_day_to_the_end(int passed, int daysLater, int id, err? refusal)
    {
        await using var player = await TestPlayer.Start(passed);
        // The days are counted from this call, which must also bring the one notice that the gifts
        // are open, or none when they are not.
        await player.Call(CallNames.RpcLevelInfo);
        Assert.Equal(refusal != err.NotOpen, player.Pushed<NoviceSign>(GameNoticeCode.NoviceSignUpdate).Count == 1);
        await player.Wait(daysLater);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_novice_sign_award, id));
        Assert.Equal(refusal is null ? TestPlayer.Tables.Row<DRNewbieReward>(id).Award : [], player.Rewards);
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.rpc_novice_sign_award, id));
    }
}
