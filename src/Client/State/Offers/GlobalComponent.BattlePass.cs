/*
 * Holds the passes as the server last sent them and tells which are unlocked by level. Loading and
 * claiming share RpcBattlePasAction, which replaces the whole list from each reply.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The passes, which pay for levels won.
public sealed partial class GlobalComponent
{
    public BattlePassList BattlePassInfo { get; private set; } = new();

    private bool IsAnyBattlePassOpen => IsUnlockBattlePass(1) || IsUnlockBattlePass(2) || IsUnlockBattlePass(3);

    /// <summary>
    /// The first row of the type decides. With no such row the comparison is against null and gives
    /// false, so the pass stays locked.
    /// </summary>
    public bool IsUnlockBattlePass(int type) =>
        LevelNow >= Utils.Table.LoadAll<DRBattlePass>().FirstOrDefault(row => row.Type == type)?.require;

    [InitialRequest(16)]
    public Task InitBattlePass() => RpcBattlePasAction(new ReqBattlePass { Action = ActivityAction.Get });

    /// <summary>Claims one tier's rewards at some steps of a pass.</summary>
    public void RepReceoiveBattlePass(IEnumerable<int> cid, int type, int gear, Action? _callBack = null)
    {
        // Steps 3 and 4 of type 1, gear 2 go out as the texts "3,4", "1" and "2".
        var claim = WireJson.WriteText(new PassClaim(string.Join(',', cid), $"{type}", $"{gear}"));
        Stage.Begin(() => RpcBattlePasAction(new ReqBattlePass { Action = ActivityAction.Reward, Extra = claim }, _callBack));
    }

    public async Task<BattlePassList?> RpcBattlePasAction(ReqBattlePass req, Action? _callBack = null)
    {
        if (await Ask(C_SMsg.RpcBattlePass, req) is not { } reply)
            return null;
        // A reply without a list empties the passes; no reply leaves them and skips the callback.
        BattlePassInfo = reply.List ?? new();
        RedDotManage.Instance.UpdateRedHot(RedDotType.BattlePass);
        _callBack?.Invoke();
        return BattlePassInfo;
    }
}
