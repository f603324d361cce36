namespace Gloamfield.Server.Shop.Diamonds;

/// <summary>Orders a pack of diamonds by its row alone.</summary>
[Call(CallNames.rpc_shop_buy)]
public sealed class BuyDiamonds(Store store) : ICall<int, Nothing>
{
    public Nothing Handle(Player player, int packId)
    {
        store.Order(player, OrderType.Diamond, packId);
        return Nothing.Here;
    }
}
