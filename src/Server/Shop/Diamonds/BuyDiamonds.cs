namespace Gloamfield.Server.Shop.Diamonds;

/// <summary>Orders a pack of diamonds by its row alone.</summary>
public sealed class BuyDiamonds(Store store) : Handler<int, Nothing>(CallNames.rpc_shop_buy)
{
    public override Nothing Handle(Player player, int packId)
    {
        store.Order(player, OrderType.Diamond, packId);
        return Nothing.Here;
    }
}
