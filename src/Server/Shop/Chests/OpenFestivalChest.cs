namespace Gloamfield.Server.Shop.Chests;

/// <summary>One draw or ten from the Festival Chest. In each festival the first ten that are paid in diamonds cost less.</summary>
public sealed class OpenFestivalChest() : Handler<ReqSuperGacha, RetSuperGachaActivity>(CallNames.rpc_super_gacha_activity)
{
    public override RetSuperGachaActivity Handle(Player player, ReqSuperGacha request)
    {
        var opening = new Opening(player, request.ShopId, request.Count);
        Refuse.Unless(opening.Chest.Row == ChestFestival.RowIn(player.Tables), err.IllegalShop);
        var festival = opening.Chest.Festival ?? throw new CallRefused(err.OutDate);

        if (opening.Pay() == ItemIds.Diamonds && request.Count == Chest.Ten)
            festival.FirstTenBox = false;
        festival.DailyCount += request.Count;
        var rewards = opening.Draw(festival.BuyCounts);
        return new RetSuperGachaActivity { SuperGachaActivity = player.Get<SuperGachaActivityList>(), Rewards = { rewards } };
    }
}
