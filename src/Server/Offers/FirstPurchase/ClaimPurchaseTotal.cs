using System.Globalization;

namespace Gloamfield.Server.Offers.FirstPurchase;

/// <summary>The reward for what the player's orders add up to. They come strictly in order.</summary>
public sealed class ClaimPurchaseTotal() : Handler<int, UserInfo>(CallNames.rpc_recharge_award)
{
    public override UserInfo Handle(Player player, int id)
    {
        var account = player.Get<UserInfo>();
        var row = player.Tables.Row<DRAward>(id);
        var offered = account.RechargeAward ?? throw new CallRefused(err.PreNotFinish);
        var next = int.Parse(offered.AwardId, CultureInfo.InvariantCulture);
        Refuse.Unless(row.Id == next, row.Id < next ? err.AlreadyRecieved : err.PreNotFinish);
        PurchaseRewards.Claim(player, row.Id, offered.State);
        return account;
    }
}
