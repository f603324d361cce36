using Gloamfield.Server.Energy;
using static Gloamfield.Shared.Tables.TableDefine;
using Things = System.Collections.Generic.IEnumerable<System.Collections.Generic.KeyValuePair<int, int>>;

namespace Gloamfield.Server.Players;

/// <summary>
/// The only way to change what a player owns. Any id will do: gear and charms become pieces, a bag of chance is opened at
/// once, hours of patrol become gold, keepsakes that he needs no more of become diamonds, experience raises his level. Every
/// grant gives back what came out, id to count.
/// </summary>
public sealed class Goods(Player player)
{
    /// <summary>The rewards of this call, as the client is told them.</summary>
    public Dictionary<string, long> Shown { get; } = [];

    private Wallet Wallet => player.Wallet;

    /// <summary>Gives a reward, which the client shows.</summary>
    public Dictionary<int, int> Grant(int id, int count) => Grant([new(id, count)]);

    /// <inheritdoc cref="Grant(int, int)"/>
    public Dictionary<int, int> Grant(Things things, int times = 1)
    {
        var given = GrantQuietly(things, times);
        Show(given);
        return given;
    }

    /// <summary>Gives what the client shows in a way of its own, such as a chest's draws, or not at all.</summary>
    public Dictionary<int, int> GrantQuietly(int id, int count) => GrantQuietly([new(id, count)]);

    /// <inheritdoc cref="GrantQuietly(int, int)"/>
    public Dictionary<int, int> GrantQuietly(Things things, int times = 1)
    {
        var given = new Dictionary<int, int>();
        var all = things.Select(thing => new KeyValuePair<int, int>(thing.Key, checked(thing.Value * times)));
        foreach (var (id, count) in player.Keepsakes.Exchange(all))
            Give(id, count, given);
        foreach (var (id, count) in given)
            CountGain(id, count);
        return given;
    }

    /// <summary>Gives what is not earned: it is neither shown nor counted for any task.</summary>
    public void Refund(int id, int count) => Give(id, count, []);

    /// <summary>Shows things as rewards without giving them.</summary>
    public void Show(Things things)
    {
        foreach (var (id, count) in things)
            Shown[Wallet.Key(id)] = Shown.GetValueOrDefault(Wallet.Key(id)) + count;
    }

    /// <summary>Takes a price in items, or refuses the call when he cannot pay it.</summary>
    public void Take(int item, int count)
    {
        Refuse.If(count < 0, err.BadInput);
        if (count == 0)
            return;
        if (item == ItemIds.Energy)
            EnergyState.Refill(player);

        Refuse.If(Wallet[item] < count, item switch
        {
            ItemIds.Gold => err.GoldNotEnough,
            ItemIds.Diamonds => err.GemNotEnough,
            _ => err.CostNotEnough,
        });
        Wallet.Set(item, Wallet[item] - count);

        if (item == ItemIds.Diamonds)
            player.Progress.Raise(TaskMainType.CostGemCount, count);
        else if (item == ItemIds.Energy)
            player.Progress.Raise(TaskMainType.CostEnergeTotal, count);
    }

    /// <inheritdoc cref="Take(int, int)"/>
    public void Take(Things price)
    {
        foreach (var (item, count) in price)
            Take(item, count);
    }

    private void Give(int id, int count, Dictionary<int, int> given)
    {
        Refuse.If(count < 0, err.BadInput);
        if (count == 0)
            return;

        var item = ItemIds.IsPiece(id) ? null : player.Tables.Row<DRItem>(id);
        switch ((ItemType?)item?.Type)
        {
            case ItemType.RandomEquip:
                OpenBags(item!.DropId, count, given);
                return;
            case ItemType.IdleGold:
                Give(ItemIds.Gold, Patrol.Gold(player.PatrolRow, player.Perks.PatrolBonus, hours: count), given);
                return;
            case null:
                AddPieces(id, count);
                break;
            default:
                AddItems(id, count);
                break;
        }

        given[id] = given.GetValueOrDefault(id) + count;
    }

    private void OpenBags(int dropId, int count, Dictionary<int, int> given)
    {
        for (var bag = 0; bag < count; bag++)
        {
            foreach (var found in player.Roll(dropId))
                Give(found.type, found.count, given);
        }
    }

    private void AddPieces(int id, int count)
    {
        Refuse.If(player.Tables.Find<DREquipment>(id) is null && player.Tables.Find<DRAccessory>(id) is null, err.BadInput);
        for (var i = 0; i < count; i++)
            player.Inventory.Add(id);
    }

    private void AddItems(int item, int count)
    {
        if (item == ItemIds.Energy)
            EnergyState.Refill(player); // what has recovered so far is not lost to a gift that fills the bar
        Wallet.Set(item, Wallet[item] + count);
        if (item == ItemIds.Experience)
            RaiseLevel();
    }

    private void RaiseLevel()
    {
        while (player.Tables.Find<DRPlayerLevel>(Wallet.Level) is { } level && Wallet[ItemIds.Experience] >= level.Exp)
        {
            if (player.Tables.Find<DRPlayerLevel>(level.Id + 1) is not { } next)
            {
                Wallet.Set(ItemIds.Experience, level.Exp); // at the top the bar stays full
                return;
            }

            Wallet.Set(ItemIds.Experience, Wallet[ItemIds.Experience] - level.Exp);
            Wallet.Level = next.Id;
            GrantQuietly(next.Award); // the level-up screen shows it
        }
    }

    private void CountGain(int id, int count)
    {
        if (id == ItemIds.Gold)
            player.Progress.Raise(TaskMainType.GetGoldCount, count);
        else if (id == ItemIds.Diamonds)
            player.Progress.Raise(TaskMainType.GetGemCount, count);
        else if (ItemIds.IsAccessory(id))
            player.Progress.Raise(TaskMainType.GetRelicsCount, count);
        else if (ItemIds.IsEquipment(id))
            player.Progress.Raise(TaskMainType.GetEquipCount, count);

        if (player.Tables.Find<DREquipment>(id) is { Quality: >= (int)Quality.Purple })
            player.Progress.Raise(TaskMainType.GetOutstandEquipCount, count);
    }
}
