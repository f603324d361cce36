namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    public bool IsShop() => Global.FuncUnLock(Function.Shop) && (HasFreeDiamonds() || HasFreeGold() || HasChestToOpen());

    private static bool HasFreeDiamonds() => Global.FuncUnLock(Function.DailyStore)
        && Global.ShopInfo.DailyShop?.ShopItems.GetValueOrDefault(Shelves.DiamondSlot) is { } gift
        && Utils.Table.Load<DRDailyShop>(gift.ShopId) is { } slot && Shelves.TakesLeft(gift, slot, Global.Perks) > 0;

    private static bool HasFreeGold() => Global.FuncUnLock(Function.ShopGold) && ShopRows(StoreType.Gold)
        .Any(static pack => Shelves.FreeGoldLeft(pack, Global.ShopInfo, Global.Perks, Utils.TimeHelp.CurTime) > 0);

    private static bool HasChestToOpen() => ShopRows(StoreType.NormalSupplyBox)
        .Where(static (row, i) => Global.GetItemCount(row.ItemId) > 0 || Global.GetChestFreeTime(row, i + 1) <= Utils.TimeHelp.CurTime)
        .Any(static row => Global.GetChest(row).DrawsLeft > 0);

    private static IEnumerable<DRShop> ShopRows(StoreType type) => Utils.Table.LoadAll<DRShop>().Where(row => row.Type == (int)type);
}
