namespace Gloamfield.Server.Films;

/// <summary>Hands over what the offerwall has booked, and tells all that it has ever brought.</summary>
public sealed class CollectOfferwall() : Handler<Nothing, Dictionary<string, long>>(CallNames.RpcOfferwallChange)
{
    public override Dictionary<string, long> Handle(Player player, Nothing request)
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
