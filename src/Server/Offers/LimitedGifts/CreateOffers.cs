namespace Gloamfield.Server.Offers.LimitedGifts;

/// <summary>Makes the limited offers that are due and gives all that stand.</summary>
public sealed class CreateOffers() : Handler<Nothing, LimitGifts>(CallNames.rpc_create_limit_gift)
{
    public override LimitGifts Handle(Player player, Nothing request)
    {
        var stall = new Stall(player);
        stall.Restock();
        return stall.Offers;
    }
}
