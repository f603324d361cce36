using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The shop's shelves: the day's deals, gold, diamonds and supplies. Callbacks without a verdict are called only on success.
public sealed partial class GlobalComponent
{
    public ShopInfo ShopInfo { get; private set; } = new();

    public async Task<DailyShop?> RpcDailyShopInfo(Action? callBack = null) =>
        TakeDailyShop(await Ask(C_SMsg.rpc_daily_shop_info, locks: false), callBack);

    /// <summary>Other deals, after a film.</summary>
    public async Task<DailyShop?> PrcAdsDailyShop(Action? callBack) =>
        TakeDailyShop(await Ask(C_SMsg.rpc_daily_shop_refresh, locks: false), callBack);

    /// <param name="pos">The slot's position.</param>
    /// <param name="callBack">Hears whether it was bought, and else why not.</param>
    public async Task<DailyShop?> PrcBuyDailyShop(int pos, Action<bool, string> callBack)
    {
        SDKDefine.SetReason(SDKDefine.CR_ShopDaily);
        var deals = await Ask(C_SMsg.rpc_daily_shop_buy, pos, failed: fault => callBack(false, fault.Message));
        return TakeDailyShop(deals, () => callBack(true, ""));
    }

    public async Task<ShopDailyGold?> PrcBuyShopGold(int shopId, Action? callBack)
    {
        SDKDefine.SetReason(SDKDefine.CR_ShopBuyCold);
        if (await Ask(C_SMsg.rpc_shop_daily_gold, shopId) is not { } gold)
            return null;
        ShopInfo.ShopDailyGold = gold;
        callBack?.Invoke();
        return gold;
    }

    /// <summary>Orders diamonds without asking the player. Screens go through <see cref="BuyWithMoney"/>.</summary>
    /// <returns>The reply, which says nothing; none when the server did not do it.</returns>
    public async Task<string?> PrcBuyShopGems(int shopId, Action? callBack)
    {
        if (!await Tell(C_SMsg.rpc_shop_buy, shopId))
            return null;
        callBack?.Invoke();
        return "";
    }

    /// <summary>Orders supplies for the road without asking the player. Screens go through <see cref="BuyWithMoney"/>.</summary>
    /// <param name="callBack">Hears whether they were bought, and else why not.</param>
    public async Task PrcBuyShopLevel(int shopId, Action<bool, string> callBack)
    {
        if (!await Tell(C_SMsg.rpc_shop_level_buy, shopId, failed: fault => callBack(false, fault.Message)))
            return;
        if (!ShopInfo.ShopLevelBuys.Contains(shopId))
            ShopInfo.ShopLevelBuys.Add(shopId);
        callBack(true, "");
    }

    [InitialRequest(12)]
    private Task ReadDailyShop() => RpcDailyShopInfo();

    private DailyShop? TakeDailyShop(DailyShop? deals, Action? callBack)
    {
        if (deals == null)
            return null;
        ShopInfo.DailyShop = deals;
        callBack?.Invoke();
        return deals;
    }
}
