using Gloamfield.Client.Battles;
using Gloamfield.Server.Mail;
using Gloamfield.Server.Players;
using Gloamfield.Server.Tasks;
using Gloamfield.Shared.Schema.Protocol;
using Google.Protobuf;

namespace Gloamfield.Client.Tests.Walks;

/// <summary>
/// What the game believes of its player, held against what the server keeps. Whatever differs would change before his eyes at his next
/// start.
/// </summary>
internal static class BothSides
{
    /// <summary>One line for each thing of which they think differently. No call may be under way.</summary>
    public static List<string> Differences(GlobalComponent global)
    {
        var (states, wallet, goods) = (States(global).ToList(), global._Wallet, Goods(global));
        return ClientEntry.LocalServer.Running!.ReadPlayerAsync(global.User!.Id, player =>
        {
            var differences = new List<string>();
            foreach (var (believed, read) in states)
            {
                if (read(player) is var kept && !kept.Equals(believed))
                    differences.Add($"{kept.Descriptor.Name}: the game has {believed}, the server {kept}");
            }

            if ((wallet.Level, wallet.Exp) != (player.Wallet.Level, player.Wallet[ItemIds.Experience]))
                differences.Add($"The player's level: the game has {wallet}, the server {player.Wallet}");
            differences.AddRange(goods.Except(Goods(player)).Select(static thing => $"Only the game has {thing}"));
            differences.AddRange(Goods(player).Except(goods).Select(static thing => $"Only the server has {thing}"));
            return differences;
        }).GetAwaiter().GetResult();
    }

    private static IEnumerable<(IMessage Believed, Func<Player, IMessage> Kept)> States(GlobalComponent global)
    {
        yield return Pair(global._LevelInfo, static levels => // without the patrol, which its panel asks for
        {
            levels.PatrolLast = 0;
            levels.PatrolReward.Clear();
        });
        yield return Pair(global._LevelRevive, static run => run.DiamondsPaid = false); // only a login needs to know
        yield return Pair(global._EnergeInfo, static energy => energy.LastTime = 0); // asked for as soon as it matters
        yield return Pair(global._ChallengeInfo);
        yield return Pair(global._EvolveInfo);
        yield return Pair(global.PetInfo);
        yield return Pair(global.RoleInfo);
        yield return Pair(global.ShopInfo);
        yield return Pair(global.SuperGachaInfo);
        yield return Pair(global.UserInfo);
        yield return Pair(global.MonthCardsInfo);
        yield return Pair(global.GiftBagsInfo);
        yield return Pair(global.LimitGiftInfo);
        yield return Pair(global.UserFrundsInfo);
        yield return Pair(global.BattlePassInfo);
        yield return Pair(global.AdTotalInfo);
        yield return Pair(global._SignInAward);
        yield return Pair(global.NewbieInfo);
        yield return Pair(global.CoiledRechargeData);
        yield return Pair(global._ActivitySignInAward);
        yield return Pair(global._ActivityTaskAward);
        yield return Pair(global._ActivityRechargeAward);
        yield return Pair(global._ActivityDiamondCostAward);
        yield return (global.TaskInfo, static player => new ReadTasks().Handle(player, Nothing.Here));
        if (global.UserBankInfo.BankId > 0) // the first comes with a battle
            yield return Pair(global.UserBankInfo);
        if (!Battle.IsValid()) // a try is used up at once, and told after the battle
            yield return Pair(global._DailyInfo);
        if (global.FuncUnLock(Function.SevenDays)) // whose end nobody is told
            yield return Pair(global.SevenDaysInfo ?? new());
    }

    private static (IMessage, Func<Player, IMessage>) Pair<T>(T believed, Action<T>? leaveOut = null) where T : class, IMessage<T>, new()
    {
        return (Comparable(believed), player => Comparable(player.Get<T>()));

        T Comparable(T state)
        {
            var copy = state.Clone();
            leaveOut?.Invoke(copy);
            return copy;
        }
    }

    /// <summary>Letters, pieces and stacks. Energy comes back by the clock and is left out.</summary>
    private static HashSet<(string Name, long Count, int Level, int State)> Goods(GlobalComponent global) =>
    [
        .. global.EmailInfo.Select(static letter => ($"letter {letter.Uid}", 1L, 0, letter.State)),
        .. global.EquipList.Select(static piece => ($"{piece.Table.Id} as {piece.uid}", 1L, piece.Level, piece.IsEquip ? 1 : 0)),
        .. global.AccessoryList.Select(static charm => ($"{charm.Table.Id} as {charm.uid}", 1L, 1, Math.Max(charm.EquipIndex, 0))),
        .. Stacks(Utils.Table.LoadAll<DRItem>(), global.GetOwned),
    ];

    private static HashSet<(string Name, long Count, int Level, int State)> Goods(Player player) =>
    [
        .. player.Get<Mailbox>().Letters.Select(static letter => ($"letter {letter.Uid}", 1L, 0, letter.State)),
        .. player.Inventory.All.Select(static piece => ($"{piece.Cid} as {piece.Uid}", 1L, piece.Lvl, piece.Use)),
        .. Stacks(player.Tables.All<DRItem>(), item => player.Wallet[item]),
    ];

    private static IEnumerable<(string, long, int, int)> Stacks(IEnumerable<DRItem> items, Func<int, long> count) => items
        .Where(static item => item.Id is not (ItemIds.Energy or ItemIds.Experience))
        .Select(item => ($"item {item.Id}", count(item.Id), 0, 0));
}
