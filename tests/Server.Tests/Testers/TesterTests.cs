/*
 * Checks the calls that give and clear away pieces for testers, and the one that shows an offer.
 * The tests go through TestPlayer: Call demands success, Try gives the refusal, and disposal fails
 * the test if the server has logged a problem.
 */
namespace Gloamfield.Server.Tests.Testers;

public class TesterTests
{
    private const int Ring = 410101, Medal = 320101, Bat = 310101;

    [Theory]
    [InlineData(true, Bat)]
    [InlineData(false, Medal)]
    public async Task Emptying_the_bag_leaves_the_worn_weapon_or_the_oldest_gear(bool worn, int kept)
    {
        await using var player = await TestPlayer.Start();
        await player.Call(CallNames.rpc_add_equip, new Dictionary<int, int> { [Ring] = 1, [Medal] = 2, [Bat] = 1 });
        // Pieces are numbered as they come: the ring is 1, the medals are 2 and 3, the bat is 4.
        await player.Change(tester => tester.Inventory["00000004"].Use = worn ? 1 : 0);

        await player.Call(CallNames.rpc_del_equip);

        var gone = player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate);
        // Four pieces less the one that is kept. A piece that is gone is pushed with its Cid and
        // level 0.
        Assert.Equal(3, gone.Count(piece => piece is { Lvl: 0, Cid: > 0 }));
        Assert.Equal(kept, await player.Read(tester => tester.Inventory.All.Single().Cid));
        // The next piece is number 5 although three are gone, so a freed number is not given out
        // again.
        await player.Call(CallNames.rpc_add_equip, new Dictionary<int, int> { [Bat] = 1 });
        Assert.Equal("00000005", Assert.Single(player.Pushed<InventoryEquip>(GameNoticeCode.EquipUpdate)).Uid);
    }

    /// <summary>
    /// The first request asks for 600 + 401 = 1001 pieces, the second for an id that is no piece.
    /// The third is refused for who asks, not for what.
    /// </summary>
    [Theory]
    [InlineData("""{"310101":600,"310102":401}""", true, err.BadInput)]
    [InlineData("""{"204001":1}""", true, err.BadInput)]
    [InlineData("""{"310101":1}""", false, err.NotAllowed)]
    public async Task Pieces_are_given_in_reason_and_to_testers_only(string pieces, bool testers, err refusal)
    {
        await using var player = await TestPlayer.Start(setUp: options => options with { Testers = testers });

        Assert.Equal(refusal, await player.Try(CallNames.rpc_add_equip, pieces));
    }

    [Fact]
    public async Task An_offer_that_nobody_would_see_is_refused()
    {
        const int forPenguins = 1101, forAll = 1041;
        await using var player = await TestPlayer.Start();

        Assert.Equal(err.NotOpen, await player.Try(CallNames.rpc_gift_show, forPenguins));
        await player.Call(CallNames.rpc_gift_show, forAll);
    }
}
