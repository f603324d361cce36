namespace Gloamfield.Server.Shop.Supplies;

/// <summary>Supplies for the road: each pack once, from the level that it names.</summary>
public sealed class SupplyOrder : IOrder
{
    public OrderType Type => OrderType.ChaptersGift;

    public Sale Deliver(Player player, int id)
    {
        var pack = player.Tables.Row<DRShop>(id);
        var shop = player.Get<ShopInfo>();
        Refuse.Unless(Shelves.IsSupplyOnOffer(pack, player.HighestLevel), err.IllegalShop);
        Refuse.If(shop.ShopLevelBuys.Contains(id), err.AlreadyBought);

        shop.ShopLevelBuys.Add(id);
        player.Goods.Grant(pack.Content2);
        return new Sale(pack.Price, shop);
    }
}
