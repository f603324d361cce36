namespace Gloamfield.Server.Offers.FirstPurchase;

/// <summary>The gift for a first order of any kind. The rewards for what the orders add up to begin with it.</summary>
public sealed class ClaimFirstPurchase() : Handler<Nothing, UserInfo>(CallNames.rpc_first_purchase_award)
{
    public override UserInfo Handle(Player player, Nothing request)
    {
        var account = player.Get<UserInfo>();
        PurchaseRewards.Claim(player, PurchaseRewards.First, account.FirstPurchase);
        account.FirstPurchase = (int)OnceStateType.Received;
        return account;
    }
}
