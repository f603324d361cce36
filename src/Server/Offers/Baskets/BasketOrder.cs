using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers;

/// <summary>A basket of the day, the week or the month that costs money.</summary>
public sealed class BasketOrder : IOrder
{
    public OrderType Type => OrderType.DailyGift;

    /// <summary>Hands over a basket that is on offer and not used up, however it was paid.</summary>
    public static void HandOver(Player player, DRGiftBag basket)
    {
        var all = player.Get<GiftBags>();
        Refuse.Unless(Baskets.IsOnOffer(basket, player.Passed), err.IllegalShop);
        var taken = Baskets.Taken(basket, all, player.Now);
        Refuse.If(taken >= basket.Num, err.AlreadyBought);

        all.GiftBags_[basket.Price] = new GiftBag { GiftId = basket.Id, BuyCount = taken + 1, BuyTime = player.Now };
        all.BuyTime = player.Now;
        player.Goods.Grant(basket.Award);
    }

    public Sale Deliver(Player player, int id)
    {
        var basket = player.Tables.Row<DRGiftBag>(id);
        Refuse.If(Baskets.IsFree(basket), err.IllegalShop);
        HandOver(player, basket);
        return new Sale(player.Tables.Row<DRShop>(basket.Price).Price);
    }
}
