using Gloamfield.Server.Offers.LimitedGifts;

namespace Gloamfield.Server.Testers;

/// <summary>Makes a limited offer now, whether it is due or not.</summary>
[Call(CallNames.rpc_gift_show, ForTesters = true)]
public sealed class ShowOffer : ICall<int, Nothing>
{
    public Nothing Handle(Player player, int id)
    {
        new Stall(player).PutOut(player.Tables.Row<DRLimitGift>(id).Group);
        return Nothing.Here;
    }
}
