/*
 * Tracks the fund tiers the player has paid for, keyed by shop id. Buying and claiming both go
 * through AskFund, which stores the tier from the reply; OpenFrunds looks up the same keys to tell
 * whether any tier is paid for.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The growth funds, which pay for the player's levels.
public sealed partial class GlobalComponent
{
    private const float FundBoughtDelay = 0.5f;

    public UserFrunds UserFrundsInfo { get; private set; } = new();

    /// <summary>The player has paid for a tier of any fund.</summary>
    public bool OpenFrunds() => Utils.Table.LoadAll<DRFund>()
        .Any(row => UserFrundsInfo.UserFrunds_.ContainsKey(row.T1ShopId) || UserFrundsInfo.UserFrunds_.ContainsKey(row.T2ShopId));

    /// <summary>
    /// The value goes out as "True" or "False", the way a bool formats itself.
    /// </summary>
    public void CheckUserFrundsEvent() =>
        ChannelLogic.SetAnalyticsUserProperties(AnalyticsUserProperties.current_pass, $"{OpenFrunds()}", AnalyticsSetType.user_set);

    /// <param name="_callBack">Called a moment after the reply.</param>
    public async Task<UserFrund?> PrcBuyUserFrunds(int shopid, Action? _callBack = null)
    {
        var tier = await AskFund(C_SMsg.rpc_frund_buy, shopid, shopid);
        // The callback is only scheduled here, so the task can complete before it runs; without a
        // reply it is never scheduled.
        if (tier != null && _callBack != null)
            ClientEntry.Scheduler!.SchedulerTrigger(FundBoughtDelay, this, _ => _callBack());
        return tier;
    }

    /// <summary>Claims one tier's reward at a step.</summary>
    public async Task<UserFrund?> RpcReceiveUserFrunds(GetFrund Arg, Action? _callBack = null)
    {
        var tier = await AskFund(C_SMsg.rpc_frund_award, Arg, Arg.ShopId);
        if (tier != null)
            _callBack?.Invoke();
        return tier;
    }

    private async Task<UserFrund?> AskFund<TRequest>(Call<TRequest, UserFrund> call, TRequest request, int shopId)
    {
        if (await Ask(call, request) is not { } tier)
            return null;
        // The tier is filed under the caller's shop id, so a claim's reply overwrites the entry
        // made by the purchase.
        UserFrundsInfo.UserFrunds_[shopId] = tier;
        RedDotManage.Instance.UpdateRedHot(RedDotType.Fund);
        return tier;
    }
}
