/*
 * Fills in TierStep for a fund, with the wallet's level as the measure and UserFrundsInfo as the
 * record of ownership and claims. Claim runs only after a click has passed the checks in TierStep.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A step of a growth fund, reached with a level of the player.</summary>
public sealed class FundPrefabItem(DRFund row) : TierStep(row)
{
    public static IEnumerable<TierStep> All => Utils.Table.LoadAll<DRFund>().Select(static row => new FundPrefabItem(row));

    public override bool IsReached => ClientEntry.Global._Wallet.Level >= row.require;

    protected override string LockedTip => "LevelInvest_NotPurchasedWarning";

    public override bool Owns(Gear tier) => ClientEntry.Global.UserFrundsInfo.Owns(row, tier, Utils.TimeHelp.CurTime);

    public override bool HasClaimed(Gear tier) => ClientEntry.Global.UserFrundsInfo.HasClaimed(row, tier);

    protected override void Claim(Gear tier, Action claimed)
    {
        SDKDefine.SetReason(tier == Gear.Free ? SDKDefine.CR_FreeFund : tier == Gear.T1 ? SDKDefine.CR_Fund : SDKDefine.CR_AdvanceFund);
        var global = ClientEntry.Global;
        // The request names the tier by its shop id, not by its number, and claimed is handed on
        // as its callback.
        global.Stage.Begin(() => global.RpcReceiveUserFrunds(new GetFrund { AwardId = row.Id, ShopId = row.ShopId(tier) }, claimed));
    }
}
