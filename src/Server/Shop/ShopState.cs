using Gloamfield.Server.Shop.Deals;

namespace Gloamfield.Server.Shop;

/// <summary>The player's shop. Each day brings new deals and clears the day's counts; what the chests owe him stays.</summary>
public sealed class ShopState : State<ShopInfo>
{
    protected override ShopInfo First(Player player) =>
        new() { ShopDailyGold = new(), DailyShop = new(), ShopNormalGacha = new(), ShopSuperGachaList = new() };

    protected override void NewDay(Player player, ShopInfo shop, Turn turn)
    {
        shop.ShopDailyGold = new ShopDailyGold { ResetTime = player.Now };
        shop.DailyShop = DailyDeals.ForNewDay(player);
        shop.ShopNormalGacha.ResetTime = player.Now;
        foreach (var chest in shop.ShopNormalGacha.NormalGachas.Values)
            (chest.DailyCount, chest.FreeTime) = (0, Math.Min(chest.FreeTime, player.Now)); // the clock may have gone back
        foreach (var chest in shop.ShopSuperGachaList.List.Values)
            (chest.ResetTime, chest.DailyCount) = (player.Now, 0);
    }
}
