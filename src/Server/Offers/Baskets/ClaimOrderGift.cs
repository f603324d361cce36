/*
 * Compares the count in TopUpAccumulate with what the step asks for and records the step in
 * GetRewards; a claim spends none of the count, and steps need not be claimed in order.
 */
namespace Gloamfield.Server.Offers;

/// <summary>A gift for so many orders of any kind, once.</summary>
public sealed class ClaimOrderGift() : Handler<int, GiftBags>(CallNames.rpc_top_up_accumulate)
{
    public override GiftBags Handle(Player player, int stepId)
    {
        var step = player.Tables.Row<DRTopUpAccumulate>(stepId);
        var all = player.Get<GiftBags>();
        Refuse.If(all.TopUpAccumulate < step.TopUp, err.PreNotFinish);
        Refuse.If(all.GetRewards.Contains(step.Id), err.AlreadyRecieved);

        all.GetRewards.Add(step.Id);
        player.Goods.Grant(step.Reward);
        return all;
    }
}
