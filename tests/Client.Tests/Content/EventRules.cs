/*
 * Checks that tasks can be counted and done, that sign-in calendars have no holes and that the
 * steps of reward tracks rise. Check runs four independent groups: tasks with their boxes, the
 * seven days, the sign-ins, and the tracks for spending and adverts. ExpectCounter serves both
 * kinds of task, and ExpectMailable every reward that must be an item to go by mail. ExpectOpen
 * uses Places to compare the level at which a task is listed with the one at which its deed
 * becomes possible.
 */
using Gloamfield.Shared.Schema;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Tasks, sign-ins and events.</summary>
internal static class EventRules
{
    /// <summary>Where deeds are done that not every player can do yet.</summary>
    private static readonly Dictionary<TaskMainType, Function> Places = new()
    {
        [TaskMainType.DailyLevelCount] = Function.DailyLevel,
        [TaskMainType.DailyShopBuyCount] = Function.DailyStore,
        [TaskMainType.PatrolGainCount] = Function.Patrol,
        [TaskMainType.QuickPatrolGainCount] = Function.RapidPatrol,
        [TaskMainType.DailyChallengeCount] = Function.DailyChallenge,
        [TaskMainType.PassChallengeLevelCount] = Function.Challenge,
    };

    public static void Check(GameContent content)
    {
        CheckTasks(content);
        CheckWeek(content);
        CheckSignIns(content);
        CheckSpending(content);
    }

    private static void CheckTasks(GameContent content)
    {
        foreach (var row in content.All<DRTask>())
        {
            content.ExpectMember<TaskType>(row.Type, row, nameof(row.Type), "is no kind of task");
            ExpectCounter(content, row, nameof(row.MainType), row.MainType, row.Target, row.Jump);
            content.Expect(row.Require > 0, row, nameof(row.Require), "is done at once");
            content.Expect(row.Award.Count == 1, row, nameof(row.Award), "is not one thing");
            // Only the rewards of activity tasks are held to what can be mailed.
            if (row.Type == (int)TaskType.ActivityTask)
                ExpectMailable(content, row, nameof(row.Award), row.Award);
            // Daily and weekly tasks lapse, so one that cannot be done yet when it is listed would
            // be lost.
            if ((TaskType)row.Type is TaskType.DailyTask or TaskType.WeeklyTask)
                ExpectOpen(content, row);
        }

        foreach (var type in new[] { TaskType.DailyTask, TaskType.WeeklyTask })
        {
            var boxes = content.All<DRActivity>().Where(row => row.Type == (int)type).ToList();
            // The rising order also makes the last box the dearest, on which the comparison of
            // medals below depends.
            content.ExpectRising(boxes, nameof(DRActivity.MedalsNum), row => row.MedalsNum);
            content.Expect<DRActivity>(boxes.Count > 0, $"{type} has no box");
            var medals = content.All<DRTask>().Where(row => row.Type == (int)type).Sum(row => row.Medals);
            // The tasks together must give more than the last box asks, so that a player can miss
            // something. With a last box at 100, a sum of 100 is reported and 110 passes. Without
            // any box the comparison with null is false, so this complaint comes too.
            content.Expect<DRTask>(medals > boxes.LastOrDefault()?.MedalsNum, $"the last box of {type} needs every task, or more");
        }
    }

    private static void CheckWeek(GameContent content)
    {
        foreach (var row in content.All<DRSevenDays>())
        {
            content.Expect(row.Days is >= 1 and <= 7, row, nameof(row.Days), "is no day of the week");
            ExpectCounter(content, row, nameof(row.TaskType), row.TaskType, row.Target, row.Jump);
        }

        // Together with the range check above, seven different values mean that each day from 1 to
        // 7 has a task.
        content.Expect<DRSevenDays>(content.All<DRSevenDays>().Select(row => row.Days).Distinct().Count() == 7, "a day has no task");
        content.ExpectRising(content.All<DRSevenDaysReward>(), nameof(DRSevenDaysReward.Medals), row => row.Medals);
    }

    private static void CheckSignIns(GameContent content)
    {
        const string needsWeek = "needs the days 1 to 7 in this order, one row each: that is what the calendar has places for";
        var week = Enumerable.Range(1, 7);
        // Only group 1 is held to the week. SequenceEqual compares order and length as well, so a
        // day that is swapped, doubled or missing fails.
        var signIns = content.All<DRSignInAward>().Where(row => row.Group == 1).Select(row => row.Days);
        var festival = content.All<DRActivitySignIn>().Select(row => row.Day).ToList();
        content.Expect<DRSignInAward>(signIns.SequenceEqual(week), $"group 1 {needsWeek}");
        content.Expect<DRNewbieReward>(content.All<DRNewbieReward>().Select(row => row.Day).SequenceEqual(week), needsWeek);
        // The festival may have any length, but its days must run from 1 without a gap: 1, 2, 4 is
        // compared with 1, 2, 3 and fails.
        content.Expect<DRActivitySignIn>(festival.SequenceEqual(Enumerable.Range(1, festival.Count)), "leaves out a day");
        content.ExpectRising(content.All<DRSignInCumulative>(), nameof(DRSignInCumulative.Require), row => row.Require);
        foreach (var row in content.All<DRSignInCumulative>())
            content.Expect(row.Require == row.Id, row, nameof(row.Require), "is not the id");
    }

