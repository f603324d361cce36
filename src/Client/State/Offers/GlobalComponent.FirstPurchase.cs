using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The gifts for the first purchases.
public sealed partial class GlobalComponent
{
    private const int Received = (int)OnceStateType.Received;

    public UserInfo UserInfo { get; private set; } = new();

    private bool IsRechargeAwardOver => UserInfo is { FirstPurchase: Received, RechargeAward: null or { State: Received } };

    /// <summary>Claims the gift for the first purchase.</summary>
    public Task<UserInfo?> PrcReceiveFirstRefill() =>
        ClaimPurchaseReward(SDKDefine.CR_FirstRecharge, C_SMsg.rpc_first_purchase_award, Nothing.Here);

    /// <summary>Claims a reward for what the purchases add up to.</summary>
    /// <param name="cid">A row of the Award table.</param>
    public Task<UserInfo?> PrcReceiveAdvancedFirstRecharge(int cid) =>
        ClaimPurchaseReward(SDKDefine.CR_FirstWeaponEvoGift, C_SMsg.rpc_recharge_award, cid);

    private async Task<UserInfo?> ClaimPurchaseReward<TRequest>(string reason, Call<TRequest, UserInfo> call, TRequest request)
    {
        if (await AskForReward(call, request, reason) is not { } account)
            return null;
        UserInfo = account;
        RedDotManage.Instance.UpdateRedHot(RedDotType.FirstCharge);
        return account;
    }
}
