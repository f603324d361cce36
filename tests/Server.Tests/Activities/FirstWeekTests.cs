/*
 * Checks the seven-day event of a new player: when it begins, when its tasks count and can be
 * claimed, and when its medal boxes open. Progress and medals are mostly set directly on the
 * stored player and the clock is moved, then the award is claimed through the same calls a client
 * makes. Each award is claimed twice to see that it pays only once.
 */
namespace Gloamfield.Server.Tests.Activities;

public class FirstWeekTests
{
    private const int KillsOfDay1 = 12, KillsOfDay2 = 24;

    [Fact]
    public async Task It_begins_with_the_call_after_its_level_and_counts_what_came_before()
    {
        await using var player = await TestPlayer.Start(passed: 2);
        Assert.Equal(err.NotOpen, await player.Try(CallNames.rpc_get_seven_day_info));
        // Settling this level opens the event, but the settling call itself announces nothing; the
        // next call does.
        var report = await player.Fight(level: 3);
        report.LevelKill = 900;
        await player.Call(CallNames.RpcLevelSettle, report);
        Assert.Empty(player.Pushed<SevenDays>(GameNoticeCode.SevenDaysUpdate));

        await player.Call(CallNames.RpcLevelInfo);

        var tasks = player.Pushed<SevenDays>(GameNoticeCode.SevenDaysUpdate).Single().Tasks;
        Assert.Equal(TestPlayer.Tables.All<DRSevenDays>().Count, tasks.Count);
        // The 900 kills were made before the event began and still count, also for a task whose
        // day has not come yet.
        Assert.Equal(((int)TaskState.TaskFinished, 900), (tasks[$"{KillsOfDay1}"].State, tasks[$"{KillsOfDay2}"].Value));
    }

    /// <summary>
    /// Progress counts on days 0 to 6 and claims are taken up to day 13: done on day 6 and claimed
    /// on day 13 pays, done on day 7 comes too late. A clock set back by 30 days does not shut the
    /// first task.
    /// </summary>
    [Theory]
    [InlineData(KillsOfDay1, 0, 0, null)]
    [InlineData(KillsOfDay2, 0, 0, err.PreNotFinish)] // its day has not come
    [InlineData(KillsOfDay2, 0, 1, null)]
    [InlineData(KillsOfDay2, 6, 13, null)]
    [InlineData(KillsOfDay2, 7, 7, err.PreNotFinish)] // done too late
    [InlineData(KillsOfDay2, 0, 14, err.OutDate)]
    [InlineData(KillsOfDay1, 0, -30, null)]
    [InlineData(99, 0, 0, err.BadInput)]
    public async Task A_task_pays_once_within_its_times(int id, int doneOnDay, int claimedOnDay, err? refusal)
    {
        await using var player = await TestPlayer.Start(passed: 3);
        // The event begins with a call, so this one sets day 0 before the clock moves.
        await player.Call(CallNames.rpc_get_seven_day_info);
        await player.Wait(doneOnDay);
        await player.Change(hero => hero.Progress.Raise(TaskMainType.DefeatMonsterCount, 2000));
        await player.Wait(claimedOnDay - doneOnDay);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_get_seven_day_award, id));
        Assert.Equal(refusal is null ? TestPlayer.Tables.Row<DRSevenDays>(id).Award : [], player.Rewards);
        // More progress after the award must not make the task claimable again.
        await player.Change(hero => hero.Progress.Raise(TaskMainType.DefeatMonsterCount));
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.rpc_get_seven_day_award, id));
    }

    /// <summary>
    /// The first box asks for 42 medals, so 41 is just too few, and no number of medals opens a box
    /// that does not exist.
    /// </summary>
    [Theory]
    [InlineData(1, 41, err.PreNotFinish)]
    [InlineData(1, 42, null)]
    [InlineData(9, 999, err.BadInput)]
    public async Task A_box_opens_once_for_its_medals(int id, int medals, err? refusal)
    {
        await using var player = await TestPlayer.Start(passed: 3);
        await player.Change<SevenDays>(week => week.MedalNum = medals);

        Assert.Equal(refusal, await player.Try(CallNames.rpc_get_seven_day_medal_award, id));
        Assert.Equal(refusal is null ? TestPlayer.Tables.Row<DRSevenDaysReward>(id).Award : [], player.Rewards);
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.rpc_get_seven_day_medal_award, id));
    }
}
