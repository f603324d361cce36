using static Gloamfield.Server.Tests.TestPlayer;

namespace Gloamfield.Server.Tests.Items;

/// <summary>What is given for nothing: gift codes, and the thanks for a rating.</summary>
public class GiftTests
{
    [Theory]
    [InlineData(" Gloamfield ", null, 100)]
    [InlineData("GLOAM", err.BadInput, 0)]
    [InlineData("", err.BadInput, 0)]
    [InlineData("SCARECROW", err.LevelNotEnough, 0)]
    [InlineData("FIRSTHARVEST", err.OutDate, 0)]
    public async Task A_good_code_pays_once(string code, err? refusal, int diamonds)
    {
        await using var player = await Start();
        var before = await player.Owned(ItemIds.Diamonds);

        Assert.Equal(refusal, await player.Try(CallNames.RpcActiveRedeemCode, code));
        Assert.Equal(refusal ?? err.AlreadyRecieved, await player.Try(CallNames.RpcActiveRedeemCode, code.ToLowerInvariant()));
        Assert.Equal(before + diamonds, await player.Owned(ItemIds.Diamonds));
    }

    [Fact]
    public async Task Rating_again_does_not_bring_the_thanks_again()
    {
        await using var player = await Start();
        Assert.Equal(1, (await player.Call(CallNames.rpc_up_evaluate)).Evaluation);
        Assert.Equal(2, (await player.Call(CallNames.rpc_get_evaluate_reward)).Evaluation);
        Assert.Equal(50, player.Rewards[ItemIds.Diamonds]);

        await player.Call(CallNames.rpc_up_evaluate);

        Assert.Equal(err.AlreadyRecieved, await player.Try(CallNames.rpc_get_evaluate_reward));
    }
}
