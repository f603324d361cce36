/*
 * Checks the chest, takes the price and draws, with the day's draws and the promise counts kept by
 * shop row in ShopInfo.
 */
namespace Gloamfield.Server.Shop.Chests;

/// <summary>One draw or ten from the Gloam Chest or the Pet Basket.</summary>
public sealed class OpenFineChest() : Handler<ReqSuperGacha, RetSuperGacha>(CallNames.rpc_shop_super_gacha)
{
    public override RetSuperGacha Handle(Player player, ReqSuperGacha request)
    {
        var opening = new Opening(player, request.ShopId, request.Count);
        // Place 1 admits only the first row of a type, so a later festival row is refused here.
        Refuse.If(opening.Chest.IsPlain || opening.Place != 1, err.IllegalShop);
        opening.Pay();

        var all = player.Get<ShopInfo>().ShopSuperGachaList;
        all.List.TryAdd(request.ShopId, new ShopSuperGacha { ResetTime = player.Now });
        var record = all.List[request.ShopId];
        record.DailyCount += request.Count;
        return new RetSuperGacha { ShopSuperGacha = all, Rewards = { opening.Draw(record.BuyCounts) } };
    }
}
