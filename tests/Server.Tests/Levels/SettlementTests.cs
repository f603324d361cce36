using Gloamfield.Server.Levels;
using Gloamfield.Server.Tests.Players;
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Levels;

public class SettlementTests
{
    private const int Gold = ItemIds.Gold;
    private static readonly DRLevel First = Tables.Row<DRLevel>(1);

    [Fact]
    public async Task A_win_pays_what_was_picked_up_and_the_levels_rewards_and_opens_the_next_level()
    {
        await using var player = await Witness.Watch();
        await player.Change<LevelInfo>(levels => levels.LevelLast = 100);
        var report = await player.Fight(1);
        report.DropItem.Add(new Dictionary<int, int> { [Gold] = 2000, [ItemIds.Crystals] = 1 });
        (report.LevelKill, report.LevelBoss, report.MergeWeapon) = (900, 1, 2);

        var settled = await Settle(player, report);

        Assert.Equal(2000 + First.JoinReward[Gold] + First.VictoryReward[Gold], settled.LevelReward[Gold]);
        Assert.Equal(player.Rewards, settled.LevelReward.ToDictionary());
        Assert.Equal((settled.LevelReward[Gold], 1), (await player.Owned(Gold), await player.Owned(ItemIds.Crystals)));
        Assert.Contains(Assert.Single(player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate)).Cid, player.Rewards);
        Assert.Equal((2, 0), (settled.LevelInfo.LevelNow, settled.LevelInfo.LevelLast));
        TaskMainType[] deeds =
        [
            TaskMainType.DefeatMonsterCount, TaskMainType.DefeatBossCount, TaskMainType.MergeSurperWeaponCount,
            TaskMainType.MainLevelCount, TaskMainType.PassMainLevel,
        ];
        var counted = await Task.WhenAll(deeds.Select(kind => player.Counted(kind)));
        Assert.Equal([900, 1, 2, 1, 1], counted);

