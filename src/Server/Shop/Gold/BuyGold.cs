using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Shop.Gold;

/// <summary>Hours of patrol as gold: for diamonds, and the smallest pack a few times a day for nothing.</summary>
public sealed class BuyGold() : Handler<int, ShopDailyGold>(CallNames.rpc_shop_daily_gold)
{
    public override ShopDailyGold Handle(Player player, int packId)
    {
        var pack = player.Tables.Row<DRShop>(packId);
        Refuse.Unless(pack.Type == (int)StoreType.Gold, err.IllegalShop);

        var shop = player.Get<ShopInfo>();
        if (Shelves.FreeGoldLeft(pack, shop, player.Perks, player.Now) > 0)
            shop.ShopDailyGold.FreeCounts[pack.Id] = Shelves.TakenToday(pack, shop, player.Now) + 1;
        else
            player.Goods.Take(ItemIds.Diamonds, (int)pack.Price);
        player.Goods.Grant(ItemIds.Gold, Patrol.Gold(player.PatrolRow, player.Perks.PatrolBonus, hours: pack.ShopNum));
        return shop.ShopDailyGold;
    }
}
