using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.Fund;

/// <summary>A paid tier of a growth fund, for good. It also opens the steps that the player is already past.</summary>
public sealed class FundOrder : IOrder
{
    public OrderType Type => OrderType.Fund;

    public Sale Deliver(Player player, int id)
    {
        var offer = player.Tables.Row<DRShop>(id);
        var funds = player.Get<UserFrunds>();
        Refuse.Unless(player.Tables.All<DRFund>().Any(step => step.TierOf(id) is Gear.T1 or Gear.T2), err.IllegalShop);
        Refuse.If(funds.UserFrunds_.ContainsKey(id), err.AlreadyBought);

        funds.UserFrunds_[id] = new UserFrund { BuyTime = player.Now };
        return new Sale(offer.Price, funds);
    }
}
