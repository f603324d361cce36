using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.Fund;

/// <summary>Orders a tier of a growth fund by its row in the shop alone.</summary>
public sealed class BuyFund(Store store) : Handler<int, UserFrund>(CallNames.rpc_frund_buy)
{
    public override UserFrund Handle(Player player, int shopId)
    {
        store.Order(player, OrderType.Fund, shopId);
        return player.Get<UserFrunds>().UserFrunds_[shopId];
    }
}
