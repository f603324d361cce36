/*
 * Tests chests at two depths. The first test drives Chest, Pity and Drops directly for 100,000
 * draws and compares the result with the published odds and promises. The others go through the
 * calls of a running server and check what is paid, in keys, diamonds or a free opening, which
 * call may open which chest, and how days and festivals change limits and prices. Amounts are set
 * before each purchase, so the price shows as the difference afterwards.
 */
using Gloamfield.Server.Shop.Chests;

namespace Gloamfield.Server.Tests.Shop;

public class ChestTests
{
    private const int Gloam = 301;
    private const int Festival = 302;
    private const int Barn = 401;
    private const int Royal = 402;
    private const int PetBasket = 501;

    private static GameTables Tables => TestPlayer.Tables;

    [Theory]
    [InlineData(Barn)]
    [InlineData(Royal)]
    [InlineData(Gloam)]
    [InlineData(Festival)]
    [InlineData(PetBasket)]
    public void Draws_agree_with_the_page_of_odds_and_every_promise_is_kept_when_its_line_says(int id)
    {
        // Drops gets Assert.Fail for its complaints, so a fault it reports in the tables fails the
        // test.
        var (row, drops) = (Tables.Row<DRShop>(id), new Drops(Tables.Find<DRDrop>, Assert.Fail));
        // The festival ends at 1 and the chest is made for time 0, so it is still running.
        var record = new SuperGachaActivity { EndTime = 1 };
        var fine = new ShopSuperGacha();
        var chest = new Chest(row, new ShopInfo { ShopSuperGachaList = new() { List = { [id] = fine } } },
            new SuperGachaActivityList { List = { [Festival] = record } }, now: 0);
        // Draws must be counted in the record the chest was made from, so that Left, read anew in
        // each round, follows them. The fixed seed gives the same draws in each run.
        var pity = new Pity(chest.Guarantees, id == Festival ? record.BuyCounts : fine.BuyCounts, drops, new Random(id));
        var prizes = chest.Guarantees.ToDictionary(promise => promise.Draws, promise => drops.Yields(promise.DropId));
        var waited = prizes.ToDictionary(static promise => promise.Key, static _ => 0);
        var byChance = new List<int>();

        for (var i = 0; i < 100_000; i++)
        {
            // Must be taken before the draw, which moves the counts on.
            var due = chest.Guarantees.FindAll(promise => promise.Left == 1);
            var drawn = Assert.Single(pity.Draw(row.Content));
            Assert.Equal(row.ShopNum, drawn.count);
            Assert.All(due, promise => Assert.Contains(prizes[promise.Draws], prize => prize.type == drawn.type));
            foreach (var (draws, promised) in prizes)
            {
                // A promised prize ends the wait whether it came by luck or because it was due.
                // With a promise of 10, nine misses bring the wait to 9 and the tenth draw has to
                // bring it back to 0.
                waited[draws] = promised.Any(prize => prize.type == drawn.type) ? 0 : waited[draws] + 1;
                Assert.InRange(waited[draws], 0, draws); // one more than promised where two were due at once
            }

            // Draws with a promise due are left out, since they do not follow the plain odds.
            if (due.Count == 0)
                byChance.Add(drawn.type);
        }

        var odds = Odds.Of(Tables.Row<DRDrop>(row.Content), drops);
        Assert.Equal(1, odds.Shares.Sum(), 0.0001);
        // Between 10 and 15,000 draws must have been forced: this shows that promises did come
        // due, and that enough free draws are left to measure.
        Assert.InRange(byChance.Count, 85_000, 99_990);
        // The tolerance is about four standard deviations. For a share of 0.04 in 90,000 draws it
        // is 4 * 0.00067 = 0.0027, so 0.0373 to 0.0427 passes.
        foreach (var (group, share) in odds.Groups.Values.Zip(odds.Shares))
            Assert.Equal(share, byChance.Count(group.Contains) / (double)byChance.Count, 4 * Math.Sqrt(share / byChance.Count));
    }

