using static Gloamfield.Client.Util.Utils.Game;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Where the player is between battles: five pages side by side, below the top bar and above their menu.</summary>
public sealed partial class UIMain : UIDisplay
{
    public const int NoSection = -1;

    private const float ReturnDelay = 0.1f;

    /// <summary>How each page is reported, in the order of <see cref="PageType"/>.</summary>
    private static readonly (string Plate, AnalyticsPageAtt Page)[] Reports =
    [
        ("商店", AnalyticsPage.Shop),
        ("装备", AnalyticsPage.Equipment),
        ("战斗", AnalyticsPage.Main),
        ("挑战", AnalyticsPage.Challenges),
        ("天赋", AnalyticsPage.Talents),
    ];

    public MenuButtonGroup btnGroup = null!;
    public BaseMainPage[] pages = null!;
    public TopPrefab top = null!;
    public UIMainWindom windom = null!;

    private bool _isStale;

    public enum PageType { None = -1, Shop, Equip, Battle, Challenge, Talent, Count }

    /// <summary>The main screen, while it is open.</summary>
    public static UIMain? Current => Utils.UI.FindUI(Const.Path.PrefabUI.UIMain) as UIMain;

    public PageType curPage { get; private set; } = PageType.Battle;

    public BattlePage BattlePage => (BattlePage)pages[(int)PageType.Battle];

    protected override bool IsVital => true;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>Takes the player to a page from wherever he is: the screens above the main screen close.</summary>
    /// <param name="section">As for <see cref="Skip"/>.</param>
    public static void Jump(PageType page, int section = NoSection)
    {
        if (Current is not { } main)
            return;
        foreach (var other in main.Object.Parent!.Children.ToList())
        {
            if (other != main.Object && other.Get<LogicUIBase>() is { IsNotice: false } screen)
                screen.CloseSelf();
        }

        main.Skip((int)page, section);
    }

    /// <summary>Goes to a page as a click on its button does.</summary>
    /// <param name="sub">A <see cref="StoreType"/> on the shop page, a <see cref="WayType"/> on the battle page.</param>
    public void Skip(int page, int sub)
    {
        btnGroup.SetSelectBtn(page);
        if ((int)curPage != page || sub <= 0)
            return;
        if (curPage != PageType.Battle)
            pages[page].SkipTo(sub);
        else if (sub == (int)WayType.DailyActivity)
            OnClickEverydayActivities();
        else if (sub == (int)WayType.DailyRechargeGift)
            OnClickGiftBag();
        else if (sub == (int)WayType.AdPrivilege)
            OnClickSetupBtn();
    }

    /// <summary>A button by its name in the templates or in the table of entries, such as "ShopBtn", "Start" or "Patrol".</summary>
    public UILogicButton? FindButton(string name)
    {
        var buttons = new List<UILogicButton>();
        Object.GetAllBelow(buttons, evenInactive: true);
        return buttons.Find(button => button.Object.Name == name);
    }

    /// <summary>It refreshes as soon as nothing lies above it.</summary>
    public void MarkStale() => _isStale = true;

    /// <summary>Everything looks again at the player's state. It does so by itself when a screen above it has closed.</summary>
    public void Refresh()
    {
        _isStale = false;
        Global.RefreshWalle();
        btnGroup.Refresh();
        RefreshEntries();
        pages[(int)curPage].OnUncovered();
    }

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        if (!IsTopActive)
        {
            MarkStale(); // what lies there may change anything
            return;
        }

