using Gloamfield.Server.Offers.LimitedGifts;

namespace Gloamfield.Server.Testers;

/// <summary>Makes a limited offer now, whether it is due or not.</summary>
public sealed class ShowOffer() : Handler<int, Nothing>(CallNames.rpc_gift_show)
{
    public override Nothing Handle(Player player, int id)
    {
        var (stall, row) = (new Stall(player), player.Tables.Row<DRLimitGift>(id));
        Refuse.Unless(stall.IsOfUse(row), err.NotOpen); // it would be cleared away before he has seen it
        stall.PutOut(row.Group);
        return Nothing.Here;
    }
}
