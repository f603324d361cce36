namespace Gloamfield.Server.Offers;

/// <summary>A basket for a film. It does not count as an order.</summary>
public sealed class TakeFreeBasket() : Handler<int, GiftBags>(CallNames.rpc_gift_bag_buy)
{
    public override GiftBags Handle(Player player, int basketId)
    {
        var basket = player.Tables.Row<DRGiftBag>(basketId);
        Refuse.Unless(Baskets.IsFree(basket), err.IllegalShop);
        BasketOrder.HandOver(player, basket);
        return player.Get<GiftBags>();
    }
}
