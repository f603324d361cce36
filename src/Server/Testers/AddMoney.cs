using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Testers;

/// <summary>Gives or takes any amounts of items, for trying things out.</summary>
[Call(CallNames.rpc_add_money, ForTesters = true)]
public sealed class AddMoney : ICall<Dictionary<int, int>, Nothing>
{
    private const int MostCounted = 1_000_000_000;
    private const int MostOneByOne = 1000;

    public Nothing Handle(Player player, Dictionary<int, int> amounts)
    {
        foreach (var (id, count) in amounts)
        {
            var oneByOne = (ItemType?)player.Tables.Find<DRItem>(id)?.Type is null or ItemType.RandomEquip or ItemType.IdleGold;
            Refuse.If(count < -MostCounted || count > (oneByOne ? MostOneByOne : MostCounted), err.BadInput);

            if (count >= 0)
                player.Goods.GrantQuietly(id, count);
            else
                player.Goods.Take(id, -count);
        }

        return Nothing.Here;
    }
}
