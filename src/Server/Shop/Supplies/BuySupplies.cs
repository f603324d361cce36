namespace Gloamfield.Server.Shop.Supplies;

/// <summary>Orders supplies for the road by their row alone.</summary>
public sealed class BuySupplies(Store store) : Handler<int, Nothing>(CallNames.rpc_shop_level_buy)
{
    public override Nothing Handle(Player player, int packId)
    {
        store.Order(player, OrderType.ChaptersGift, packId);
        return Nothing.Here;
    }
}
