/*
 * Pays one Award row if the state passed in is ActiveUnclaimed, then replaces the player's
 * RechargeAward. ClaimFirstPurchase enters with First, ClaimPurchaseTotal with the row on offer.
 */
using System.Globalization;
using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Offers.FirstPurchase;

/// <summary>The rows of the Award table: each that is claimed puts the next on offer.</summary>
public static class PurchaseRewards
{
    public const int First = 1;

    public static void Claim(Player player, int id, int state)
    {
        Refuse.If(state == (int)OnceStateType.Received, err.AlreadyRecieved);
        Refuse.Unless(state == (int)OnceStateType.ActiveUnclaimed, err.PreNotFinish);
        player.Goods.Grant(player.Tables.Row<DRAward>(id).Content);

        // Ids may have gaps: after 3 comes 5 if there is no 4. Past the last row, its own id
        // stays, marked Received.
        var next = player.Tables.All<DRAward>().FirstOrDefault(row => row.Id > id);
        player.Get<UserInfo>().RechargeAward = new RechargeAward
        {
            AwardId = (next?.Id ?? id).ToString(CultureInfo.InvariantCulture),
            State = (int)(next == null ? OnceStateType.Received : OnceStateType.NotActive),
        };
        Store.CheckTopUpReward(player);
    }
}
