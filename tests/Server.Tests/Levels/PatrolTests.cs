using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Levels;

public class PatrolTests
{
    [Theory]
    [InlineData(2, 0, 60, err.NotOpen)]
    [InlineData(3, 3, 60, err.BadInput)]
    [InlineData(3, -1, 60, err.BadInput)]
    [InlineData(4, 1, 9, err.CostNotEnough)]
    [InlineData(4, 1, 10, null)]
    [InlineData(4, 2, 0, null)]
    public async Task A_patrol_has_to_be_open_and_paid(int passed, int kind, int energy, err? refusal)
    {
        await using var player = await Start(passed);
        await player.Set(ItemIds.Energy, energy);

        Assert.Equal(refusal, await player.Try(CallNames.RpcPatrolGain, kind));
        Assert.Equal(refusal == null ? 0 : energy, await player.Owned(ItemIds.Energy));
    }

    [Fact]
    public async Task Collecting_keeps_the_round_that_has_begun_and_the_way_to_the_next_find()
    {
        await using var player = await Start(passed: 3);
        await player.Call(CallNames.RpcPatrolGain, 0);
        Assert.Equal(new() { [ItemIds.Gold] = 210, [ItemIds.Experience] = 24 }, player.Rewards);
        Assert.Equal(err.NoRewardFind, await player.Try(CallNames.RpcPatrolGain, 0));

        await player.Wait(hours: 10, seconds: 59 * 60);
        await player.Call(CallNames.RpcPatrolGain, 0);
        Assert.Equal(4, player.Rewards.Count); // with the sixth hour's drawing and the eighth's gear
        await player.Wait(seconds: 60);
        await player.Call(CallNames.RpcPatrolGain, 0);

        Assert.Equal(35, player.Rewards[ItemIds.Gold]);
        Assert.Equal(3, player.Rewards.Count); // the twelfth hour's drawing
        Assert.Equal(3, await player.Counted(TaskMainType.PatrolGainCount));
        Assert.Equal(12 * 210, await player.Counted(TaskMainType.PatrolGetGoldCount));
    }

    [Fact]
    public async Task Full_bags_pay_once()
    {
        await using var player = await Start(passed: 3);
        await player.Call(CallNames.RpcLevelInfo);
        await player.Wait(days: 9);

        await player.Call(CallNames.RpcPatrolGain, 0);

        Assert.Equal(23 * 210, player.Rewards[ItemIds.Gold]);
        Assert.Equal(err.NoRewardFind, await player.Try(CallNames.RpcPatrolGain, 0));
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 1)]
    public async Task Quick_patrols_come_so_often_a_day(int kind, int times)
    {
        await using var player = await Start(passed: 4);
        for (var i = 0; i < times; i++)
            await player.Call(CallNames.RpcPatrolGain, kind);

        Assert.Equal(2 * 240, player.Rewards[ItemIds.Gold]);
        Assert.Equal(times, await player.Counted(TaskMainType.QuickPatrolGainCount));
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.RpcPatrolGain, kind));
        await player.Wait(days: 1);
        Assert.Null(await player.Try(CallNames.RpcPatrolGain, kind));
    }
}
