using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Activities;

/// <summary>The battle passes: what is owned and what has been claimed.</summary>
[Call("RpcBattlePass")]
public sealed class BattlePass : ICall<ReqBattlePass, RspBattlePass>
{
    public RspBattlePass Handle(Player player, ReqBattlePass request) => request.Action switch
    {
        ActivityAction.Get => new RspBattlePass { List = player.Get(NoneOwned) },
        _ => throw new CallRefused(err.NotOpen),
    };

    private static BattlePassList NoneOwned()
    {
        var passes = new BattlePassList();
        foreach (var kind in (BattlePassType[])[BattlePassType.Equip, BattlePassType.Pet, BattlePassType.Accessory])
            passes.List.Add((int)kind, new BattlePassUint());
        return passes;
    }
}
