/*
 * Answers a read with the player's stored AdvertisementTotal as it stands and refuses any other
 * action with NotOpen, so nothing is claimed here.
 */
namespace Gloamfield.Server.Activities;

/// <summary>Rewards for the number of videos watched.</summary>
[Call(CallNames.RpcAdvertisementTotal)]
public sealed class AdvertisementTrack : ICall<ReqAdvertisementTotal, RspAdvertisementTotal>
{
    public RspAdvertisementTotal Handle(Player player, ReqAdvertisementTotal request) => request.Action switch
    {
        ActivityAction.Get => new RspAdvertisementTotal { Info = player.Get<AdvertisementTotal>() },
        _ => throw new CallRefused(err.NotOpen),
    };
}
