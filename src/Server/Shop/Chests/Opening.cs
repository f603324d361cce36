using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Shop.Chests;

/// <summary>What all chests share: the day's limit, the price and the draws.</summary>
public sealed class Opening
{
    private readonly Player _player;
    private readonly int _draws;

    /// <summary>Refuses a row that is no chest, and more draws than the day has left.</summary>
    public Opening(Player player, int shopId, int draws)
    {
        (_player, _draws) = (player, draws);
        var row = player.Tables.Row<DRShop>(shopId);
        Refuse.Unless(draws is 1 or Chest.Ten, err.BadInput);
        Refuse.Unless((StoreType)row.Type is StoreType.NormalSupplyBox or StoreType.TimelessSupplyBox or StoreType.PetChip,
            err.IllegalShop);

        Chest = new Chest(row, player.Get<ShopInfo>(), player.Get<SuperGachaActivityList>(), player.Now);
        Place = 1 + player.Tables.All<DRShop>().TakeWhile(other => other != row).Count(other => other.Type == row.Type);
        Refuse.If(Chest.DrawsLeft < draws, err.TimesMaxLimit);
    }

    public Chest Chest { get; }

    /// <summary>Among the chests of its kind, from 1.</summary>
    public int Place { get; }

    /// <returns>The item that he has paid in.</returns>
    public int Pay()
    {
        var (item, count) = Chest.Price(_draws, _player.Wallet[Chest.Row.ItemId], _player.Tables.Constant);
        _player.Goods.Take(item, count);
        return item;
    }

    /// <summary>Gives him what is drawn, and lists its ids. The client has a ceremony of its own for them.</summary>
    /// <param name="missed">The counts behind the chest's promises.</param>
    /// <param name="dropId">In place of the chest's usual content.</param>
    public List<string> Draw(IDictionary<int, int> missed, int? dropId = null)
    {
        var pity = new Pity(Chest.Guarantees, missed, _player.Drops, _player.Dice);
        var drawn = Enumerable.Range(0, _draws).SelectMany(_ => pity.Draw(dropId ?? Chest.Row.Content)).ToList();
        foreach (var thing in drawn)
            _player.Goods.GrantQuietly(thing.type, thing.count);
        _player.Progress.Raise(TaskMainType.OpenBoxCount, _draws);
        return drawn.ConvertAll(thing => Wallet.Key(thing.type));
    }
}
