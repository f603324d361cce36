using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The main screen's page of the shop: one long stall whose sections appear as their functions open.</summary>
public sealed class ShopPage : BaseMainPage
{
    private const float ScrollTime = 0.5f;
    private const float BelowAwning = 110; // where a section comes to rest, from the top of the view
    private const float InTheMiddle = 450; // with the whole chest above it

    public ScrollView scroll = null!;
    public ChapterGift chaptergift = null!;
    public SupplyBox timelessSupplybox = null!;
    public SupplyBox[] normalBox = null!;
    public DailyShop dailyshop = null!;
    public SupplyBox petSupplybox = null!;
    public RefillShop diamond = null!;
    public RefillShop gold = null!;

    public override UIMain.PageType CurPage => UIMain.PageType.Shop;

    private static GlobalComponent Global => ClientEntry.Global;

    public override void OnSelected()
    {
        RefreshGoldShop();
        SkipPosition(StoreType.ChapterGift, IsAni: false);
    }

    public override void OnUncovered() => RefreshGoldShop();

    public override void SkipTo(int section) => SkipPosition((StoreType)section, IsAni: true);

    /// <summary>Every section shows how things stand: whatever is bought in one changes what the player can afford in the others.</summary>
    public void RefreshGoldShop()
    {
        chaptergift.UpdateChapterGiftList();
        timelessSupplybox.InitInfo();
        Array.ForEach(normalBox, static box => box.InitInfo());
        diamond.UpdateChapterGiftList();
        if (Shows(dailyshop, Function.DailyStore))
            dailyshop.UpdateDailyShoptList();
        if (Shows(petSupplybox, Function.Pet))
            petSupplybox.InitInfo();
        if (Shows(gold, Function.ShopGold))
            gold.UpdateChapterGiftList();
        RedDotManage.Instance.UpdateRedHot(RedDotType.Shop);
    }

    /// <summary>Scrolls to a section; without motion only back to the top, unless the tutorial waits at the chest.</summary>
    public void SkipPosition(StoreType type, bool IsAni)
    {
        if (!IsAni && StopScroll.ScrollToGuide())
            (type, IsAni) = (StoreType.NormalSupplyBox, true);
        if (!IsAni)
        {
            Global.ReceiveInfo.AddMask(ReceiveInfo.GemsMask);
            Global.RefreshWalle();
            scroll.ScrollTo(Vector2.Zero);
            return;
        }

        scroll.Rect.Refresh();
        scroll.ScrollTo(new Vector2(0, type switch
        {
            StoreType.Diamond => GetPosition(diamond.Transform, BelowAwning),
            StoreType.Gold => scroll.Limit.Y,
            StoreType.DailyShop when dailyshop.Object.Active => GetPosition(dailyshop.Transform, BelowAwning),
            StoreType.TimelessSupplyBox => GetPosition(timelessSupplybox.Transform, BelowAwning),
            StoreType.NormalSupplyBox => GetPosition(normalBox[0].Transform, InTheMiddle),
            _ => 0,
        }), ScrollTime);
    }

    protected override void OnWoken() => dailyshop.RefreshPage = diamond.RefreshPage = gold.RefreshPage = RefreshGoldShop;

    private static bool Shows(Component section, Function function) => section.Object.Active = Global.FuncUnLock(function);

    /// <summary>How far to scroll for a section to stand so far below the top of the view.</summary>
    private float GetPosition(Transform section, float offset) =>
        Math.Clamp(scroll.Content.WorldArea.Max.Y - ((UiRect)section).WorldArea.Max.Y - offset, 0, scroll.Limit.Y);
}
