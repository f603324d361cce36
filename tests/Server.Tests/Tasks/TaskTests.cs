/*
 * Tests the life of tasks: progress is raised by a settled battle or directly, the server pushes
 * what moved, the player claims the task, and its medals open boxes. Daily, weekly and achievement
 * tasks keep separate medals and end differently, the first two with the calendar, while an
 * achievement is replaced by the next of its chain. Most expected numbers come from the game
 * tables, so a change there can break a test although the rules still hold.
 */
using Gloamfield.Server.Tasks;

namespace Gloamfield.Server.Tests.Tasks;

public class TaskTests
{
    private const int DailyLogin = 101, DailyKills = 103, WeeklyKills = 203, FirstKills = 320, QuickPatrol = 108;
    /// <summary>
    /// Boxes and achievement levels are rows of DRActivity, tasks are rows of DRTask. That is why
    /// 101 can be both a daily task and a daily box.
    /// </summary>
    private const int FirstDailyBox = 101, FirstLevel = 301;

    [Fact]
    public async Task A_deed_is_told_and_its_task_pays_once()
    {
        await using var player = await TestPlayer.Start(passed: 3);
        var report = await player.Fight(level: 1);
        // 700 kills go past the daily task, which stops at its 500, but leave the weekly one open
        // at 700.
        report.LevelKill = 700;

        await player.Call(CallNames.RpcLevelSettle, report);
        // Single also checks that one settlement sends one notice, however many tasks it moves.
        var news = player.Pushed<TaskInfo>(GameNoticeCode.TaskInfoUpdate).Single();
        Assert.Equal((500, TaskState.TaskFinished), Read(news.DailyTasks.Tasks[$"{DailyKills}"]));
        Assert.Equal((700, TaskState.TaskProgress), Read(news.WeeklyTasks.Tasks[$"{WeeklyKills}"]));
        // The notice holds only what has changed, and a battle is no login.
        Assert.DoesNotContain($"{DailyLogin}", news.DailyTasks.Tasks.Keys);

        var row = TestPlayer.Tables.Row<DRTask>(DailyKills);
        var reply = await player.Call(CallNames.rpc_get_task_award, DailyKills);
        Assert.Equal(row.Award, player.Rewards);
        Assert.Equal((row.Medals, (500, TaskState.TaskReceived)), (reply.MedalNum, Read(reply.TaskNode)));
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.rpc_get_task_award, DailyKills));
    }

    [Theory]
    [InlineData(WeeklyKills, err.PreNotFinish)]
    [InlineData(FirstKills + 1, err.PreNotFinish)] // reached, but the one before it is not claimed
    [InlineData(510, err.BadInput)] // the festival's
    [InlineData(999, err.BadInput)]
    public async Task A_task_is_refused(int id, err code)
    {
        await using var player = await TestPlayer.Start(passed: 3);
        // 5000 kills are too few for the weekly task but reach the second achievement of the
        // chain, which leaves the unclaimed first one as the reason for its refusal.
        await player.Change(hero => hero.Progress.Raise(TaskMainType.DefeatMonsterCount, 5000));

        Assert.Equal(code, await player.Try(CallNames.rpc_get_task_award, id));
    }

    [Fact]
    public async Task An_achievement_gives_way_to_the_next_of_its_chain()
    {
        await using var player = await TestPlayer.Start();
        await player.Change(hero => hero.Progress.Raise(TaskMainType.DefeatMonsterCount, 1200));

        // The answer to a claim carries the successor, not the task that was paid.
        var next = (await player.Call(CallNames.rpc_get_task_award, FirstKills)).TaskNode;

        var listed = (await Tasks(player)).AchieveTasks.Tasks;
        // The count goes on along the chain: the successor starts with all 1200 kills, not with
        // zero.
        Assert.Equal(($"{FirstKills + 1}", (1200, TaskState.TaskProgress)), (next.Id, Read(next)));
        Assert.Equal(next, listed[next.Id]);
        Assert.DoesNotContain($"{FirstKills}", listed.Keys);
    }

    [Fact]
    public async Task A_task_comes_with_the_function_that_it_needs()
    {
        await using var player = await TestPlayer.Start(passed: 3);
        // With three levels won the task is not listed at all; winning the fourth brings it into
        // the list and into the notice.
        Assert.DoesNotContain($"{QuickPatrol}", (await Tasks(player)).DailyTasks.Tasks.Keys);

        await player.Call(CallNames.RpcLevelSettle, await player.Fight(level: 4));

        Assert.Contains($"{QuickPatrol}", player.Pushed<TaskInfo>(GameNoticeCode.TaskInfoUpdate).Single().DailyTasks.Tasks.Keys);
    }

    /// <summary>He begins on a Friday, the 15th.</summary>
    [Theory]
    [InlineData(0, true, true)]
    [InlineData(2, false, true)]
    [InlineData(3, false, false)]
    [InlineData(17, false, false)]
    [InlineData(40, false, false)]
    [InlineData(-1, false, true)]
    public async Task Days_and_weeks_start_anew_and_achievements_stay(int days, bool keepsDay, bool keepsWeek)
    {
        // Two days on is Sunday the 17th, still the same week; three days on is Monday the 18th, a
        // new one. A clock set back by a day to Thursday starts the day anew and keeps the week.
        await using var player = await TestPlayer.Start(passed: 3);
        await player.Change(hero => hero.Progress.Raise(TaskMainType.DefeatMonsterCount, 6000));
        // The claims have to come before the box, because the daily one brings the medals that
        // open it.
        foreach (var id in new[] { DailyKills, WeeklyKills, FirstKills })
            await player.Call(CallNames.rpc_get_task_award, id);
        await player.Call(CallNames.rpc_get_task_medal_award, new MedalClaim(FirstDailyBox, 0));

        await player.Wait(days);

        var tasks = await Tasks(player);
        var (day, week) = (tasks.DailyTasks, tasks.WeeklyTasks);
        Assert.Equal([keepsDay, keepsDay, keepsDay], [day.MedalNum > 0, day.GetRewards.Count > 0, day.Tasks[$"{DailyKills}"].Value > 0]);
        Assert.Equal([keepsWeek, keepsWeek], [week.MedalNum > 0, week.Tasks[$"{WeeklyKills}"].State == (int)TaskState.TaskReceived]);
        // Of the 6000 kills the second achievement shows 5000, where its value stops. Both this
        // and the 10 points outlast every wait.
        Assert.Equal((10, 5000), (tasks.AchieveTasks.AchievePoint, tasks.AchieveTasks.Tasks[$"{FirstKills + 1}"].Value));
        // The login task was not claimed above, so it must be open on the first day as well as
        // after each wait.
        Assert.Null(await player.Try(CallNames.rpc_get_task_award, DailyLogin));
    }

    [Theory]
    [InlineData(FirstDailyBox, 19, 0, err.PreNotFinish)]
    [InlineData(FirstDailyBox, 20, 0, null)]
    [InlineData(FirstDailyBox, 20, 1, null)] // a video doubles no box
    [InlineData(FirstDailyBox, 20, 2, err.BadInput)]
    [InlineData(201, 20, 0, err.PreNotFinish)] // the week has its own medals
    [InlineData(7, 20, 0, err.BadInput)]
    public async Task A_box_opens_once_for_its_medals(int id, int medals, int doubled, err? refusal)
    {
        await using var player = await TestPlayer.Start();
        // Only the daily medals are set, so the weekly box 201 stays shut even with 20 of them.
        await player.Change<TaskBook>(book => book.Daily.Medals = medals);
        var claim = $$"""{"id":"{{id}}","double":"{{doubled}}"}""";

        Assert.Equal(refusal, await player.Try(CallNames.rpc_get_task_medal_award, claim));
        Assert.Equal(refusal is null ? TestPlayer.Tables.Row<DRActivity>(id).Award : [], player.Rewards);
        // A second try tells whether the first took effect: an opened box is now used up, a
        // refused one is refused for the same reason.
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.rpc_get_task_medal_award, claim));
    }

    [Fact]
    public async Task Levels_come_in_order_use_up_points_and_grow_with_videos()
    {
        await using var player = await TestPlayer.Start();
        await player.Change<TaskBook>(book => book.Achievements.Medals = 50);
        // 50 points would be enough, but the level before has not been claimed.
        Assert.Equal(err.PreNotFinish, await player.Try(CallNames.rpc_get_task_medal_award, new MedalClaim(FirstLevel + 1, 0)));

        var reply = await player.Call(CallNames.rpc_get_task_medal_award, new MedalClaim(FirstLevel, 1));
        // The video doubles 15 diamonds to 30, the level uses up 20 of the 50 points, and the list
        // now names the level that comes next.
        Assert.Equal((2 * 15, 30, 1, FirstLevel + 1),
            (player.Rewards[ItemIds.Diamonds], reply.MedalNum, reply.AchieveAdtime, reply.GetRewards.Single()));

        await player.Call(CallNames.rpc_get_task_medal_award, new MedalClaim(FirstLevel + 1, 0));
        // No video is used this time, yet 10 diamonds come on top of the 20: the video counted
        // before still has its effect.
        Assert.Equal(20 + 10, player.Rewards[ItemIds.Diamonds]);
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.rpc_get_task_medal_award, new MedalClaim(FirstLevel, 0)));
        // This level is next in order, but the points left do not reach it.
        Assert.Equal(err.PreNotFinish, await player.Try(CallNames.rpc_get_task_medal_award, new MedalClaim(FirstLevel + 2, 0)));
    }

    [Fact]
    public async Task The_points_of_all_achievements_reach_the_last_level()
    {
        const int achievements = (int)TableDefine.TaskType.Achievement;
        await using var player = await TestPlayer.Start();
        // Gives exactly the points that all achievements together can bring. If the levels ever
        // cost more, the last could not be claimed and AllFinish would stay false.
        await player.Change<TaskBook>(book =>
            book.Achievements.Medals = TestPlayer.Tables.All<DRTask>().Where(row => row.Type == achievements).Sum(row => row.Medals));

        // The rows are claimed in table order, which therefore has to be the order of the levels.
        foreach (var level in TestPlayer.Tables.All<DRActivity>().Where(row => row.Type == achievements))
            await player.Call(CallNames.rpc_get_task_medal_award, new MedalClaim(level.Id, 0));

        Assert.True((await Tasks(player)).AchieveTasks.AllFinish);
    }

    private static Task<TaskInfo> Tasks(TestPlayer player) => player.Call(CallNames.rpc_get_task_info);

    private static (long, TaskState) Read(TaskNode node) => (node.Value, (TaskState)node.State);
}
