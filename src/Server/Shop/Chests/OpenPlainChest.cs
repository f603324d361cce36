/*
 * Opens a plain chest once, either free after a wait or for the price that Opening takes. A record
 * for each shop row in ShopInfo keeps the last free opening, the day's count and the promise
 * counts.
 */
namespace Gloamfield.Server.Shop.Chests;

/// <summary>One draw from the Barn or the Royal Chest: for a film, a key or diamonds. The very first of each is a chosen one.</summary>
public sealed class OpenPlainChest() : Handler<ReqNormalGacha, RetNormalGacha>(CallNames.rpc_shop_normal_gacha)
{
    private const int RoyalPlace = 2;

    public override RetNormalGacha Handle(Player player, ReqNormalGacha request)
    {
        var opening = new Opening(player, request.ShopId, draws: 1);
        Refuse.Unless(opening.Chest.IsPlain, err.IllegalShop);

        var all = player.Get<ShopInfo>().ShopNormalGacha;
        // TryAdd succeeds only while the chest has no record, so it creates the record and
        // recognises the first opening in one step.
        var isFirst = all.NormalGachas.TryAdd(request.ShopId, new NormalGacha());
        var record = all.NormalGachas[request.ShopId];
        if (request.Free)
            TakeFilm(player, opening, record);
        else
            opening.Pay();

        record.DailyCount++;
        if (opening.Place == RoyalPlace)
            player.Progress.Raise(TaskMainType.OpenLargeBoxCount);
        var rewards = opening.Draw(record.BuyCounts, isFirst ? FirstDrop(player.Tables, request.ShopId) : null);
        return new RetNormalGacha { ShopNormalGacha = all, Rewards = { rewards } };
    }

    private static void TakeFilm(Player player, Opening opening, NormalGacha record)
    {
        // Opening at exactly the time from FreeAt is allowed. A refusal comes before FreeTime
        // changes, so asking too early does not prolong the wait.
        Refuse.If(player.Now < opening.Chest.FreeAt(opening.Place, player.Perks, player.Tables.Constant), err.RequestTooOften);
        record.FreeTime = player.Now;
    }

    /// <summary>
    /// Null for other chests, which makes Draw roll the chest's own content.
    /// </summary>
    private static int? FirstDrop(GameTables tables, int shopId) =>
        shopId == tables.Constant(consts.FirstOpenBoxShopId) ? tables.Constant(consts.FirstOpenBoxDropId)
        : shopId == tables.Constant(consts.FirstOpenGoldenBoxShopId) ? tables.Constant(consts.FirstOpenGoldenBoxDropId)
        : null;
}
