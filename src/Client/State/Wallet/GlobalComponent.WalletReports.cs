/*
 * Turns changes of the wallet into analytics events and properties. updateWallet calls
 * ReportWallet when _Wallet already holds the new totals but SetItems has not yet stored the new
 * item counts, so differences come from the old wallet copy and from what GetItemCount still
 * returns. Currencies go through ReportCurrency, food and followed items through EventItemChange;
 * both hand the difference to ReportChange and the new sum to ReportTotal. A login passes no old
 * wallet, so it tells totals and no changes.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// What analytics hear of the wallet.
public sealed partial class GlobalComponent
{
    /// <summary>The items whose counts are followed, by their names in analytics.</summary>
    private static readonly Dictionary<int, string> FollowedItems = new()
    {
        [Const.TalentCrystalID] = "talentCrystal",
        [Const.FoodId] = "PetFood",
        [Const.GoldKeyID] = "Goldkey",
        [Const.SliveryKeyID] = "Silverkey",
        [Const.CoinID] = "ResurrectionCoins",
    };

    public static void EventItemChange(int id, long count, long change)
    {
        // Ids that are not in FollowedItems end here, so a caller may pass any item.
        if (!FollowedItems.TryGetValue(id, out var name))
            return;
        ReportChange(name, count, change);
        ReportTotal(name, count);
    }

    /// <param name="before">None at a login, where nothing has changed.</param>
    /// <param name="items">New counts; the old ones still stand in the bag.</param>
    private void ReportWallet(UserWallet? before, Dictionary<int, long> items)
    {
        ReportCurrency("体力", "energy", before?.Energe, _Wallet.Energe);
        if (ReportCurrency("钻石", "diamond", before?.Gem, _Wallet.Gem))
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.each_user_accgreencoins, ("diamond", $"{_Wallet.Gem}"));
        if (ReportCurrency("金币", "goldcoins", before?.Gold, _Wallet.Gold))
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.each_user_acccoins, ("coins", $"{_Wallet.Gold}"));
        // A login stops here, before level and items are looked at. The super property of food is
        // set by hand because ReportTotal writes only the user property.
        if (before == null)
        {
            ReportTotal(FollowedItems[Const.FoodId], _Wallet.Food);
            ChannelLogic.SetStaticAnalyticsSuperProperties(AnalyticsSuperProperties.tmp_PetFood, $"{_Wallet.Food}");
            return;
        }

        if (before.Level != _Wallet.Level)
            ReportPlayerLevel((int)_Wallet.Level);
        if (before.Food != _Wallet.Food)
            EventItemChange(Const.FoodId, _Wallet.Food, _Wallet.Food - before.Food);
        // The server sends totals, so the change is the new count less the one in the bag: 12 now
        // and 9 before gives 3. After SetItems this would come out as 0.
        foreach (var (id, count) in items)
        {
            MDEvent_ItemChange(new ItemModel(id, int.CreateSaturating(count)), GetItemCount(id));
            EventItemChange(id, count, count - GetItemCount(id));
        }

        if (items.ContainsKey(Const.OfferwallID) && _Wallet.Gem > before.Gem)
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Offerwall_get, ("num", $"{_Wallet.Gem - before.Gem}"));
        // Must follow the currency reports, which read the reason. An update that leaves energy,
        // diamonds and gold alone keeps it for a later one.
        if ((before.Energe, before.Gem, before.Gold) != (_Wallet.Energe, _Wallet.Gem, _Wallet.Gold))
            SDKDefine.ClearReason();
    }

    private void ReportPlayerLevel(int level)
    {
        Milestone_NewUserLevel(level);
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.userLevel_up, ("userLevel_num", $"{level}"));
        ChannelLogic.SetStaticAnalyticsSuperProperties(AnalyticsSuperProperties.current_level, $"{level}");
        ChannelLogic.SetAnalyticsUserProperties(AnalyticsUserProperties.current_level, $"{level}", AnalyticsSetType.user_set);
    }

    /// <returns>Whether there was anything to tell.</returns>
    private static bool ReportCurrency(string title, string name, long? before, long total)
    {
        // A missing old value never equals the total, so a login passes this test and returns
        // true.
        if (before == total)
            return false;
        // Without an old value the difference is null and this block is skipped. From 100 to 70
        // the change is -30.
        if (total - before is { } change)
        {
            var reason = SDKDefine.CurResReason;
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.resource_change,
                ("reason", reason), ("resource_name", title), ("change_type", change > 0 ? "获取" : "消耗"), ("change_num", $"{change}"));
            ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.resources_get,
                ("resources", title), ("change_reason", reason), ("change_amount", $"{change}"));
            ReportChange(name, total, change);
        }

        ReportTotal(name, total);
        return true;
    }

    private static void ReportChange(string name, long total, long change)
    {
        ChannelLogic.SetStaticAnalyticsSuperProperties($"tmp_{name}", $"{total}");
        // The difference is added with its sign: a change of 50 diamonds adds 50 to
        // total_diamondGet_num, one of -30 adds -30 to total_diamondCme_num.
        ChannelLogic.SetAnalyticsUserProperties($"total_{name}{(change > 0 ? "Get" : "Cme")}_num", $"{change}", AnalyticsSetType.user_add);
    }

    private static void ReportTotal(string name, long total) =>
        ChannelLogic.SetAnalyticsUserProperties($"tmp_{name}", $"{total}", AnalyticsSetType.user_set);
}
