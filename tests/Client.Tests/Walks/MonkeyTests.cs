/*
 * Lets a Monkey walk through games with different players and fails on whatever he complains of.
 * Two tests walk with a new player and with one who owns nearly everything, and a third breaks the
 * game on purpose to prove that the Monkey notices. The walks share one hidden window per test
 * case, and their length and seed can be changed by environment variables, which the deliberate
 * failures ignore.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Gloamfield.Client.Tests.Walks;

/// <summary>
/// No error is logged, no screen traps the player, no lock stays, and the game agrees with its server, whatever he does. MONKEY=25000
/// makes each walk that long, and MONKEY_SEED=7 takes other ones.
/// </summary>
[Trait("Category", "Slow")]
[Trait("Category", "Window")]
public sealed class MonkeyTests(ITestOutputHelper output) : IDisposable
{
    private readonly GameWindow _window = new("Test", Color.Black, isHidden: true);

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
    [InlineData(4, "--GM", "--Invitation")]
    public void A_player_who_has_everything_can_do_anything(int seed, params string[] settings)
    {
        using var game = new TestGame(passed: 30, settings);
        // This uses the plain seed, so MONKEY_SEED changes the walk but not the gear that he owns.
        var random = new Random(seed);
        int[] items = [ItemIds.Gold, ItemIds.Diamonds, ItemIds.Energy, ItemIds.Crystals, ItemIds.PetFood];
        foreach (var item in items)
            game.Give(item, item == ItemIds.Gold ? 5_000_000 : 20_000);
        foreach (var item in Utils.Table.LoadAll<DRItem>().Where(static item => item.Id > ItemIds.PetFood && IsKept(item)))
            game.Give(item.Id, 60);
        var gear = Utils.Table.LoadAll<DREquipment>().Select(static row => row.Id);
        var charms = Utils.Table.LoadAll<DRAccessory>().Select(static row => row.Id);
        int[] pieces = [.. gear, .. charms];
        // The draw may repeat a piece, which then comes 3 more times.
        foreach (var piece in random.GetItems(pieces, 40))
            game.Give(piece, 3);
        Walk(game, seed);
    }

    [Theory]
    [InlineData(5, "It broke")] // a seed of its own: it names the picture that he leaves
    [InlineData(6, "The input stays locked")]
    [InlineData(7, "He can't leave")]
    public void He_notices_what_is_wrong(int seed, string complaint)
    {
        using var game = new TestGame();
        // Each fault aims at one check of the Monkey: a logged error, a lock of 9999 seconds where
        // he bears 20, and a wall at depth 500 that keeps him on one screen for 600 actions. The
        // walk of 2500 leaves room for that.
        if (complaint == "It broke")
            game.Stage.Begin(() => throw new InvalidOperationException(complaint));
        else if (complaint == "The input stays locked")
            ClientEntry.GameLock.Lock("never given back", lockTime: 9999);
        else
            new SceneObject(game.Stage, "Wall", transform: new UiRect()).Add(new Canvas { Depth = 500 }).Object.Add<Touchable>();

        var failure = Assert.Throws<FailException>(() => new Monkey(game, _window, seed).Walk(2500));

        Assert.Contains(complaint, failure.Message);
    }

    public void Dispose() => _window.Dispose();

    private static bool IsKept(DRItem item) => !State.GlobalComponent.BattleItem((TableDefine.ItemType)item.Type);

    private static int Setting(string name, int otherwise) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out var set) ? set : otherwise;

    private void Walk(TestGame game, int seed)
    {
        // Steps of 100 keep the walks apart: with MONKEY_SEED=7, seeds 1 and 2 become 701 and 702.
        var monkey = new Monkey(game, _window, seed + 100 * Setting("MONKEY_SEED", 0));
        monkey.Walk(Setting("MONKEY", 2500));
        var unseen = new UISystemRegist().Names.Select(static name => Path.GetFileName(name)).Except(monkey.Seen.Keys);
        // Written before the assertion, so that a walk that fails it still tells which screens
        // were missed. A missed screen alone is no failure.
        output.WriteLine($"He saw {monkey.Seen.Count} screens: {string.Join(' ', monkey.Seen)}\nHe missed {string.Join(' ', unseen)}");
        Assert.True(monkey.Seen.Count >= 15, "He does not get around"); // he sees twice as many and more
    }
}
