namespace Gloamfield.Server.Shop.Deals;

/// <summary>Other deals for a film. What is given away stays as it is, or it could be taken again and again.</summary>
public sealed class RefreshDeals() : Handler<Nothing, DailyShop>(CallNames.rpc_daily_shop_refresh)
{
    public override DailyShop Handle(Player player, Nothing request)
    {
        var shop = player.Get<ShopInfo>().DailyShop;
        Refuse.If(shop.RefreshTimes < 1, err.TimesMaxLimit);

        shop.RefreshTimes--;
        foreach (var slot in player.Tables.All<DRDailyShop>())
        {
            if (Shelves.Currency(slot) != 0 && shop.ShopItems.ContainsKey(slot.Position))
                shop.ShopItems[slot.Position] = DailyDeals.Roll(player, slot);
        }

        return shop;
    }
}
