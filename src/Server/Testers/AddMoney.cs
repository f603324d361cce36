/*
 * Applies signed amounts item by item, granting from zero up and taking below it, each checked
 * just before its turn.
 */
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Testers;

/// <summary>Gives or takes any amounts of items, for trying things out.</summary>
public sealed class AddMoney() : Handler<Dictionary<int, long>, Nothing>(CallNames.rpc_add_money)
{
    private const int MostCounted = 1_000_000_000;
    private const int MostOneByOne = 1000;

    public override Nothing Handle(Player player, Dictionary<int, long> amounts)
    {
        foreach (var (id, count) in amounts)
        {
            // An id without an item row gives null here and so falls under the lower limit for
            // grants.
            var oneByOne = (ItemType?)player.Tables.Find<DRItem>(id)?.Type is null or ItemType.RandomEquip or ItemType.IdleGold;
            // These bounds also keep the casts to int below from overflowing.
            Refuse.If(count < -MostCounted || count > (oneByOne ? MostOneByOne : MostCounted), err.BadInput);

            if (count >= 0)
                player.Goods.GrantQuietly(id, (int)count);
            else
                player.Goods.Take(id, (int)-count);
        }

        return Nothing.Here;
    }
}
