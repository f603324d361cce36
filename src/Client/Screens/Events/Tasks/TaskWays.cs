using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>Where a Go button leads: to the page that the task's row names, and on to the very place where it is done.</summary>
public static class TaskWays
{
    /// <param name="jump">A <see cref="SkipType"/>; with any other the screens only close.</param>
    /// <param name="kind">What the task counts.</param>
    public static void Go(int jump, int kind)
    {
        var deed = (TaskMainType)kind;
        var page = (SkipType)jump switch
        {
            SkipType.Main when deed == TaskMainType.PassChallengeLevelCount => UIMain.PageType.Challenge,
            SkipType.Main => UIMain.PageType.Battle,
            SkipType.Shop => UIMain.PageType.Shop,
            SkipType.Equip => UIMain.PageType.Equip,
            SkipType.Talent => UIMain.PageType.Talent,
            _ => UIMain.Current?.curPage ?? UIMain.PageType.Battle,
        };
        UIMain.Jump(page, page == UIMain.PageType.Shop ? (int)ShelfOf(deed) : UIMain.NoSection);
        if (page == UIMain.PageType.Battle && EntryOf(deed) is { } entry)
            UIMain.Current?.FindButton(entry)?.Click();
    }

    /// <summary>To the diamond packs.</summary>
    public static void GoTopUp() => Go((int)SkipType.Shop, (int)TaskMainType.PurchaseCount);

    /// <summary>To the chests.</summary>
    public static void GoSpend() => Go((int)SkipType.Shop, (int)TaskMainType.CostGemCount);

    private static StoreType ShelfOf(TaskMainType deed) => deed switch
    {
        TaskMainType.DailyShopBuyCount => StoreType.DailyShop,
        TaskMainType.PurchaseCount => StoreType.Diamond,
        _ => StoreType.NormalSupplyBox,
    };

    private static string? EntryOf(TaskMainType deed) => deed switch
    {
        TaskMainType.PatrolGainCount or TaskMainType.QuickPatrolGainCount or TaskMainType.PatrolGetGoldCount => "Patrol",
        TaskMainType.DailyLevelCount => "DailyLevels",
        TaskMainType.DailyChallengeCount => "Special",
        _ => null,
    };
}
