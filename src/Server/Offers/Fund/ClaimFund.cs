/*
 * Pays one fund step for the tier that ShopId selects, once the tier is owned, the player's level
 * reaches the step's require and the step is unclaimed. Claims are kept by shop id in UserFrunds.
 */
namespace Gloamfield.Server.Offers.Fund;

/// <summary>Hands over one tier's reward at a step of a growth fund.</summary>
public sealed class ClaimFund() : Handler<GetFrund, UserFrund>(CallNames.rpc_frund_award)
{
    public override UserFrund Handle(Player player, GetFrund request)
    {
        var step = player.Tables.Row<DRFund>(request.AwardId);
        var tier = step.TierOf(request.ShopId) ?? throw new CallRefused(err.BadInput);
        var funds = player.Get<UserFrunds>();
        Refuse.Unless(funds.Owns(step, tier, player.Now), err.Unpurchase);
        Refuse.If(player.Wallet.Level < step.require, err.LevelNotEnough);
        Refuse.If(funds.HasClaimed(step, tier), err.AlreadyRecieved);

        // FundOrder makes the record for a tier it sells; one owned without a record gets it at
        // its first claim.
        if (!funds.UserFrunds_.TryGetValue(request.ShopId, out var record))
            funds.UserFrunds_[request.ShopId] = record = new UserFrund();
        record.GetRewards.Add(step.Id);
        player.Goods.Grant(step.Presents(tier));
        return record;
    }
}
