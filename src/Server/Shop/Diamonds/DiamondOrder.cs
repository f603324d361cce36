using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Shop.Diamonds;

/// <summary>A pack of diamonds. They cost nothing here, so each can be taken only so often a day.</summary>
public sealed class DiamondOrder : IOrder
{
    public OrderType Type => OrderType.Diamond;

    public Sale Deliver(Player player, int id)
    {
        var pack = player.Tables.Row<DRShop>(id);
        Refuse.Unless(pack.Type == (int)StoreType.Diamond, err.IllegalShop);
        var shop = player.Get<ShopInfo>();
        var taken = Shelves.TakenToday(pack, shop, player.Now);
        Refuse.If(taken >= pack.Num, err.AlreadyBought);

        shop.ShopDailyGold.FreeCounts[pack.Id] = taken + 1;
        player.Goods.Grant(ItemIds.Diamonds, pack.ShopNum);
        return new Sale(pack.Price, shop);
    }
}
