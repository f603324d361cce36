namespace Gloamfield.Server.Films;

/// <summary>Hands over what the offerwall has booked, and tells all that it has ever brought.</summary>
[Call(CallNames.RpcOfferwallChange)]
public sealed class CollectOfferwall : ICall<Nothing, Dictionary<string, long>>
{
    public Dictionary<string, long> Handle(Player player, Nothing request)
    {
        var wall = player.Get<Offerwall>();
        if (wall.Booked > 0)
        {
            player.Goods.Grant(ItemIds.Diamonds, wall.Booked);
            player.Goods.GrantQuietly(ItemIds.Offerwall, wall.Booked); // marks them as the offerwall's
            (wall.Booked, wall.Collected) = (0, wall.Collected + wall.Booked);
        }

        return new() { ["offerwall"] = wall.Collected };
    }
}
