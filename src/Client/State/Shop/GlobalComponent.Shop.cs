using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The shop's shelves.
public sealed partial class GlobalComponent
{
    public ShopInfo ShopInfo { get; private set; } = new();

    /// <summary>The festivals of the chests.</summary>
    public SuperGachaActivityList SuperGachaInfo { get; private set; } = new();

    /// <summary>Buys a row of the shop's gold.</summary>
    /// <param name="callBack">Called when it was bought.</param>
    public async Task PrcBuyShopGold(int shopId, Action? callBack)
    {
        if (await Ask<ShopDailyGold>(C_SMsg.rpc_shop_daily_gold, shopId) is not { } gold)
            return;
        ShopInfo.ShopDailyGold = gold;
        callBack?.Invoke();
    }
}
