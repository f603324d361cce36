/*
 * Checks how days, weeks, months and rounds turn over for a player. A turn happens when the player
 * next gets in touch after the clock has moved, not at midnight itself. A witness player records
 * the turns it is told of and can be made to write a letter or pay during one, which shows what a
 * turn may do. Other tests look at counts kept for each period and at the state handed out on
 * login.
 */
using Gloamfield.Server.Mail;

namespace Gloamfield.Server.Tests.Players;

public class CalendarTests
{
    /// <summary>
    /// Sixteen hours reach midnight, and two days more reach Monday. Thirteen days pass two Mondays
    /// but still bring one turn; 14 days start a new round and 17 reach the first of the month. A
    /// clock set back a day also turns the day.
    /// </summary>
    [Theory] // from Friday the 15th, 08:00
    [InlineData(0, 15, null)]
    [InlineData(0, 16, "day")]
    [InlineData(2, 15, "day")]
    [InlineData(2, 16, "day week")]
    [InlineData(13, 0, "day week")]
    [InlineData(14, 0, "day week round")]
    [InlineData(17, 0, "day week month round")]
    [InlineData(-1, 0, "day")]
    public async Task A_period_turns_once_when_its_number_differs(int days, int hours, string? turned)
    {
        await using var player = await Witness.Watch();

        await player.Wait(days, hours);
        await player.Call(CallNames.RpcLevelInfo);
        // The second call falls in the same period and must not turn it again.
        await player.Call(CallNames.RpcLevelInfo);

        // The first note comes from the player's start and is skipped. SingleOrDefault throws if
        // there was more than one turn after it.
        Assert.Equal(turned, (await player.Stored<WitnessNotes>()).Turns.Skip(1).SingleOrDefault());
        Assert.Equal(turned is null ? 1 : 2, await player.Counted(TaskMainType.LoginGameCount));
        Assert.Equal(1, await player.Counted(TaskMainType.LoginGameCount, Period.Day));
    }

    [Theory]
    [InlineData(0, 5, 5, 5)]
    [InlineData(1, 0, 5, 5)]
    [InlineData(3, 0, 0, 5)]
    [InlineData(14, 0, 0, 0)]
    public async Task Deeds_count_for_their_periods(int days, int today, int thisWeek, int thisRound)
    {
        const TaskMainType kills = TaskMainType.DefeatMonsterCount;
        await using var player = await Witness.Watch();
        await player.Change(hero => hero.Progress.Raise(kills, 5));

        await player.Wait(days);
        await player.Call(CallNames.RpcLevelInfo);

        // The periods come in the order of their enum values. The fourth keeps its 5 in all of
        // these cases.
        Assert.Equal([today, thisWeek, thisRound, 5],
            await player.Read(hero => Enum.GetValues<Period>().Select(period => hero.Progress.Count(kills, period)).ToList()));
    }

    [Fact]
    public async Task The_login_lists_todays_state_before_any_call()
    {
        await using var player = await TestPlayer.Start();
        await player.Change<LevelInfo>(levels => levels.PatrolToday = 3);
        await player.Wait(days: 1);

        // Reads the storage listing directly, with no game call in between, so the listing itself
        // has to make the turn. PatrolToday is then back at zero.
        var listing = await player.Device.SendAsync(HttpMethod.Get, $"{ServerProtocol.Storage}user?owner={player.Device.User}&limit=100");

        var stored = WireJson.Read<StoragePage>(listing.Text).Objects.Single(stored => stored.Key == nameof(LevelInfo));
        Assert.Equal(new LevelInfo { LevelNow = 1, ResetTime = player.Now }, LevelInfo.Parser.ParseJson(stored.Value));
    }

    [Fact]
    public async Task The_news_of_a_turn_outlast_a_refusal()
    {
        await using var player = await Witness.Watch();
        await player.Change<WitnessNotes>(notes => notes.WritesDaily = true);
        await player.Wait(days: 1);

        // The refused call still makes the turn, and its letter must be both kept and announced,
        // once each, even though the call's own work is dropped.
        Assert.Equal(err.ChapterLock, await player.Try(CallNames.RpcLevelStart, 2));
        await player.Call(CallNames.RpcLevelInfo);

        Assert.Single(player.Pushed<RetMail>(GameNoticeCode.MailUpdate), letter => letter.Title == "title");
        Assert.Single((await player.Stored<Mailbox>()).Letters, letter => letter.Title == "title");
    }

    [Fact]
    public async Task A_turn_may_not_pay()
    {
        await using var player = await Witness.Watch();
        await player.Change<WitnessNotes>(notes => notes.PaysDaily = true);
        await player.Wait(days: 1);

        // A turn that changes the wallet fails the whole call, and the reason is left among the
        // server's problems.
        Assert.Equal(err.SystemError, await player.Try(CallNames.RpcLevelInfo));
        Assert.Equal(1, player.Server.Problems.RemoveAll(problem => problem.Contains("changed the wallet")));
    }

    [Fact]
    public async Task Testers_can_see_tomorrow_without_losing_their_session()
    {
        await using var player = await TestPlayer.Start(setUp: options => options with { Ahead = TimeSpan.FromDays(100) });

        // The server's time runs 100 days ahead of the player's own clock, yet the call is still
        // accepted.
        Assert.Equal(player.Now + 100 * Days.Day, (await player.Call(CallNames.rpc_server_info, "google")).ServerTime);
    }
}
