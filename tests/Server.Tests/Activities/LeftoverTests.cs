/*
 * Checks that unclaimed awards of the first events arrive by mail once the events are over, and
 * that they can be had only once. Each test lets the player make a call so that the events begin,
 * moves the clock and calls again, since it is that call which sends the letters. Then it looks at
 * the letters and what is in them.
 */
namespace Gloamfield.Server.Tests.Activities;

/// <summary>What a new player has not claimed when his first events end.</summary>
public class LeftoverTests
{
    private const int KillsOfDay1 = 12;

    [Theory]
    [InlineData(13, 0)]
    [InlineData(14, 1)]
    [InlineData(40, 1)]
    public async Task It_comes_by_mail_at_the_end_and_only_once(int daysAway, int letters)
    {
        await using var player = await TestPlayer.Start(passed: 3);
        await player.Call(CallNames.RpcLevelInfo);

        // The days add up, so 14 visits day 14, then 9, then 14 again. Passing the end a second
        // time must not send a second letter, and with 13 the end is not reached at all.
        foreach (var days in new[] { daysAway, -5, 5 })
        {
            await player.Wait(days);
            await player.Call(CallNames.RpcLevelInfo);
            Assert.Equal(letters, (await player.Letters("FunctionName_SevenDays")).Count);
            Assert.Equal(letters, (await player.Letters("FunctionName_NoviceSignIn")).Count);
        }
    }

    [Fact]
    public async Task The_medals_of_unclaimed_tasks_open_their_boxes()
    {
        await using var player = await TestPlayer.Start(passed: 3);
        await player.Call(CallNames.RpcLevelInfo);
        // Enough kills for the tasks that count them, of which only one is claimed, so the letter
        // has to hold the awards of the others.
        await player.Change(hero => hero.Progress.Raise(TaskMainType.DefeatMonsterCount, 250_000));
        await player.Call(CallNames.rpc_get_seven_day_award, KillsOfDay1);

        await player.Wait(days: 14);
        await player.Call(CallNames.RpcLevelInfo);

        var gifts = (await player.Letters("FunctionName_SevenDays")).Single().Attachs;
        Assert.Equal(30 + 40 + 50, gifts[$"{ItemIds.Diamonds}"]);
        // Nobody opened a box, so its gold can only be here if the medals of the mailed tasks were
        // counted too.
        Assert.InRange(gifts[$"{ItemIds.Gold}"], 3000, int.MaxValue); // the first box
        // The claimed task must not be paid again. This looks for the item alone and holds only as
        // long as no other gift in the letter contains it.
        Assert.DoesNotContain($"{TestPlayer.Tables.Row<DRSevenDays>(KillsOfDay1).Award.Keys.Single()}", gifts.Keys);
    }

    [Fact]
    public async Task A_mailed_welcome_gift_cannot_be_had_again_by_setting_the_clock_back()
    {
        await using var player = await TestPlayer.Start(passed: 3);
        await player.Call(CallNames.rpc_novice_sign_award, 1);
        await player.Wait(days: 14);
        await player.Call(CallNames.RpcLevelInfo);

        // The letter holds the days that were not claimed, and taking it pays them all at once.
        await player.Call(CallNames.rpc_get_mail_award, (await player.Letters("FunctionName_NoviceSignIn")).Single().Uid);

        Assert.Equal(200, player.Rewards[ItemIds.Diamonds]); // without the first day's
        Assert.Single(player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate));
        // Back on day 9 the event would be running again, but mailing has marked the second day as
        // received.
        await player.Wait(days: -5);
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.rpc_novice_sign_award, 2));
    }
}
