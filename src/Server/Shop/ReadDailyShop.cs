/*
 * Answers with the deals in the player's shop state, or an empty DailyShop when unset.
 */
namespace Gloamfield.Server.Shop;

/// <summary>Today's goods.</summary>
[Call(CallNames.rpc_daily_shop_info, Reads = true)]
public sealed class ReadDailyShop : ICall<Nothing, DailyShop>
{
    public DailyShop Handle(Player player, Nothing request) => player.Get<ShopInfo>().DailyShop ?? new DailyShop();
}