    [Fact]
    public async Task A_plain_chest_opens_for_a_key_then_for_diamonds_and_the_first_holds_a_green_weapon()
    {
        await using var player = await TestPlayer.Start();
        await player.Give(ItemIds.SilverKey);
        await player.Set(ItemIds.Diamonds, 100);
        var request = new ReqNormalGacha { ShopId = Barn };

        var first = int.Parse((await player.Call(CallNames.rpc_shop_normal_gacha, request)).Rewards.Single());

        Assert.True(Tables.Row<DREquipment>(first) is { Part: 1, Quality: 2 });
        // The key pays for the first opening and the diamonds stay at 100.
        Assert.Equal((1, 0, 100), (await player.Owned(first), await player.Owned(ItemIds.SilverKey), await player.Owned(ItemIds.Diamonds)));
        await player.Call(CallNames.rpc_shop_normal_gacha, request);
        // The reply already names what was drawn, so it is not shown a second time as rewards.
        Assert.Empty(player.Rewards);
        Assert.Equal(err.GemNotEnough, await player.Try(CallNames.rpc_shop_normal_gacha, request));
        // The second opening cost 80, and the 20 left do not buy a third; the refused one is not
        // counted.
        Assert.Equal((20, 2), (await player.Owned(ItemIds.Diamonds), await player.Counted(TaskMainType.OpenBoxCount)));
    }

    [Theory]
    [InlineData(Barn, 8, 0)]
    [InlineData(Royal, 48, 2)]
    public async Task A_film_opens_a_plain_chest_once_in_its_hours(int id, int hours, int countedAsRoyal)
    {
        await using var player = await TestPlayer.Start();
        var request = new ReqNormalGacha { ShopId = id, Free = true };
        await player.Call(CallNames.rpc_shop_normal_gacha, request);

        // One second short of the chest's hours the film is refused, and with that second it
        // opens. Both openings of the royal chest count as large boxes, those of the barn chest do
        // not.
        await player.Wait(hours: hours, seconds: -1);
        Assert.Equal(err.RequestTooOften, await player.Try(CallNames.rpc_shop_normal_gacha, request));
        await player.Wait(seconds: 1);
        await player.Call(CallNames.rpc_shop_normal_gacha, request);

        Assert.Equal(countedAsRoyal, await player.Counted(TaskMainType.OpenLargeBoxCount));
    }

    /// <summary>
    /// Nine keys for ten draws are left untouched and all ten are paid in diamonds; keys and
    /// diamonds are not mixed. Ten draws cost 2700, a tenth less than ten times 300. The pet basket
    /// does not take these keys at all.
    /// </summary>
    [Theory]
    [InlineData(Gloam, 1, 0, 0, 300)]
    [InlineData(Gloam, 1, 3, 2, 0)]
    [InlineData(Gloam, 10, 9, 9, 2700)]
    [InlineData(Gloam, 10, 10, 0, 0)]
    [InlineData(PetBasket, 10, 10, 10, 2700)]
    public async Task A_fine_chest_takes_keys_only_when_they_pay_for_all(int id, int draws, int keys, int keysLeft, int diamonds)
    {
        await using var player = await TestPlayer.Start();
        await player.Set(ItemIds.DiamondKey, keys);
        await player.Set(ItemIds.Diamonds, 5000);

        var reply = await player.Call(CallNames.rpc_shop_super_gacha, new ReqSuperGacha { ShopId = id, Count = draws });

        Assert.Equal((keysLeft, 5000 - diamonds), (await player.Owned(ItemIds.DiamondKey), await player.Owned(ItemIds.Diamonds)));
        Assert.Equal(draws, reply.Rewards.Count);
        // The reply has one entry for each draw, and a draw gives ShopNum pieces: a thing drawn
        // twice must be owned 2 * ShopNum times.
        foreach (var (thing, times) in reply.Rewards.CountBy(int.Parse))
            Assert.Equal(times * Tables.Row<DRShop>(id).ShopNum, await player.Owned(thing));
    }

