/*
 * Covers the trials, the daily special and the daily levels: what a report of a fight is paid,
 * which records are kept, and when chests open. A fight has two halves: Fight starts it and lets
 * its seconds pass, and the report then goes to the call that belongs to that kind of level,
 * carrying the seed. Chests are claimed by a separate call, which judges by the records stored
 * from earlier reports. Amounts and prices are read from the tables, while the goals of the
 * trials' chests are written into the test cases.
 */
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Tests.Challenges;

public class ChallengeTests
{
    private const int WaveTrial = 1001; // its chests wait at waves 103, 107 and 111
    private const int BossTrial = 1002; // at 60, 30 and 1 percent of the boss
    private const int Special = 2001;
    private const int AllOpen = 8;

    [Fact]
    public async Task A_trial_keeps_the_best_of_each_record_and_pays_for_its_first_win_only()
    {
        await using var player = await TestPlayer.Start(AllOpen);

        await FightTrial(player, new() { LevelId = BossTrial, LevelRate = 40, LevelKill = 90 });
        var lost = await FightTrial(player, new() { LevelId = BossTrial, LevelRate = 70, LevelKill = 120 });
        // Each record is kept by itself: LevelRate is what is left of the boss, so the lower 40
        // stays, while the higher 120 replaces 90 kills.
        Assert.Equal((40, 120, 0), (lost.LevelRate, lost.LevelKill, lost.LevelDone));
        Assert.Empty(player.Rewards);

        Assert.Equal(1, (await FightTrial(player, new() { LevelId = BossTrial, LevelDone = 1 })).LevelDone);
        Assert.Equal(Level(BossTrial).VictoryReward, player.Rewards);

        await FightTrial(player, new() { LevelId = BossTrial, LevelDone = 1 });
        Assert.Empty(player.Rewards);
    }