    private static void CheckSpending(GameContent content)
    {
        content.Expect<DRAward>(content.Find<DRAward>(1) is not null, "row 1, the first purchase, is missing");
        content.Expect<DRActivityReward>(content.Find<DRActivityReward>(1) is not null, "row 1, which the main screen shows, is missing");
        content.ExpectRising(content.All<DRAward>(), nameof(DRAward.Recharge), row => row.Recharge);
        var topUps = content.All<DRTopUpAccumulate>().Where(row => row.Group == 1);
        content.ExpectRising(topUps, nameof(DRTopUpAccumulate.TopUp), row => row.TopUp);
        // Each type is a track of its own, so the amounts need to rise only within it and may
        // start low again in the next.
        foreach (var kind in content.All<DRActivityRecharge>().GroupBy(row => row.Type))
            content.ExpectRising(kind, nameof(DRActivityRecharge.Recharge), row => row.Recharge);
        foreach (var round in content.All<DRCoiledRecharge>().GroupBy(row => row.GroupSort))
            content.ExpectRising(round, nameof(DRCoiledRecharge.Condition), row => row.Condition);
        // Distinct keeps the order of first appearance, so the rounds must also stand in the table
        // in this order.
        content.Expect<DRCoiledRecharge>(content.All<DRCoiledRecharge>().Select(row => row.GroupSort).Distinct().SequenceEqual([1, 2, 3]),
            "does not have the rounds 1, 2 and 3, for which UICoiledRecharge has its tabs");

        // These three tables give rewards that must be mailable, just as activity tasks do.
        foreach (var row in content.All<DRActivitySignIn>())
            ExpectMailable(content, row, nameof(row.Award), row.Award);
        foreach (var row in content.All<DRActivityRecharge>())
            ExpectMailable(content, row, nameof(row.Award), row.Award);
        foreach (var row in content.All<DRCoiledRecharge>())
            ExpectMailable(content, row, nameof(row.Reward), row.Reward);

        content.ExpectNoGaps(content.All<DRAdCumulative>());
        // AdNumber is the running total and ShowAdNumber the distance from the previous step.
        // Totals of 3 and 8 need distances of 3 and 5, and the first step counts from 0.
        var before = 0;
        foreach (var row in content.All<DRAdCumulative>())
        {
            content.Expect(row.ShowAdNumber > 0 && row.AdNumber - before == row.ShowAdNumber,
                row, nameof(row.ShowAdNumber), "is not the way from the step before it");
            content.Expect(row.Reward.Count == 1, row, nameof(row.Reward), "is not one thing");
            before = row.AdNumber;
        }
    }

    /// <summary>A task that lapses can be done as soon as it is listed.</summary>
    private static void ExpectOpen(GameContent content, DRTask row)
    {
        // A task appears at the later of its own level and the one that opens the daily tasks. An
        // empty OpenLevel counts as 0.
        var listed = Math.Max(row.OpenLevel.FirstOrDefault(), OpensAfter(Function.DailyTasks));
        // A deed without an entry in Places falls back to the daily tasks, which are open by then,
        // so the check passes.
        var place = Places.GetValueOrDefault((TaskMainType)row.MainType, Function.DailyTasks);
        content.Expect(listed >= OpensAfter(place), row, nameof(row.OpenLevel), $"lists it before {place} opens");

        int OpensAfter(Function function) => content.Row<DRFunctionCfg>((int)function).ConditionsValue;
    }

    /// <summary>
    /// Looks only at the keys, which are the things given. An empty reward passes here, so the
    /// caller must check the count where that matters.
    /// </summary>
    private static void ExpectMailable(GameContent content, GameDataRowBase row, string column, Dictionary<int, int> reward) =>
        content.Expect(!reward.Keys.Any(Shared.Rules.ItemIds.IsPiece), row, column, "is no item, so it cannot be mailed");

    /// <summary>
    /// Takes plain numbers because DRTask and DRSevenDays name their counter columns differently.
    /// Target and Jump are called the same in both, so their names are fixed here.
    /// </summary>
    private static void ExpectCounter(GameContent content, GameDataRowBase row, string column, int counter, int target, int page)
    {
        content.Expect(counter != (int)TaskMainType.NoneTaskSecond && Rules.IsMember<TaskMainType>(counter), row, column, "counts nothing");
        // For these two counters the target is no amount but a Quality, so it must be a member of
        // that enum and above 0.
        content.Expect((TaskMainType)counter is not (TaskMainType.UseEquipMaxQuality or TaskMainType.UseAllEquipMaxQuality)
            || (target > 0 && Rules.IsMember<Quality>(target)),
            row, "Target", "is no colour of equipment");
        content.ExpectMember<SkipType>(page, row, "Jump", "is no page");
    }
}
