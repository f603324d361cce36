using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Levels;

public class RoadTests
{
    [Theory]
    [InlineData(0, 0, 0, 0, null)]
    [InlineData(0, 100, 0, 0, 11)]
    [InlineData(0, 100, 11, 0, null)]
    [InlineData(1, 0, 12, 1, 13)]
    [InlineData(1, 0, 13, 0, null)]
    [InlineData(2, 0, 13, 0, 21)]
    public async Task Chests_open_in_order_once_they_are_reached(int passed, int survived, int last, int videos, int? opened)
    {
        await using var player = await Start(passed);
        await player.Change<LevelInfo>(levels => (levels.LevelLast, levels.LevelBox) = (survived, last));
        if (opened is not { } chest)
        {
            Assert.Equal(err.PreNotFinish, await player.Try(CallNames.RpcLevelBox, videos));
            return;
        }

        Assert.Equal(chest, (await player.Call(CallNames.RpcLevelBox, videos)).LevelBox);
        var content = LevelGoals.Chest(Tables.Row<DRLevel>(chest / 10), chest % 10);
        Assert.Equal((1 + videos) * content[ItemIds.Gold], player.Rewards[ItemIds.Gold]);
    }

    [Fact]
    public async Task Every_chest_can_be_opened_but_only_so_many_doubled_a_day()
    {
        await using var player = await Start(passed: Tables.MainLevels.Count);
        var doubled = Tables.Constant(TableDefine.ConstType.ChapterBoxAdTimesMaxLimit);
        for (var i = 0; i < doubled; i++)
            await player.Call(CallNames.RpcLevelBox, 1);
        Assert.Equal(err.TimesMaxLimit, await player.Try(CallNames.RpcLevelBox, 1));
        Assert.Equal(err.BadInput, await player.Try(CallNames.RpcLevelBox, 9));

        for (var i = doubled; i < 3 * Tables.MainLevels.Count; i++)
            await player.Call(CallNames.RpcLevelBox, 0);
        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.RpcLevelBox, 0));
    }

    [Theory]
    [InlineData(2, 5, 0, 0)] // not open yet
    [InlineData(3, 0, 1, 0)]
    [InlineData(3, 11, 12, 2)]
    [InlineData(3, 100, 23, 3)]
    [InlineData(3, -5, 0, 0)]
    public async Task The_patrol_sets_out_with_an_hour_in_its_bag(int passed, int waited, int hoursGathered, int bundles)
    {
        await using var player = await Start(passed);
        await player.Call(CallNames.RpcLevelInfo);
        await player.Wait(hours: waited, seconds: 599);

        var levels = await player.Call(CallNames.RpcLevelInfo);

        Assert.Equal(hoursGathered * Tables.Row<DRPatrol>(passed).Display1, levels.PatrolReward.GetValueOrDefault(ItemIds.Gold));
        Assert.Equal(bundles, levels.PatrolReward.GetValueOrDefault(213007));
        Assert.True(levels.PatrolLast <= player.Now);
    }
}
