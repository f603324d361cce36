using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Levels;

public class StartTests
{
    [Theory]
    [InlineData(1, 0, 5, null, 0)]
    [InlineData(1, 0, 4, err.CostNotEnough, 4)]
    [InlineData(3, 2, 9, null, 4)]
    [InlineData(4, 2, 9, err.ChapterLock, 9)]
    [InlineData(1004, 4, 0, null, 0)]
    [InlineData(1005, 4, 9, err.ChapterLock, 9)]
    [InlineData(2001, 5, 9, err.NotOpen, 9)]
    [InlineData(2001, 6, 9, null, 4)]
    [InlineData(3001, 5, 9, err.NotOpen, 9)]
    [InlineData(3001, 6, 0, null, 0)]
    [InlineData(5001, 6, 0, null, 0)]
    [InlineData(10001, 9, 9, err.BadInput, 9)]
    [InlineData(0, 9, 9, err.BadInput, 9)]
    public async Task A_level_has_to_be_open_and_paid(int level, int passed, int energy, err? refusal, int energyLeft)
    {
        await using var player = await Start(passed);
        await player.Set(ItemIds.Energy, energy);

        Assert.Equal(refusal, await player.Try(CallNames.RpcLevelStart, level));
        Assert.Equal(energyLeft, await player.Owned(ItemIds.Energy));
    }

    [Theory]
    [InlineData(2001, consts.DailyChallengeTimes, 1)]
    [InlineData(3001, consts.GoldLevelLimit, 0)]
    [InlineData(5001, consts.PetLevelLimit, 0)]
    public async Task A_daily_level_has_so_many_tries_a_day(int level, consts tries, int bought)
    {
        await using var player = await Start(passed: 6);
        await player.Change<DailyInfo>(daily => daily.ChallengeGems = bought);

        for (var i = 0; i < Tables.Constant(tries) + bought; i++)
            await player.Call(CallNames.RpcLevelStart, level);

        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.RpcLevelStart, level));
        await player.Wait(days: 1);
        Assert.Null(await player.Try(CallNames.RpcLevelStart, level));
    }

    [Theory] // 0 is a video, 1 coins, 2 diamonds
    [InlineData(1, new[] { 1, 1 }, 1 + 2, 0)]
    [InlineData(1, new[] { 2, 2 }, 0, 30 + 60)]
    [InlineData(1, new[] { 0, 2 }, 0, 60)]
    [InlineData(2001, new[] { 1 }, 2, 0)]
    public async Task Revives_get_dearer_up_to_the_levels_limit(int level, int[] payments, int coins, int diamonds)
    {
        await using var player = await Start(passed: 6);
        await player.Set(ItemIds.ReviveCoin, 10);
        await player.Set(ItemIds.Diamonds, 500);
        await player.Call(CallNames.RpcLevelStart, level);

        foreach (var payment in payments)
            await player.Call(CallNames.RpcLevelRevive, payment);

        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.RpcLevelRevive, 2));
        Assert.Equal((10 - coins, 500 - diamonds), (await player.Owned(ItemIds.ReviveCoin), await player.Owned(ItemIds.Diamonds)));
        var next = await player.Call(CallNames.RpcLevelStart, level);
        Assert.Equal((0, payments.Count(paid => paid == 0)), (next.ReviveAdvert + next.ReviveCoin + next.ReviveGem, next.ReviveToday));
    }

    [Fact]
    public async Task Revives_need_a_battle_and_videos_run_out_for_the_day()
    {
        await using var player = await Start();
        Assert.Equal(err.LevelSeedError, await player.Try(CallNames.RpcLevelRevive, 0));
        await player.Call(CallNames.RpcLevelStart, 1);
        await player.Change<LevelRevive>(revives =>
            revives.ReviveToday = Tables.Constant(consts.AdrebornCountLimit) + Tables.Constant(consts.HexperienceWeaponDailyTime) - 1);

        Assert.Null(await player.Try(CallNames.RpcLevelRevive, 0));
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.RpcLevelRevive, 0));
        await player.Wait(days: 1);
        Assert.Null(await player.Try(CallNames.RpcLevelRevive, 0));
    }

    [Fact]
    public async Task The_turntable_pays_once_a_battle_within_its_limits_and_never_traps_the_player()
    {
        await using var player = await Start();
        await player.Set(ItemIds.Diamonds, 0);
        Assert.Equal(err.LevelSeedError, await player.Try(CallNames.RpcLevelDiamondTurntable, 20));
        var times = Tables.Constant(consts.DiamondTurntableDailyTimes);

        for (var battle = 0; battle <= times; battle++)
        {
            await player.Call(CallNames.RpcLevelStart, 1);
            await player.Call(CallNames.RpcLevelDiamondTurntable, 20); // nobody is so quick
            await player.Wait(seconds: 1);
            await player.Call(CallNames.RpcLevelDiamondTurntable, battle == 0 ? 99_999 : 20);
            await player.Call(CallNames.RpcLevelDiamondTurntable, 7);
        }

        Assert.Equal(Tables.Constant(consts.DiamondTurntableMax) + 20 * (times - 1), await player.Owned(ItemIds.Diamonds));
    }
}