    /// <summary>
    /// Chest 2 opens at exactly wave 107, or with exactly 30 percent of the boss left; 106 and 31
    /// just miss it. A LevelRate of 0 without a win means that there is no record, not that the
    /// boss is dead. A win opens the chest with no rate at all. Chests are numbered from 1, so 0 is
    /// bad input, as is 4.
    /// </summary>
    [Theory]
    [InlineData(WaveTrial, 107, 0, 0, 2, null)]
    [InlineData(WaveTrial, 106, 0, 0, 2, err.PreNotFinish)]
    [InlineData(BossTrial, 0, 30, 0, 2, null)]
    [InlineData(BossTrial, 0, 31, 0, 2, err.PreNotFinish)]
    [InlineData(BossTrial, 0, 0, 0, 1, err.PreNotFinish)] // the boss was never met
    [InlineData(BossTrial, 0, 0, 1, 2, null)]
    [InlineData(WaveTrial, 111, 0, 0, 0, err.BadInput)]
    [InlineData(WaveTrial, 111, 0, 0, 4, err.BadInput)]
    public async Task A_trials_chest_opens_once_for_a_record(int trial, int wave, int bossLeft, int won, int chest, err? refusal)
    {
        await using var player = await TestPlayer.Start(AllOpen);
        var claim = new ChallengeGainArgs { LevelId = trial, LevelGain = chest, AdReward = 1 };
        // Before any fight the claim must fail, whatever the code, since the rows differ in it.
        Assert.NotNull(await player.Try(CallNames.RpcChallengeGain, claim));
        await FightTrial(player, new() { LevelId = trial, LevelTurn = wave, LevelRate = bossLeft, LevelDone = won });

        Assert.Equal(refusal, await player.Try(CallNames.RpcChallengeGain, claim));

        Assert.Equal(refusal == null ? LevelGoals.Chest(Level(trial), chest) : [], player.Rewards);
        // A second claim meets the same refusal as the first, or finds the chest already emptied.
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.RpcChallengeGain, claim));
    }

    [Theory]
    [InlineData(WaveTrial, 0)]
    [InlineData(BossTrial, 0)]
    [InlineData(WaveTrial, 15)] // of 60 seconds' battle: its first chest waits at 68
    [InlineData(BossTrial, 90)] // the boss comes after 388
    public async Task A_trials_chests_stay_shut_when_there_was_no_time_to_reach_them(int trial, int seconds)
    {
        await using var player = await TestPlayer.Start(AllOpen);

        // The report claims records that would open every chest, and a LevelLast of 9999, but only
        // the time that really passed may count. If 15 seconds allow 60 of battle, 90 allow 360,
        // still short of the boss at 388.
        await FightTrial(player, new() { LevelId = trial, LevelTurn = 111, LevelBoss = 9, LevelRate = 1, LevelLast = 9999 }, seconds);

        for (var chest = 1; chest <= LevelGoals.Chests; chest++)
        {
            var claim = new ChallengeGainArgs { LevelId = trial, LevelGain = chest };
            Assert.Equal(err.PreNotFinish, await player.Try(CallNames.RpcChallengeGain, claim));
        }
    }

    [Fact]
    public void A_chest_without_a_goal_never_opens()
    {
        // An empty row has no goals. A missing goal must not pass for a goal of zero, which any
        // record would reach, nor may a win open it.
        var level = new DRLevel();
        Assert.False(LevelGoals.IsReached(level, 1, new ChallengeProgress { LevelTurn = 111, LevelDone = 1 }));
    }

    /// <summary>
    /// One film doubles the chest; two or a negative number are bad input. The record does not
    /// last: a day later the chest is shut again.
    /// </summary>
    [Theory]
    [InlineData(Special, 0, 0, null, 1)]
    [InlineData(Special, 1, 0, null, 2)]
    [InlineData(Special, 2, 0, err.BadInput, 0)]
    [InlineData(Special, -1, 0, err.BadInput, 0)]
    [InlineData(Special + 1, 0, 0, err.NotOpen, 0)] // a richer tier
    [InlineData(WaveTrial, 0, 0, err.BadInput, 0)]
    [InlineData(Special, 0, 1, err.PreNotFinish, 0)]
    [InlineData(Special, 0, 40, err.PreNotFinish, 0)]
    public async Task The_specials_chests_are_for_todays_record(int level, int films, int daysLater, err? refusal, int times)
    {
        await using var player = await TestPlayer.Start(AllOpen);
        // A lost fight of exactly the time that the first chest asks for, so the chest depends on
        // the time and not on a win.
        await player.Call(CallNames.RpcDayChallengeDone, await player.Fight(Special, won: false, seconds: Level(Special).PresentsTime[0]));
        await player.Wait(daysLater);

        var claim = new ChallengeGainArgs { LevelId = level, LevelGain = 1, AdReward = films };
        Assert.Equal(refusal, await player.Try(CallNames.RpcDayChallengeGain, claim));

        Assert.Equal(times * Level(Special).ChallengeRewardBox1[ItemIds.Diamonds], player.Rewards.GetValueOrDefault(ItemIds.Diamonds));
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.RpcDayChallengeGain, claim));
    }

    [Fact]
    public async Task A_special_fought_over_midnight_is_paid_and_leaves_the_new_day_untouched()
    {
        await using var player = await TestPlayer.Start(AllOpen);
        var report = await player.Fight(Special);
        report.DropItem[ItemIds.Gold] = 100;
        // The fight began on the old day and is reported on the new one. Its drops are paid, but
        // the new day's ChallengeFree stays 0 and its ChallengeData empty.
        await player.Wait(days: 1);

        var daily = (await player.Call(CallNames.RpcDayChallengeDone, report)).DailyInfo;

        Assert.Equal((100, 0, null), (player.Rewards[ItemIds.Gold], daily.ChallengeFree, daily.ChallengeData));
    }

    [Fact]
    public async Task Tries_are_bought_up_to_a_limit_for_the_day()
    {
        await using var player = await TestPlayer.Start(AllOpen);
        var price = TestPlayer.Tables.Constant(ConstType.DailyChallengeGemBuyCost);
        var limit = TestPlayer.Tables.Constant(ConstType.DailyChallengeGemBuyCount);
        // Pays for all the tries of one day and leaves one diamond too few for another. With a
        // price of 50 and a limit of 3 that is 199, of which 49 remain.
        await player.Set(ItemIds.Diamonds, (limit + 1) * price - 1);

        for (var bought = 1; bought <= limit; bought++)
            Assert.Equal(bought, (await player.Call(CallNames.RpcDayChallengeGems)).ChallengeGems);
        // The player is also short of diamonds here, so this code shows that the limit is checked
        // before the price.
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.RpcDayChallengeGems));

        await player.Wait(days: 1);
        // Lack of diamonds is now the reason, which shows that the count of the day before no
        // longer stands in the way.
        Assert.Equal(err.GemNotEnough, await player.Try(CallNames.RpcDayChallengeGems));
        Assert.Equal(0, (await player.Call(CallNames.RpcDayChallengeInfo)).ChallengeGems);
    }

    [Theory]
    [InlineData(3001, nameof(CallNames.RpcDayActivityDone), null)]
    [InlineData(5001, nameof(CallNames.RpcDayActivityDone), null)]
    [InlineData(Special, nameof(CallNames.RpcDayActivityDone), err.LevelSeedError)]
    [InlineData(3001, nameof(CallNames.RpcDayChallengeDone), err.LevelSeedError)]
    public async Task A_daily_level_is_paid_once_and_by_its_own_call(int level, string call, err? refusal)
    {
        await using var player = await TestPlayer.Start(AllOpen);
        var prize = level == 5001 ? ItemIds.PetFood : ItemIds.Gold;
        var before = await player.Owned(prize);
        var report = await player.Fight(level);

        Assert.Equal(refusal, await player.Try(call, report));
        // Sends the same report again. Its answer does not matter, because the totals below show
        // whether it was paid or counted twice.
        await player.Try(call, report);

        Assert.Equal(refusal == null ? Level(level).VictoryReward[prize] : 0, await player.Owned(prize) - before);
        Assert.Equal(refusal == null ? Level(level).PassTypeParam : 0, await player.Counted(TaskMainType.DefeatMonsterCount));
    }

    private static DRLevel Level(int id) => TestPlayer.Tables.Row<DRLevel>(id);

    private static async Task<ChallengeProgress> FightTrial(TestPlayer player, ChallengeDoneArgs report, int seconds = 600)
    {
        // Only the seed is taken from the fight, so that the report keeps the records the test
        // chose. The default of 600 seconds is long enough for the chests that these tests expect
        // to open.
        report.Seed = (await player.Fight(report.LevelId, seconds: seconds)).Seed;
        return (await player.Call(CallNames.RpcChallengeDone, report)).ChallengeInfo.Data[report.LevelId];
    }
}
