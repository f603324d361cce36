/*
 * Keeps the current round of each festival activity and the goals built from it. The Rpc methods
 * go through AskActivity, and pushed rounds arrive as text in the Update methods; both end in a
 * property setter, where Keep stores the round and refreshes the red dots. ReadActivities asks for
 * all four as one of the initial requests.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The four activities of the festival. Each has one operation that reads it or claims the goal of a row.
public sealed partial class GlobalComponent
{
    /// <summary>
    /// The initial value goes straight to the backing field; only later assignments run Keep, so
    /// construction touches no red dot.
    /// </summary>
    public ActivitySingInAward _ActivitySignInAward { get; private set => Keep(ref field, value, RedDotType.ActivitySign); } = new();

    public ActivityTaskAward _ActivityTaskAward { get; private set => Keep(ref field, value, RedDotType.ActivityTask); } = new();

    public ActivityRechargeAward _ActivityRechargeAward
    {
        get;
        private set => Keep(ref field, value, RedDotType.ActivityRecharge);
    } = new();

    public ActivityDiamondCostAward _ActivityDiamondCostAward
    {
        get;
        private set => Keep(ref field, value, RedDotType.ActivityDiamondCost);
    } = new();

    public IEnumerable<Goal> FestivalDays => Goals.Of(_ActivitySignInAward, Utils.Table.LoadAll<DRActivitySignIn>());

    public IEnumerable<Goal> FestivalTasks => Goals.Of(_ActivityTaskAward, Utils.Table.LoadAll<DRTask>());

    public IEnumerable<Goal> FestivalDollars => Goals.Of(_ActivityRechargeAward, Utils.Table.LoadAll<DRActivityRecharge>());

    public IEnumerable<Goal> FestivalDiamonds => Goals.Of(_ActivityDiamondCostAward, Utils.Table.LoadAll<DRActivityRecharge>());

    private bool IsAnyActivityRunning => IsRunning(_ActivitySignInAward.Time) || IsRunning(_ActivityTaskAward.Time)
        || IsRunning(_ActivityRechargeAward.Time) || IsRunning(_ActivityDiamondCostAward.Time);

    /// <summary>
    /// A missing window counts as not running, and the end is exclusive: with EndTime 1000, 999
    /// still runs and 1000 does not.
    /// </summary>
    public static bool IsRunning(ActivityTime? window) => window is { IsOpen: true } && Utils.TimeHelp.CurTime < window.EndTime;

    /// <summary>
    /// The assignment is also the result, so the caller gets the round after the cache and the red
    /// dots are updated. A null reply skips the setter and leaves the stored round as it was.
    /// </summary>
    public async Task<ActivitySingInAward?> RpcActivitySignIn(bool only_get, int id = 0) =>
        await AskActivity(C_SMsg.RpcActivitySignIn, only_get, id, SDKDefine.CR_LimitSign) is { } round
            ? _ActivitySignInAward = round
            : null;

    public async Task<ActivityTaskAward?> RpcActivityTask(bool only_get, int award_id = 0) =>
        await AskActivity(C_SMsg.RpcActivityTask, only_get, award_id, SDKDefine.CR_LimitTask) is { } round
            ? _ActivityTaskAward = round
            : null;

    public async Task<ActivityRechargeAward?> RpcActivityRecharge(bool only_get, int award_id = 0) =>
        await AskActivity(C_SMsg.RpcActivityRecharge, only_get, award_id, SDKDefine.CR_LimitRecharge) is { } round
            ? _ActivityRechargeAward = round
            : null;

    public async Task<ActivityDiamondCostAward?> RpcActivityDiamondCost(bool only_get, int award_id = 0)
    {
        var round = await AskActivity(
            C_SMsg.RpcActivityDiamondCost, only_get, award_id, SDKDefine.CR_CostDiamond);
        return round == null ? null : _ActivityDiamondCostAward = round;
    }

    private static void Keep<T>(ref T cache, T round, RedDotType dot)
    {
        // The cache is written first, so that a dot which looks at the activity during its update
        // finds the new round.
        cache = round;
        RedDotManage.Instance.UpdateRedHot(dot);
        RedDotManage.Instance.UpdateRedHot(RedDotType.ResidentActivity);
    }

    /// <summary>
    /// Each answer fills its own property, so the four can run at once and finish in any order.
    /// </summary>
    [InitialRequest(7)]
    private Task ReadActivities() =>
        Task.WhenAll(RpcActivitySignIn(true), RpcActivityRecharge(true), RpcActivityTask(true), RpcActivityDiamondCost(true));

    /// <summary>
    /// A read drops the id; a claim leaves OnlyGet at its default and goes through AskForReward
    /// with the reason.
    /// </summary>
    private Task<T?> AskActivity<T>(Call<ActivityArgs, T> call, bool onlyGet, int id, string reason) where T : class => onlyGet
        ? Ask(call, new ActivityArgs { OnlyGet = true })
        : AskForReward(call, new ActivityArgs { AwardId = id }, reason);

    /// <summary>
    /// Only the last entry of a push counts. A push without any assigns the current round again,
    /// which keeps the data but still refreshes the red dots.
    /// </summary>
    private void UpdateActivityRechargeAward(string content) =>
        _ActivityRechargeAward = Pushed<ActivityRechargeAward>("UpdateActivityRechargeAward:", content)
            .LastOrDefault(_ActivityRechargeAward);

    private void UpdateActivityTaskAward(string content) =>
        _ActivityTaskAward = Pushed<ActivityTaskAward>("UpdateActivityTaskAward:", content)
            .LastOrDefault(_ActivityTaskAward);

    private void UpdateActivityDiamondCostAward(string content) =>
        _ActivityDiamondCostAward = Pushed<ActivityDiamondCostAward>("UpdateActivityDiamondCostAward:", content)
            .LastOrDefault(_ActivityDiamondCostAward);
}
