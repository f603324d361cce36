namespace Gloamfield.Server.Offers.LimitedGifts;

/// <summary>Makes the limited offers that are due and gives all that stand.</summary>
[Call(CallNames.rpc_create_limit_gift)]
public sealed class CreateOffers : ICall<Nothing, LimitGifts>
{
    public LimitGifts Handle(Player player, Nothing request)
    {
        var stall = new Stall(player);
        stall.Restock();
        return stall.Offers;
    }
}
