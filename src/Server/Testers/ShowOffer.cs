using Gloamfield.Server.Offers.LimitedGifts;

namespace Gloamfield.Server.Testers;

/// <summary>Makes a limited offer now, whether it is due or not.</summary>
public sealed class ShowOffer() : Handler<int, Nothing>(CallNames.rpc_gift_show)
{
    public override Nothing Handle(Player player, int id)
    {
        new Stall(player).PutOut(player.Tables.Row<DRLimitGift>(id).Group);
        return Nothing.Here;
    }
}
