/*
 * Returns the daily shop as kept in the player's ShopInfo, without rolling anything.
 */
namespace Gloamfield.Server.Shop.Deals;

/// <summary>Today's deals.</summary>
public sealed class ReadDailyShop() : Handler<Nothing, DailyShop>(CallNames.rpc_daily_shop_info)
{
    public override DailyShop Handle(Player player, Nothing request) => player.Get<ShopInfo>().DailyShop;
}