        if (_isStale && !Utils.UI.IsOpen(Const.Path.PrefabUI.UIAwardAnimation)) // counters wait for what flies to them
            Refresh();
        UpdatePopUI();
    }

    /// <summary>There is nothing behind this screen: going back leads to Start.</summary>
    protected internal override void OnClickBackGround()
    {
        if (HasWindow)
            CloseWindows();
        else if (curPage != PageType.Battle)
            btnGroup.SetSelectBtn((int)PageType.Battle);
        else
            BattlePage.UpdateObj(isnormal: true);
    }

    protected override void PlayOpenSound() { }

    protected override void OnInitDisplay()
    {
        ReportOpening();
        AddEntries();
        this.Listen(() => GlobalComponent.NewDay += Refresh, () => GlobalComponent.NewDay -= Refresh);
        btnGroup.OnClickEvent = OnClickPage;
        btnGroup.UpdateAllButton((int)curPage, atOnce: true);
        ShowOnlyCurrentPage();
        InitPopUI();
        InitPage();
        Features.All<IMainOpening>().ForEach(feature => feature.OnMainOpened(this));
    }

    private static void ReportOpening()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Main);
        if (StandaloneGame.FirstEnter)
            ChannelLogic.SetAnalyticsUserProperties("last_login_time", Utils.TimeHelp.TimeToUTCFullString(0), "user_set");
        StandaloneGame.FirstEnter = false;
    }

    /// <summary>Leads back to where the last battle was started.</summary>
    private void InitPage()
    {
        switch (ReturnPage)
        {
            case BattleReturnPage.Challenge:
                btnGroup.SetSelectBtn((int)PageType.Challenge);
                break;
            case BattleReturnPage.DailyChallenge:
                BattlePage.Goto();
                break;
            case BattleReturnPage.DailyGold:
                Utils.UI.OpenUI(Const.Path.PrefabUI.UIEverydayActivities);
                break;
            case BattleReturnPage.Pet:
                SkipSoon(PageType.Equip, NoSection, Const.Path.PrefabUI.UIPetInfo);
                break;
            case BattleReturnPage.Equip:
                SkipSoon(PageType.Equip, NoSection);
                break;
            case BattleReturnPage.Shop:
                SkipSoon(PageType.Shop, (int)StoreType.TimelessSupplyBox);
                break;
        }

        ReturnPage = BattleReturnPage.Normal;
    }

    private void SkipSoon(PageType page, int section, string? screen = null) =>
        ClientEntry.Scheduler!.SchedulerTrigger(ReturnDelay, this, _ =>
        {
            Skip((int)page, section);
            if (screen != null)
                Utils.UI.OpenUI(screen);
        });

    private void OnClickPage(int index)
    {
        CloseWindows();
        var before = curPage;
        curPage = (PageType)index;
        if (curPage != before)
            UpdatePage(before);
        top.ChangeBtn(istalent: curPage == PageType.Talent);
    }

    private void UpdatePage(PageType before)
    {
        ShowOnlyCurrentPage();
        UpdateBtnEvent();
        var side = curPage > before ? 1 : -1;
        pages[(int)before].SlideOut(-side);
        pages[(int)curPage].SlideIn(side, OnArrived);
    }

    private void OnArrived()
    {
        pages[(int)curPage].OpenFor(ClientEntry.Guide.NextStep);
        ClientEntry.Guide.CheckPageGuide();
    }

    private void ShowOnlyCurrentPage()
    {
        foreach (var page in pages)
        {
            Stage.Tweens.Kill(page, BaseMainPage.Sliding);
            if (page.CurPage == curPage)
                page.ShowPage();
            else
                page.HidePage();
        }
    }

    private void UpdateBtnEvent()
    {
        ClientEntry.Guide.GetPageGuide();
        var (plate, page) = Reports[(int)curPage];
        ChannelLogic.GoogleEvent("plate_enter", ("plate_name", plate));
        ChannelLogic.GoogleEvent("logout_placement", ("default", plate));
        ChannelLogic.SendAnalyticsPageEvent(page);
        if (curPage == PageType.Shop)
        {
            ChannelLogic.SendAnalyticsEvent(
                AnalyticsEvent.GamePpropsPurchases_show, ("GamePpropsPageID", page.ID), ("GamePpropsPageName", page.Name));
        }

        if (curPage == PageType.Battle)
            RefreshEntries();
        btnGroup.Refresh();
        pages[(int)curPage].OnSelected();
    }
}
