namespace Gloamfield.Server.Activities;

/// <summary>The battle passes: what is owned and what has been claimed.</summary>
[Call(CallNames.RpcBattlePass)]
public sealed class BattlePass : ICall<ReqBattlePass, RspBattlePass>
{
    public RspBattlePass Handle(Player player, ReqBattlePass request) => request.Action switch
    {
        ActivityAction.Get => new RspBattlePass { List = player.Get<BattlePassList>() },
        _ => throw new CallRefused(err.NotOpen),
    };
}
