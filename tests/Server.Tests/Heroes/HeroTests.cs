/*
 * Checks that shards unlock a hero and that only an unlocked hero can be chosen for battle. Each
 * case sends the unlocking first and then the choice of Wren, whichever hero was asked for, and
 * reads the shards and the stored list afterwards.
 */
using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Heroes;

public class HeroTests
{
    private const int Wren = 2;
    private const int WrensShard = 225002;

    /// <summary>
    /// Wren costs 40 shards: 45 leave 5, and 39 are not enough and stay untouched. Hero 1 is owned
    /// from the start.
    /// </summary>
    [Theory]
    [InlineData(Wren, 45, null, 5)]
    [InlineData(Wren, 39, err.CostNotEnough, 39)]
    [InlineData(1, 45, err.AlreadyRecieved, 45)]
    [InlineData(99, 45, err.BadInput, 45)]
    public async Task A_hero_is_unlocked_with_his_shards_and_only_then_chosen(int hero, int shards, err? refusal, int left)
    {
        await using var player = await Start();
        await player.Set(WrensShard, shards);

        Assert.Equal(refusal, await Try(player, InventoryAction.RoleActive, hero));
        Assert.Equal(refusal == null ? null : err.NotAllowed, await Try(player, InventoryAction.RoleChange, Wren));

        Assert.Equal(left, await player.Owned(WrensShard));
        // Single also fails if the old hero is still marked for battle beside the new one.
        Assert.Equal(refusal == null ? Wren : 1, (await player.Stored<RoleList>()).List.Single(listed => listed.Battle).RoleId);
    }

    private static Task<err?> Try(TestPlayer player, InventoryAction action, int hero) =>
        player.Try(CallNames.RpcRoleAction, new ReqRoleAction { Action = action, RoleId = hero, Extra = 1 });
}
