using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Activities;

/// <summary>Rewards for the number of videos watched.</summary>
[Call("RpcAdvertisementTotal")]
public sealed class AdvertisementTrack : ICall<ReqAdvertisementTotal, RspAdvertisementTotal>
{
    public RspAdvertisementTotal Handle(Player player, ReqAdvertisementTotal request) => request.Action switch
    {
        ActivityAction.Get => new RspAdvertisementTotal { Info = player.Get<AdvertisementTotal>() },
        _ => throw new CallRefused(err.NotOpen),
    };
}
