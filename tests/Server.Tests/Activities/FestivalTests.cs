/*
 * Checks the festival, whose goals start over with each round, and the lucky recharge, which runs
 * in groups of days. The tests reach goals through ReachFirstGoals or Order, move the player's
 * clock and then claim, read or look into the mail. What was left unclaimed is sent when the
 * player calls again after the end, so a call has to follow the wait before letters are counted.
 */
namespace Gloamfield.Server.Tests.Activities;

public class FestivalTests
{
    private const int SmallestPack = 101; // 0.99
    private const int Keys = ItemIds.SilverKey;

    private static readonly ActivityArgs Read = new() { OnlyGet = true };

    /// <summary>
    /// The ids are a goal that is reached, the next one that is not, and one that is unknown to
    /// this call. The second round reaches and claims the same goal again, which shows that both
    /// the progress and the claims have started over.
    /// </summary>
    [Theory]
    [InlineData(nameof(CallNames.RpcActivitySignIn), 1, 2, 99, ItemIds.Gold)]
    [InlineData(nameof(CallNames.RpcActivityTask), 510, 511, 103, Keys)]
    [InlineData(nameof(CallNames.RpcActivityRecharge), 1, 2, 101, Keys)]
    [InlineData(nameof(CallNames.RpcActivityDiamondCost), 101, 102, 1, ItemIds.Gold)]
    public async Task A_goal_pays_once_a_round(string call, int reached, int beyond, int foreign, int reward)
    {
        await using var player = await TestPlayer.Start(passed: 8);
        for (var round = 0; round < 2; round++)
        {
            await ReachFirstGoals(player);

            await player.Call(call, new ActivityArgs { AwardId = reached });
            Assert.Equal([reward], player.Rewards.Keys);
            Assert.Equal(err.AlreadyRecieved, await player.Try(call, new ActivityArgs { AwardId = reached }));
            Assert.Equal(err.PreNotFinish, await player.Try(call, new ActivityArgs { AwardId = beyond }));
            Assert.Equal(err.BadInput, await player.Try(call, new ActivityArgs { AwardId = foreign }));
            await player.Wait(Calendar.DaysOfRound);
        }
    }

    /// <summary>
    /// The sign-in and the diamond goal are claimed, so the task and the recharge are left, and
    /// they bring one letter with 1 key and one with 3. After 12 days and one more it is only day
    /// 13 and the round still runs; from day 14 on it is over.
    /// </summary>
    [Theory]
    [InlineData(8, 12, false)]
    [InlineData(8, 14, true)]
    [InlineData(8, 40, true)]
    [InlineData(3, 14, false)] // he has never seen the festival
    public async Task What_was_left_comes_by_mail_once(int passed, int daysAway, bool isMailed)
    {
        await using var player = await TestPlayer.Start(passed);
        await ReachFirstGoals(player);
        await player.Call(CallNames.RpcActivitySignIn, new ActivityArgs { AwardId = 1 });
        await player.Call(CallNames.RpcActivityDiamondCost, new ActivityArgs { AwardId = 101 });

        await player.Wait(daysAway);
        var tasks = await player.Call(CallNames.RpcActivityTask, Read);
        // One more day and call would show a letter that is sent twice.
        await player.Wait(days: 1);
        await player.Call(CallNames.RpcLevelInfo);

        var keys = (await player.Letters("FunctionName_Activity")).Where(letter => letter.Attachs.ContainsKey($"{Keys}"));
        Assert.Equal(daysAway >= 14, tasks.Amount.Count == 0);
        Assert.Equal(isMailed ? [1, 3] : [], keys.Select(letter => letter.Attachs[$"{Keys}"]).Order());
        Assert.Empty(await player.Letters("FunctionName_DiamondCost"));
    }

    /// <summary>
    /// Days on which the player was there are counted, not days that went by: 13 days later gives
    /// 2. From day 14 a new round begins at 1, while a clock set back by 400 days keeps the old
    /// round and its count.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(13, 2)]
    [InlineData(14, 1)]
    [InlineData(40, 1)]
    [InlineData(-400, 2)]
    public async Task It_is_on_whatever_the_date_and_counts_the_days_seen(int daysLater, int seen)
    {
        await using var player = await TestPlayer.Start();
        await player.Wait(daysLater);

        var round = await player.Call(CallNames.RpcActivitySignIn, Read);

        Assert.Equal((true, seen), (round.Time.IsOpen, round.CountDays));
        // EndTime itself is no longer part of the round, and InRange includes both ends, hence the
        // - 1.
        Assert.InRange(player.Now, round.Time.BgnTime, round.Time.EndTime - 1);
    }

    /// <summary>
    /// The rows fit three groups of three days that start over after nine: day 40 is 4 days into a
    /// cycle and falls into group 2. A clock set back to before the start stays with group 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(8, 3)]
    [InlineData(9, 1)]
    [InlineData(40, 2)]
    [InlineData(-4, 1)]
    public async Task An_order_counts_for_the_lucky_round_that_runs(int day, int group)
    {
        await using var player = await TestPlayer.Start(passed: 14);
        await player.Wait(day);

        await Order(player);

        var groups = player.Pushed<CoiledRechargeList>(GameNoticeCode.CoiledRecharge).Single().List;
        Assert.Equal([(group, 0.99f)], groups.Where(own => own.Value.Recharge > 0).Select(own => (own.Key, own.Value.Recharge)));
    }

    /// <summary>
    /// The order on day 0 reaches a goal of the first group, which can still be claimed on day 8
    /// while the third one runs. On day 9 everything starts over, so the claim is refused and the
    /// reward comes in a letter instead.
    /// </summary>
    [Theory]
    [InlineData(8, null, 0)]
    [InlineData(9, err.PreNotFinish, 1)]
    public async Task A_lucky_goal_is_claimed_until_all_start_over_and_mailed_then(int day, err? refusal, int letters)
    {
        await using var player = await TestPlayer.Start(passed: 14);
        await Order(player);
        await player.Wait(day);
        var claim = new ReqCoiledRecharge { Action = ActivityAction.Reward, Extra = 11 };

        Assert.Equal(refusal, await player.Try(CallNames.RpcCoiledRecharge, claim));
        Assert.Equal(refusal is null ? 2 : 0, player.Rewards.GetValueOrDefault(Keys));
        // A refused claim is refused again for the same reason, while a paid one is now already
        // received.
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.RpcCoiledRecharge, claim));
        await player.Wait(days: 9);
        await player.Call(CallNames.RpcLevelInfo);
        Assert.Equal(letters, (await player.Letters("FunctionName_CoiledRecharge")).Count);
    }

    private static Task Order(TestPlayer player) => player.Call(CallNames.rpc_order, new OrderRequest(OrderType.Diamond, SmallestPack));

    /// <summary>
    /// Meets the first goal of each list: the order for the recharge, 200 diamonds spent for the
    /// cost and 1000 kills for the task. The diamonds are given first so that there is enough to
    /// take.
    /// </summary>
    private static async Task ReachFirstGoals(TestPlayer player)
    {
        await Order(player);
        await player.Give(ItemIds.Diamonds, 200);
        await player.Change(hero =>
        {
            hero.Goods.Take(ItemIds.Diamonds, 200);
            hero.Progress.Raise(TaskMainType.DefeatMonsterCount, 1000);
        });
    }
}
