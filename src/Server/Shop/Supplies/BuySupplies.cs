namespace Gloamfield.Server.Shop.Supplies;

/// <summary>Orders supplies for the road by their row alone.</summary>
[Call(CallNames.rpc_shop_level_buy)]
public sealed class BuySupplies(Store store) : ICall<int, Nothing>
{
    public Nothing Handle(Player player, int packId)
    {
        store.Order(player, OrderType.ChaptersGift, packId);
        return Nothing.Here;
    }
}
