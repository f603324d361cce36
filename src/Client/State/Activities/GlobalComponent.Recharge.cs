using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The looping top-up event.
public sealed partial class GlobalComponent
{
    public CoiledRechargeList CoiledRechargeData { get; private set; } = new();

    private bool IsCoiledRechargeRunning => CoiledRechargeData.List.Keys.Select(CoiledWindow).Any(static window =>
        window?.StartTime <= Utils.TimeHelp.CurTime && Utils.TimeHelp.CurTime < window.EndTime);

    /// <summary>A group's first goal, whose times are those of all.</summary>
    public CoiledRechargeUnit? CoiledWindow(int group) => CoiledRechargeData.List.GetValueOrDefault(group)?.Coiled.Values.FirstOrDefault();

    /// <param name="group">From 1; below that all of them.</param>
    public IEnumerable<Goal> CoiledGoals(int group) =>
        Goals.Of(CoiledRechargeData, Utils.Table.LoadAll<DRCoiledRecharge>().Where(row => group < 1 || row.GroupSort == group));

    /// <summary>Whether a goal is reached and not claimed.</summary>
    public bool HasCoiledRechargeAward() => CoiledGoals(0).Any(static goal => goal.IsDue);

    /// <summary>When the last group ends; 0 without any.</summary>
    public long GetCoiledRechargeEndtime() => CoiledRechargeData.List.Keys.Select(CoiledWindow).LastOrDefault()?.EndTime ?? 0;

    /// <summary>Reads the event or claims a goal.</summary>
    /// <returns>Whether the server did it.</returns>
    public async Task<bool> RpcCoiledRecharge(ReqCoiledRecharge req)
    {
        var reply = req.Action == ActivityAction.Reward
            ? await AskForReward(C_SMsg.RpcCoiledRecharge, req, SDKDefine.CR_RechargeThreeDay)
            : await Ask(C_SMsg.RpcCoiledRecharge, req);
        TakeCoiledRecharge(reply?.Info);
        return reply != null;
    }

    [InitialRequest(20)]
    private Task<bool> InitCoiledRechargeData() => RpcCoiledRecharge(new ReqCoiledRecharge { Action = ActivityAction.Get });

    private void UpdateCoiledRecharge(string content) =>
        TakeCoiledRecharge(Pushed<CoiledRechargeList>("UpdateCoiledRecharge:", content).LastOrDefault());

    private void TakeCoiledRecharge(CoiledRechargeList? groups)
    {
        CoiledRechargeData = groups ?? CoiledRechargeData;
        RedDotManage.Instance.UpdateRedHot(RedDotType.CoiledRecharge);
    }
}
