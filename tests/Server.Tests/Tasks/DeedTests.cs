/*
 * Ties the task tables to what a player can do. The tables give the kinds of task, Deeds gives for
 * each kind a way to do it, and one test runs that deed on a new player and expects the summed
 * progress of the kind to rise. A second test compares what the rows require with what the other
 * tables can supply. A kind that is added to a table without a deed fails at once, with a message
 * that says where to add it.
 */
using static Gloamfield.Shared.Schema.TaskMainType;

namespace Gloamfield.Server.Tests.Tasks;

/// <summary>Whatever a task asks for can be done, without a video or an order, and is counted.</summary>
public class DeedTests
{
    /// <summary>
    /// The player starts with this many levels won, so the next one to win is level 7.
    /// </summary>
    private const int Passed = 6;
    /// <summary>
    /// Gear of the same quality for the other parts lies NextPart apart: part 2 is 310102 + 2 *
    /// 10000 = 330102.
    /// </summary>
    private const int GreenWeapon = 310102, NextPart = 10000, Parts = 6, WeaponDrawing = 213001;
    private const int BarnChest = 401, RoyalChest = 402;

    /// <summary>
    /// One deed may serve many kinds, as a single won level does. Each runs on a player prepared by
    /// A_deed_moves_its_tasks, so it can rely on the diamonds and gold given there.
    /// </summary>
    private static readonly Dictionary<TaskMainType, Func<TestPlayer, Task>> Deeds = new()
    {
        [LoginGameCount] = player => player.Wait(days: 1),
        [MainLevelCount] = WinNextLevel,
        [PassMainLevel] = WinNextLevel,
        [DefeatMonsterCount] = WinNextLevel,
        [DefeatBossCount] = WinNextLevel,
        [MergeSurperWeaponCount] = WinNextLevel,
        [CostEnergeTotal] = WinNextLevel,
        [GetGoldCount] = WinNextLevel,
        [UserLevel] = WinNextLevel,
        [PassChallengeLevelCount] = WinTrial,
        [DailyLevelCount] = player => Win(player, 3001, CallNames.RpcDayActivityDone),
        [DailyChallengeCount] = player => Win(player, 2001, CallNames.RpcDayChallengeDone),
        [PatrolGainCount] = player => player.Call(CallNames.RpcPatrolGain, 0),
        [QuickPatrolGainCount] = player => player.Call(CallNames.RpcPatrolGain, 1),
        [DailyShopBuyCount] = player => player.Call(CallNames.rpc_daily_shop_buy, 1),
        [OpenBoxCount] = player => Draw(player, BarnChest),
        [GetEquipCount] = player => Draw(player, BarnChest),
        [CostGemCount] = player => Draw(player, BarnChest),
        [OpenLargeBoxCount] = player => Draw(player, RoyalChest),
        [UpLevelEquipCount] = RaiseWeapon,
        [EquipMaxLevel] = RaiseWeapon,
        [MergeEquipCount] = Merge,
        [UseEquipMaxQuality] = WearGreen,
        [UseAllEquipMaxQuality] = WearGreen,
        [UnlockTalentCount] = player => Learn(player, 1),
        [UnlockBigTalentCount] = LearnKeyTalent,
    };

    /// <summary>
    /// Taken from the tables and not from Deeds, so that a kind without a deed becomes a failing
    /// case instead of a missing one.
    /// </summary>
    public static TheoryData<TaskMainType> Kinds => [.. Rows.Select(row => row.Kind).Distinct()];

    private static GameTables Tables => TestPlayer.Tables;

    private static IEnumerable<(TaskMainType Kind, int Require)> Rows =>
    [
        .. Tables.All<DRTask>().Select(row => ((TaskMainType)row.MainType, row.Require)),
        .. Tables.All<DRSevenDays>().Select(row => ((TaskMainType)row.TaskType, row.Require)),
    ];

    [Theory]
    [MemberData(nameof(Kinds))]
    public async Task A_deed_moves_its_tasks(TaskMainType kind)
    {
        Assert.True(Deeds.ContainsKey(kind), $"A task asks for {kind}: add to {nameof(DeedTests)}.{nameof(Deeds)} how a player does that.");
        await using var player = await TestPlayer.Start(Passed);
        // Gifts and claims come before the first reading, so whatever they move themselves is not
        // taken for the effect of the deed.
        await player.Give(ItemIds.Diamonds, 1000);
        await player.Give(ItemIds.Gold, 10000);
        foreach (var cleared in new[] { 310, 311, 312, 313 }) // so that the next level is asked for
            await player.Call(CallNames.rpc_get_task_award, cleared);
        var before = await ProgressOfTasks(player, kind);

        await Deeds[kind](player);

        // The progress has to rise, not just be there. The value of a finished task stops at what
        // it requires, so at least one shown task of the kind must still be open.
        Assert.True(await ProgressOfTasks(player, kind) > before,
            $"A player has done {kind}, and no task of that kind moves: the rule that does it has to call player.Progress.Raise.");
    }