        Assert.Equal(2, (await Settle(player, await player.Fight(1))).LevelInfo.LevelNow); // an old level opens nothing
        Assert.Equal([true, false], (await player.Stored<WitnessNotes>()).FirstWins);
    }

    [Fact]
    public async Task Sent_again_it_tells_everything_again_and_pays_nothing()
    {
        await using var player = await Witness.Watch();
        var report = await player.Fight(1);
        var first = await Settle(player, report);
        var (totals, pieces) = (player.Totals, player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate));

        await player.Wait(seconds: 5);
        var again = await Settle(player, report);

        Assert.Equal(first, again);
        Assert.Subset(player.Totals.ToHashSet(), totals.ToHashSet());
        Assert.Equal(pieces, player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate));
        Assert.Single((await player.Stored<WitnessNotes>()).FirstWins);
    }

    [Fact]
    public async Task Only_the_latest_battle_is_settled_and_only_as_what_it_is()
    {
        await using var player = await Start(passed: 6);
        Assert.Equal(err.LevelSeedError, await player.Try(CallNames.RpcLevelSettle, new ArgLevelSettle()));
        var forfeited = await player.Fight(1);
        var another = await player.Fight(1);
        another.LevelNow = 7;

        Assert.Equal(err.LevelSeedError, await player.Try(CallNames.RpcLevelSettle, forfeited));
        Assert.Equal(err.LevelSeedError, await player.Try(CallNames.RpcLevelSettle, another));
        Assert.Equal(err.LevelSeedError, await player.Try(CallNames.RpcLevelSettle, await player.Fight(1001)));
    }

    [Theory]
    [InlineData(-1, false, err.LevelPassError)]
    [InlineData(0, false, null)]
    [InlineData(-1, true, null)]
    [InlineData(-1000, false, null)] // the clock went back
    public async Task A_win_takes_its_time(int secondsLater, bool byTester, err? refusal)
    {
        await using var player = await Start();
        var report = await player.Fight(1, seconds: (First.WavesTime[^1] + 3) / 4 + secondsLater);
        if (byTester)
            await player.Call(CallNames.rpc_level_cheating, report.Seed);

        Assert.Equal(refusal, await player.Try(CallNames.RpcLevelSettle, report));
    }

    /// <param name="shown">How much later it is by the clock that people can set, in seconds.</param>
    /// <param name="passed">The same by the machine's own clock, which begins anew with the machine.</param>
    [Theory]
    [InlineData(0, 480, null)] // put right during the battle
    [InlineData(0, 60, err.LevelPassError)]
    [InlineData(480, -10_000, null)] // the machine was started again
    [InlineData(60, -10_000, err.LevelPassError)]
    public async Task A_clock_that_is_put_right_takes_no_victory_away(int shown, int passed, err? refusal)
    {
        await using var player = await Start();
        var report = await player.Fight(1, seconds: shown);
        await player.Change<Run>(run => run.StartedTick -= passed * 1000);

        Assert.Equal(refusal, await player.Try(CallNames.RpcLevelSettle, report));
    }

    [Theory]
    [InlineData(0, 0, 0, 0, 0, 0)] // no time, no loot
    [InlineData(10, 1600, 8, 120, 2, 0)] // 40 seconds of battle at most
    [InlineData(100, 16_000, 20, 300, 6, 2)] // the boss has come by now
    public async Task What_cannot_have_happened_is_cut_off(int seconds, int gold, int crystals, int petFood, int evolved, int bosses)
    {
        await using var player = await Start();
        var report = await player.Fight(1, won: false, seconds);
        await player.Change<Run>(run => run.StartedTick = long.MaxValue); // however slow this machine is
        report.LevelLast = report.LevelKill = report.LevelBoss = report.LevelRate = report.LevelTurn = report.MergeWeapon = 99_999;
        report.DropEquip.Add(310104);
        foreach (var id in (int[])[Gold, ItemIds.Diamonds, ItemIds.Crystals, ItemIds.PetFood, 204004, 205001, 310104, 7])
            report.DropItem[id] = 99_999;
        report.DropItem[213007] = -5;

        var levels = (await Settle(player, report)).LevelInfo;

        var joined = seconds * 4 >= 60 ? First.JoinReward : [];
        int Paid(int id) => player.Rewards.GetValueOrDefault(id) - joined.GetValueOrDefault(id);
        Assert.Equal((gold, crystals, petFood), (Paid(Gold), Paid(ItemIds.Crystals), Paid(ItemIds.PetFood)));
        Assert.Equal(seconds > 0 ? Tables.Constant(consts.DiamondTurntableMax) : 0, Paid(ItemIds.Diamonds)); // a full chest
        Assert.Empty(player.Rewards.Keys.Except([Gold, ItemIds.Diamonds, ItemIds.Crystals, ItemIds.PetFood, .. joined.Keys]));
        Assert.Equal((4 * seconds, 80 * seconds), (levels.LevelLast, levels.LevelKill));
        Assert.Equal((bosses > 0 ? 100 : 0, 0), (levels.LevelRate, levels.LevelTurn));
        Assert.Equal(bosses, await player.Counted(TaskMainType.DefeatBossCount));
        Assert.Equal(evolved, await player.Counted(TaskMainType.MergeSurperWeaponCount));
    }

    [Fact]
    public async Task A_chest_of_diamonds_pays_once_a_battle_opened_or_closed_and_so_often_a_day()
    {
        const int InChest = 20;
        await using var player = await Start(passed: 6);
        var paid = new List<int>();
        for (var battle = 0; battle < Tables.Constant(consts.DiamondTurntableDailyTimes) + 1; battle++)
        {
            var report = await player.Fight(1, won: battle != 0);
            if (battle == 1)
                await player.Call(CallNames.RpcLevelDiamondTurntable, InChest);
            report.DropItem[ItemIds.Diamonds] = battle == 2 ? 99_999 : InChest;
            var first = await Settle(player, report);
            Assert.Equal(first, await Settle(player, report));
            paid.Add(first.LevelReward.GetValueOrDefault(ItemIds.Diamonds));
        }

        var most = Tables.Constant(consts.DiamondTurntableMax);
        Assert.Equal([InChest, 0, most, .. Enumerable.Repeat(InChest, paid.Count - 4), 0], paid);
    }

    [Theory]
    [InlineData(59, false)]
    [InlineData(60, true)]
    public async Task A_defeat_pays_for_taking_part_after_a_minute(int seconds, bool counts)
    {
        await using var player = await Start();

        await Settle(player, await player.Fight(1, won: false, seconds));

        Assert.Equal(counts ? First.JoinReward : [], player.Rewards);
        Assert.Equal(counts ? 1 : 0, await player.Counted(TaskMainType.MainLevelCount));
    }

    [Fact]
    public async Task Records_keep_the_best_of_the_level_to_pass()
    {
        await using var player = await Start(passed: 1);
        var defeats = new[] { (2, 200, 207, 60), (2, 100, 204, 40), (2, 50, 202, 0), (1, 300, 110, 5) };
        foreach (var (level, seconds, wave, bossHealth) in defeats)
        {
            var report = await player.Fight(level, won: false, seconds);
            (report.LevelTurn, report.LevelRate) = (wave, bossHealth);
            await Settle(player, report);
        }

        var levels = await player.Stored<LevelInfo>();
        Assert.Equal((2, 200, 207, 40), (levels.LevelNow, levels.LevelLast, levels.LevelTurn, levels.LevelRate));
    }

    [Fact]
    public async Task A_trial_pays_its_first_win_and_nothing_else()
    {
        await using var player = await Start(passed: 4);
        var paid = new List<Dictionary<int, int>>();
        foreach (var won in (int[])[0, 1, 1])
        {
            var report = new ChallengeDoneArgs { Seed = (await player.Fight(1001)).Seed, LevelId = 1001, LevelDone = won, LevelLast = 400 };
            await player.Call(CallNames.RpcChallengeDone, report);
            paid.Add(player.Rewards);
            Assert.Equal(err.NotAllowed, await player.Try(CallNames.RpcLevelADReward, report.Seed));
        }

        Assert.Equal([[], Tables.Row<DRLevel>(1001).VictoryReward, []], paid);
        Assert.Equal(2, await player.Counted(TaskMainType.PassChallengeLevelCount));
    }

    [Fact]
    public async Task A_daily_level_counts_by_the_clock_and_shows_the_gold_that_it_pays()
    {
        await using var player = await Start(passed: 6);
        await player.Change<AdvertisementTotal>(track => track.Privilege.Add(56)); // a tenth more gold
        var report = await player.Fight(3001, won: false, seconds: 100);
        report.LevelLast = 0;
        report.DropItem[Gold] = 1100;
        await player.Call(CallNames.RpcDayActivityDone, report);
        var gold = await player.Owned(Gold);

        await player.Call(CallNames.RpcLevelADReward, report.Seed);

        Assert.Equal((2 * gold, gold), (await player.Owned(Gold), player.Rewards[Gold]));
        Assert.Equal(1, await player.Counted(TaskMainType.DailyLevelCount));
    }

    [Fact]
    public async Task A_video_pays_a_settled_battle_once_more_so_often_a_day()
    {
        await using var player = await Start();
        for (var doubled = 0; doubled <= Tables.Constant(TableDefine.ConstType.LevelDoubleLimit); doubled++)
        {
            var report = await player.Fight(1);
            Assert.Equal(err.PreNotFinish, await player.Try(CallNames.RpcLevelADReward, report.Seed));
            var settled = await Settle(player, report);

            await player.Call(CallNames.RpcLevelADReward, report.Seed);

            Assert.Equal(settled.LevelReward.ToDictionary(), player.Rewards);
            Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.RpcLevelADReward, report.Seed));
        }

        var last = await player.Fight(1);
        await Settle(player, last);
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.RpcLevelADReward, last.Seed));
    }

    private static Task<RetLevelSettle> Settle(TestPlayer player, ArgLevelSettle report) =>
        player.Call(CallNames.RpcLevelSettle, report);
}
