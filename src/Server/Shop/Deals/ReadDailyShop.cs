namespace Gloamfield.Server.Shop.Deals;

/// <summary>Today's deals.</summary>
[Call(CallNames.rpc_daily_shop_info, Reads = true)]
public sealed class ReadDailyShop : ICall<Nothing, DailyShop>
{
    public DailyShop Handle(Player player, Nothing request) => player.Get<ShopInfo>().DailyShop;
}