    [Fact]
    public void No_task_asks_for_more_than_the_game_has()
    {
        // Holds only the kinds whose supply the tables limit. For the gear worn on all parts the
        // weakest part decides: if the best qualities were 5, 5 and 4, no more than 4 could be
        // asked for.
        var most = new Dictionary<TaskMainType, int>
        {
            [PassMainLevel] = Tables.MainLevels.Count,
            [UserLevel] = Tables.All<DRPlayerLevel>().Count,
            [UnlockTalentCount] = Tables.All<DREvolved>().Count,
            [UnlockBigTalentCount] = Tables.All<DREvolved>().Count(step => step.KeyEVO > 0),
            [EquipMaxLevel] = Tables.All<DREquipment>().Max(gear => gear.MaxLevel),
            [UseEquipMaxQuality] = Tables.All<DREquipment>().Max(gear => gear.Quality),
            [UseAllEquipMaxQuality] = Tables.All<DREquipment>().GroupBy(gear => gear.Part).Min(part => part.Max(gear => gear.Quality)),
        };

        // A kind without an entry gets int.MaxValue as its limit and so passes with any
        // requirement.
        Assert.DoesNotContain(Rows, row => row.Require > most.GetValueOrDefault(row.Kind, int.MaxValue));
    }

    /// <summary>The values of all tasks of a kind that the player is shown, added up.</summary>
    private static async Task<long> ProgressOfTasks(TestPlayer player, TaskMainType kind)
    {
        var tasks = await player.Call(CallNames.rpc_get_task_info);
        var week = await player.Call(CallNames.rpc_get_seven_day_info);
        // A task's key is its row id as text, and the row tells its kind. Ids are looked up in
        // DRTask for the three lists and in DRSevenDays for the week, since the two tables keep
        // the kind in different columns.
        return tasks.DailyTasks.Tasks.Concat(tasks.WeeklyTasks.Tasks).Concat(tasks.AchieveTasks.Tasks)
            .Where(task => Tables.Row<DRTask>(int.Parse(task.Key)).MainType == (int)kind)
            .Concat(week.Tasks.Where(task => Tables.Row<DRSevenDays>(int.Parse(task.Key)).TaskType == (int)kind))
            .Sum(task => task.Value.Value);
    }

    private static async Task WinNextLevel(TestPlayer player)
    {
        // Fight comes first because the settlement sends back the report it returns. Kills, boss
        // and merge are filled in so that one victory moves all the kinds mapped to it.
        var report = await player.Fight(Passed + 1);
        (report.LevelKill, report.LevelBoss, report.MergeWeapon) = (300, 1, 1);
        await player.Call(CallNames.RpcLevelSettle, report);
    }

    private static async Task Win(TestPlayer player, int level, string call) => await player.Call(call, await player.Fight(level));

    private static async Task WinTrial(TestPlayer player)
    {
        // A trial is settled with arguments of its own, which take the seed and the level from the
        // run just begun.
        var run = await player.Fight(1001);
        await player.Call(CallNames.RpcChallengeDone, new ChallengeDoneArgs { Seed = run.Seed, LevelId = run.LevelNow, LevelDone = 1 });
    }

    private static Task Draw(TestPlayer player, int chest) =>
        player.Call(CallNames.rpc_shop_normal_gacha, new ReqNormalGacha { ShopId = chest });

    private static async Task RaiseWeapon(TestPlayer player)
    {
        // Uid(1) in the call below stands for the first piece of gear given, so no other may be
        // given before it.
        await player.Give(GreenWeapon);
        await player.Give(WeaponDrawing, 20);
        await player.Call(CallNames.rpc_up_level_equip, new[] { TestPlayer.Uid(1), "True" });
    }

    private static async Task Merge(TestPlayer player)
    {
        // Three equal weapons get the first three uids, and the merge names all of them.
        await player.Give(GreenWeapon, 3);
        await player.Call(CallNames.rpc_merge_equip, new[] { TestPlayer.Uid(1), TestPlayer.Uid(2), TestPlayer.Uid(3) });
    }

    private static async Task WearGreen(TestPlayer player)
    {
        // Puts a green piece on each of the six parts, so that the deed also moves the kind that
        // looks at all of them. Uids follow the order of giving: part 0 wears Uid(1), part 5 wears
        // Uid(6).
        for (var part = 0; part < Parts; part++)
        {
            await player.Give(GreenWeapon + part * NextPart);
            await player.Call(CallNames.rpc_use_equip, new WearRequest(TestPlayer.Uid(part + 1), ""));
        }
    }

    private static Task Learn(TestPlayer player, int step) => player.Call(CallNames.rpc_up_evolve, $$"""{"evolve":"{{step}}","ad":"0"}""");

    private static async Task LearnKeyTalent(TestPlayer player)
    {
        // The first key talent needs no earlier one. Setting Commons to its own id marks the
        // common step as passed, so Learn asks for the key talent and not for the common one;
        // level and crystals then meet its price.
        var first = Tables.All<DREvolved>().First(step => step.KeyEVO > 0);
        await player.Change<EvolveData>(talents => talents.Commons = first.Id);
        await player.Change(hero => hero.Wallet.Level = first.Level);
        await player.Give(ItemIds.Crystals, 50);
        await Learn(player, first.Id);
    }
}
