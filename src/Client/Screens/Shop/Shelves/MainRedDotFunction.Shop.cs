/*
 * Answers whether the shop has something worth pointing out: a gift, free gold, a chest that can
 * be opened, or a deal for idle gold. It reads the shared global state and the tables and changes
 * nothing. Each question starts with a function's unlock or is asked only behind one.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    public bool IsShop() => Global.FuncUnLock(Function.Shop) && (HasGift() || HasFreeGold() || HasChestToOpen());

    /// <summary>
    /// A null DailyShop gives null here, and the comparison with true makes that a no.
    /// </summary>
    public bool HasDealForIdleGold() =>
        Global.FuncUnLock(Function.DailyStore) && Global.ShopInfo.DailyShop?.ShopItems.Values.Any(IsForIdleGold) == true;

    /// <summary>The day's deal costs gold, and the player would keep as much as he pays.</summary>
    public bool IsForIdleGold(DailyShopItem deal) =>
        Utils.Table.Load<DRDailyShop>(deal.ShopId) is { Type: (int)CurrencyType.Gold } slot
        && Shelves.TakesLeft(deal, slot, Global.Perks) > 0 && Global._Wallet.Gold >= 2 * Shelves.Price(deal);

    private static bool HasGift() => Global.FuncUnLock(Function.DailyStore)
        && Global.ShopInfo.DailyShop?.ShopItems.GetValueOrDefault(Shelves.DiamondSlot) is { } gift
        && Utils.Table.Load<DRDailyShop>(gift.ShopId) is { } slot && Shelves.TakesLeft(gift, slot, Global.Perks) > 0
        && (Shelves.TakesWithoutFilm(gift, slot, Global.Perks) > 0 || Global.CanWatchForDeal(slot));

    private static bool HasFreeGold() => Global.FuncUnLock(Function.ShopGold) && ShopRows(StoreType.Gold).Any(static pack =>
    {
        // The clock is read once, so both counts below are judged at the same moment.
        var (shop, perks, now) = (Global.ShopInfo, Global.Perks, Utils.TimeHelp.CurTime);
        return Shelves.FreeGoldLeft(pack, shop, perks, now) > 0
            && (Shelves.GoldWithoutFilm(pack, shop, perks, now) > 0 || Global.CanWatchForGold());
    });

    /// <summary>
    /// The rows are filtered by type before they are numbered, so i + 1 is the chest's place among
    /// its kind, from 1, as SupplyBox.index counts.
    /// </summary>
    private static bool HasChestToOpen() => ShopRows(StoreType.NormalSupplyBox)
        .Where(static (row, i) => Global.GetItemCount(row.ItemId) > 0 || Global.GetChestFreeTime(row, i + 1) <= Utils.TimeHelp.CurTime)
        .Any(static row => Global.GetChest(row).DrawsLeft > 0);

    private static IEnumerable<DRShop> ShopRows(StoreType type) => Utils.Table.LoadAll<DRShop>().Where(row => row.Type == (int)type);
}