    [Theory]
    [InlineData(nameof(CallNames.rpc_shop_super_gacha), Gloam, 5, err.BadInput)]
    [InlineData(nameof(CallNames.rpc_shop_super_gacha), Gloam, -10, err.BadInput)]
    [InlineData(nameof(CallNames.rpc_shop_super_gacha), Barn, 10, err.IllegalShop)]
    [InlineData(nameof(CallNames.rpc_shop_super_gacha), Festival, 1, err.IllegalShop)]
    [InlineData(nameof(CallNames.rpc_shop_super_gacha), 101, 1, err.IllegalShop)]
    [InlineData(nameof(CallNames.rpc_super_gacha_activity), Gloam, 1, err.IllegalShop)]
    [InlineData(nameof(CallNames.rpc_super_gacha_activity), Festival, 1, err.OutDate)]
    public async Task Only_a_chest_that_stands_there_opens(string call, int id, int draws, err refusal)
    {
        await using var player = await TestPlayer.Start();
        // Plenty of diamonds, so that no refusal can come from a lack of them.
        await player.Set(ItemIds.Diamonds, 5000);

        Assert.Equal(refusal, await player.Try(call, new ReqSuperGacha { ShopId = id, Count = draws }));
        // The other way round: a fine chest cannot be opened through the call for plain ones.
        var film = new ReqNormalGacha { ShopId = Gloam, Free = true };
        Assert.Equal(err.IllegalShop, await player.Try(CallNames.rpc_shop_normal_gacha, film));
    }

    [Fact]
    public async Task The_days_limit_ends_with_the_day_and_what_a_chest_owes_does_not()
    {
        await using var player = await TestPlayer.Start();
        await player.Set(ItemIds.DiamondKey, 50);
        // With Num - 9 draws made today, ten more would go one over the limit. 59 draws counted
        // towards the promise of 60 make the very next draw the one that is due.
        await player.Change<ShopInfo>(shop => shop.ShopSuperGachaList.List[Gloam] =
            new ShopSuperGacha { ResetTime = player.Now, DailyCount = Tables.Row<DRShop>(Gloam).Num - 9, BuyCounts = { [60] = 59 } });
        var ten = new ReqSuperGacha { ShopId = Gloam, Count = 10 };

        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.rpc_shop_super_gacha, ten));
        await player.Wait(days: 1);

        var reply = await player.Call(CallNames.rpc_shop_super_gacha, ten);
        // The new day clears the daily count but not the promise, so the first of the ten must be
        // special; this also shows that the refused call used nothing up.
        Assert.True(Tables.Row<DREquipment>(int.Parse(reply.Rewards[0])).Special);
    }

    [Fact]
    public async Task Each_festival_runs_for_the_second_week_of_a_round_and_its_first_ten_cost_less()
    {
        await using var player = await TestPlayer.Start();
        var ten = new ReqSuperGacha { ShopId = Festival, Count = 10 };
        // Closed after 6 days, open after 7, closed after 14 and open again after 21: a round
        // lasts two weeks.
        await player.Wait(days: 6);
        Assert.Equal(err.OutDate, await player.Try(CallNames.rpc_super_gacha_activity, ten));

        await player.Wait(days: 1);
        await player.Call(CallNames.rpc_daily_shop_info);
        Assert.True(player.Pushed<SuperGachaActivityList>(GameNoticeCode.SuperGachaActivityUpdate).Single().List[Festival].FirstTenBox);
        await player.Give(ItemIds.DiamondKey, 10);
        // The ten keys pay for the first ten and leave the reduction in place. The next ten cost
        // 2025, three quarters of 2700, and after that the full price holds. The calls run from
        // left to right, which the expected order relies on.
        Assert.Equal((0, 2025, 2700), (await Paid(), await Paid(), await Paid()));

        await player.Wait(days: 7);
        Assert.Equal(err.OutDate, await player.Try(CallNames.rpc_super_gacha_activity, ten));
        await player.Wait(days: 7);
        // The next festival brings its own reduction.
        Assert.Equal(2025, await Paid());

        async Task<long> Paid()
        {
            await player.Set(ItemIds.Diamonds, 5000);
            await player.Call(CallNames.rpc_super_gacha_activity, ten);
            return 5000 - await player.Owned(ItemIds.Diamonds);
        }
    }
}
