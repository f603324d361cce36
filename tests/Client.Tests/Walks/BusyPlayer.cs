using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests.Walks;

/// <summary>
/// The tests' assembly as a program: the real game on a folder, played until somebody kills it. It first prints how often the server
/// has counted each deed, and then each deed when it begins and when the player has seen it done.
/// </summary>
internal static class BusyPlayer
{
    private const int GoldRow = 202;
    private const int BarnChest = 401;
    private const int Bat = 310101;
    private const int Diamonds = 1_000_000;
    private const int Bats = 900;

    public enum Deed { Buy, Draw, Merge, Claim, Settle }

    /// <summary>Makes a player who can go on for long.</summary>
    public static void Equip(TestGame game)
    {
        game.Give(ItemIds.Diamonds, Diamonds);
        game.Give(Utils.Table.Load<DRShop>(BarnChest)!.ItemId, 10_000);
        game.Give(ItemIds.Energy, 10_000);
        game.Give(Bat, Bats);
        game.ChangePlayer(
            static player => player.Set(new Books { Diamonds = UncountedDiamonds(player), Pieces = UncountedPieces(player) }));
    }

    private static void Main(string[] arguments)
    {
        var (folder, start) = (arguments[0], int.Parse(arguments[1]));
        var game = TestGame.On(folder, TestGame.FirstDay.AddDays(start + 1));
        Utils.UI.CloseAll();
        game.ChangePlayer(static player => Console.WriteLine($"counted {string.Join(' ', Count(player))}"));
        for (var random = new Random(start); ;)
        {
            var deed = random.GetItems(Enum.GetValues<Deed>(), 1)[0];
            if (deed == Deed.Claim && game.Global.ChapterSerIndex >= 303)
                continue;
            Console.WriteLine($"begun {deed}");
            Do(game, deed);
            Assert.Empty(game.Errors);
        }
    }

    private static void Do(TestGame game, Deed deed)
    {
        if (deed == Deed.Settle)
        {
            game.Wait(Utils.Game.RequestEnterFight(1));
            var battle = game.WaitForBattle();
            game.MoveClock(TimeSpan.FromMinutes(3));
            battle.PassLevel();
            Console.WriteLine($"done {deed}"); // he has seen the victory, though the server has not heard of it yet
            game.Click(game.WaitFor<Screens.Battles.Results.UILevelVictory>().OkBtn);
            Utils.UI.CloseAll();
            return;
        }

        var bats = game.Global.EquipList.Where(static piece => piece.Table.Id == Bat).Take(3).Select(static piece => piece.uid);
        Assert.True(game.Wait(deed switch
        {
            Deed.Buy => game.Global.Tell(C_SMsg.rpc_shop_daily_gold, GoldRow),
            Deed.Draw => game.Global.Tell(C_SMsg.rpc_shop_normal_gacha, new ReqNormalGacha { ShopId = BarnChest }),
            Deed.Merge => game.Global.Tell(C_SMsg.rpc_merge_equip, [.. bats]),
            _ => game.Global.Tell(C_SMsg.RpcLevelBox, 0),
        }), $"{deed}: {string.Join(", ", game.Tips)}");
        Console.WriteLine($"done {deed}");
    }

    /// <summary>In the order of the deeds. The goods must agree with the counts: no deed is there by half.</summary>
    private static long[] Count(Player player)
    {
        var books = player.Get<Books>();
        Assert.Equal((books.Diamonds, books.Pieces), (UncountedDiamonds(player), UncountedPieces(player)));
        var chest = player.Get<LevelInfo>().LevelBox;
        return
        [
            Total(player, TaskMainType.CostGemCount) / (long)player.Tables.Row<DRShop>(GoldRow).Price,
            Total(player, TaskMainType.OpenBoxCount),
            Total(player, TaskMainType.MergeEquipCount),
            chest == 0 ? 0 : (chest / 10 - 1) * LevelGoals.Chests + chest % 10,
            Total(player, TaskMainType.MainLevelCount),
        ];
    }

    private static long UncountedDiamonds(Player player) =>
        player.Wallet[ItemIds.Diamonds] + Total(player, TaskMainType.CostGemCount) - Total(player, TaskMainType.GetGemCount);

    private static long UncountedPieces(Player player) =>
        player.Inventory.Gear.Count() + 2 * Total(player, TaskMainType.MergeEquipCount) - Total(player, TaskMainType.GetEquipCount);

    private static long Total(Player player, TaskMainType kind) => player.Progress.Count(kind, Period.Lifetime);

    /// <summary>What he had that no deed explains.</summary>
    private sealed class Books
    {
        public long Diamonds { get; set; }

        public long Pieces { get; set; }
    }
}
