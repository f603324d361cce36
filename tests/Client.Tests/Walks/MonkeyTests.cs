using Gloamfield.Client.Util;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Tables;
using Xunit.Abstractions;

namespace Gloamfield.Client.Tests.Walks;

/// <summary>
/// No error is logged, no screen traps the player and no lock stays, whatever he does. MONKEY=25000 makes each walk that long, and
/// MONKEY_SEED=7 takes other ones.
/// </summary>
[Trait("Category", "Slow")]
public sealed class MonkeyTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_new_player_can_do_anything(int seed)
    {
        using var game = TestGame.NewPlayer();
        Walk(game, seed);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void A_player_who_has_everything_can_do_anything(int seed)
    {
        using var game = new TestGame(passed: 30);
        var random = new Random(seed);
        int[] items = [ItemIds.Gold, ItemIds.Diamonds, ItemIds.Energy, ItemIds.Crystals, ItemIds.PetFood];
        foreach (var item in items)
            game.Give(item, item == ItemIds.Gold ? 5_000_000 : 20_000);
        foreach (var item in Utils.Table.LoadAll<DRItem>().Where(static item => item.Id > ItemIds.PetFood && IsKept(item)))
            game.Give(item.Id, 60);
        int[] pieces = [.. Utils.Table.LoadAll<DREquipment>().Select(static row => row.Id),
            .. Utils.Table.LoadAll<DRAccessory>().Select(static row => row.Id)];
        foreach (var piece in random.GetItems(pieces, 40))
            game.Give(piece, 3);
        Walk(game, seed);
    }

    private static bool IsKept(DRItem item) => !State.GlobalComponent.BattleItem((TableDefine.ItemType)item.Type);

    private static int Setting(string name, int otherwise) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out var set) ? set : otherwise;

    private void Walk(TestGame game, int seed)
    {
        var monkey = new Monkey(game, seed + 100 * Setting("MONKEY_SEED", 0));
        monkey.Walk(Setting("MONKEY", 2500));
        output.WriteLine($"He saw {monkey.Seen.Count} screens: {string.Join(' ', monkey.Seen)}");
    }
}
