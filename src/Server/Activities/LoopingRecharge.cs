namespace Gloamfield.Server.Activities;

/// <summary>The top-up event that comes round again and again. It does not run now.</summary>
[Call(CallNames.RpcCoiledRecharge)]
public sealed class LoopingRecharge : ICall<ReqCoiledRecharge, RspCoiledRecharge>
{
    public RspCoiledRecharge Handle(Player player, ReqCoiledRecharge request) => request.Action switch
    {
        ActivityAction.Get => new RspCoiledRecharge { Info = player.Get<CoiledRechargeList>() },
        _ => throw new CallRefused(err.ActivityNotOpen),
    };
}
