/*
 * Builds the entry buttons of the main screen and holds what a click on them does. AddEntries
 * describes each button as a MainEntry; Add creates it from entryPrefab and collects it in
 * _entries. AddWindow does the same for a group: one button goes on the page and its lines go into
 * an EntryWindow, which joins _windows. Click handlers open a screen directly, or through Enter
 * when the visit is to be reported. The main screen's Refresh comes back through RefreshEntries,
 * while an unlocked function refreshes only the windows.
 */
using Gloamfield.Engine.Templates;
using static Gloamfield.Client.Util.Const.Path;
using Dot = Gloamfield.Client.Ui.RedDotType;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The ways from the main screen into all features.</summary>
public sealed partial class UIMain
{
    public Template entryPrefab = null!;

    /// <summary>What only runs for some time.</summary>
    public EntryWindow events = null!;

    /// <summary>What is sold, and the gifts that come with it.</summary>
    public EntryWindow market = null!;

    /// <summary>
    /// Holds the lines inside windows as well as the buttons on the page, so that one pass
    /// refreshes both.
    /// </summary>
    private readonly List<Entry> _entries = [];
    private readonly List<EntryWindow> _windows = [];

    /// <summary>Entries lie above the page.</summary>
    public bool HasWindow => _windows.Exists(static window => window.Object.Active);

    /// <summary>The gate of the way to limited offers.</summary>
    public CheckFuncOpen limit1 => FindButton("Offers")!.Get<CheckFuncOpen>()!;

    /// <summary>The gift for the first purchase is claimed.</summary>
    private static bool HasFirstPurchase => Global.UserInfo.FirstPurchase == (int)OnceStateType.Received;

    public void OnClickSignIn() => Enter(PrefabUI.UISignIn, "签到");

    public void OnClickTaskBtn() => Utils.UI.OpenUI(PrefabUI.UITask);

    public void OnClickNewbieSignIn() => Utils.UI.OpenUI(PrefabUI.UINewbie);

    public void OnClickSevenDayChallenge() => Enter(PrefabUI.UISevenDayChallenge, "七日挑战");

    public void OnClickResidentActivity() => Utils.UI.OpenUI(PrefabUI.UIResidentActivity);

    /// <summary>The rewards for films.</summary>
    public void OnClickSetupBtn() => Utils.UI.OpenUI(PrefabUI.UIAdCumulative);

    public void OnClickLevelPack() => Utils.UI.OpenUI(PrefabUI.UILevelPack);

    /// <summary>The side window, in which the mail is.</summary>
    public void OnClickEmailBtn() => OpenWindom(true);

    /// <summary>
    /// limit1 searches the buttons by name at each access, inactive ones included, and throws if
    /// there is no "Offers" button with a gate.
    /// </summary>
    public void OpenLimitGiftsEntty() => Utils.UI.OpenUI(
        PrefabUI.UILimitedPacksList, new Utils.UIParameter.UILimitedPacksList { root = limit1.Transform, UpdatePage = limit1.FuncUpdate });

    /// <summary>The gift for the first purchase, and once that is claimed the rewards for their total.</summary>
    public void OnClickRefillSkilBtn()
    {
        // Both screens are reported under this one name. An unclaimed first gift opens
        // UIRefillSkip; after that UIFirstPurchase opens while its award is unclaimed. With no
        // award, or with one already received, the click does nothing.
        const string activity = "首冲";
        if (!HasFirstPurchase)
            Enter(PrefabUI.UIRefillSkip, activity, new Utils.UIParameter.UIRefillSkip { Skip = Skip });
        else if (Global.UserInfo.RechargeAward is { State: not (int)OnceStateType.Received })
            Enter(PrefabUI.UIFirstPurchase, activity, new Utils.UIParameter.UIFirstPurchase { Skip = Skip });
    }

    public void OnClickGiftBag() => Enter(PrefabUI.UIGiftBag, "礼包");

    public void OnClickMonthBtn() => Enter(PrefabUI.UIMonthlyPass, "月卡");

    public void OnClickBankBtn() => Enter(PrefabUI.UIBank, "金猪", new Utils.UIParameter.UIBank());

    public void OnClickFundBtn() => Enter(PrefabUI.UIFund, "基金");

    public void OnClickPatrolBtn() => Utils.UI.OpenUI(PrefabUI.UIPatrol);

    public void OnClickEverydayActivities() => Enter(PrefabUI.UIEverydayActivities, "每日活动");

    public void OnClickCoiledRecharge() => Utils.UI.OpenUI(PrefabUI.UICoiledRecharge);

    public void OnClickChapterBtn() => Utils.UI.OpenUI(PrefabUI.UIChapter);

    public void OnCLickChapterBox() => Utils.UI.OpenUI(PrefabUI.UIChapterBox);

    public void OpenWindom(bool isshow)
    {
        if (isshow)
            windom.window.Open();
        else
            windom.OnClickCloseBtn();
    }

    /// <param name="activity">The name under which the visit is reported.</param>
    private static void Enter(string screen, string activity, object? parameter = null)
    {
        // The report goes out before the screen is opened, so it counts the click.
        ChannelLogic.GoogleEvent("activity_enter", ("activity_name", activity));
        Utils.UI.OpenUI(screen, parameter);
    }

    /// <summary>
    /// Must run once per opening: a second run would create the buttons again and double the clicks
    /// on island and chests. OnInitDisplay calls it before the first page is shown.
    /// </summary>
    private void AddEntries()
    {
        Add(BattlePage.leftEntries,
            new("Entry_SignIn", "sign-in", Function.DailySignIn, [Dot.SignIn], OnClickSignIn),
            new("Entry_Tasks", "tasks", Function.DailyTasks, [Dot.Task], OnClickTaskBtn));
        // The button of a window has no function or dots of its own; its lines carry them. Until
        // is a delegate, so an end time is read when it is asked for and not fixed here.
        AddWindow(BattlePage.leftEntries, new("Entry_Events", "events", Function.None, [], events.Open), events,
            new("Entry_WelcomeGifts", "newcomer", Function.NoviceSignIn, [Dot.NewbieSignIn], OnClickNewbieSignIn,
                Until: static () => Global.WelcomeGiftsEnd),
            new("Entry_FirstWeek", "seven-days", Function.SevenDays, [Dot.SevendaysChallenge], OnClickSevenDayChallenge,
                Until: static () => Global.FirstWeek.NextEnd(Utils.TimeHelp.CurTime)),
            new("Entry_Festival", "festival", Function.ActivityRecharge, [Dot.ResidentActivity], OnClickResidentActivity, SpecialPara: -1));
        // Two handlers share a name: OnClickEmailBtn of this class opens the side window, that of
        // windom opens the mail. Likewise OnClickSetupBtn of windom leads to the settings, but the
        // one here to the film rewards.
        AddWindow(BattlePage.rightEntries, new("Entry_Menu", "menu", Function.None, [], OnClickEmailBtn), windom.window,
            new("Entry_Settings", "settings", Function.None, [], windom.OnClickSetupBtn),
            new("Entry_Mail", "mail", Function.None, [Dot.Email], windom.OnClickEmailBtn),
            new("Entry_FollowUs", "review", Function.Followup, [Dot.FollowUs], windom.OnClickJoinBtn),
            new("Entry_Notice", "notice", Function.None, [], windom.OnClickNoticeBtn));
        // The button lasts until the earliest end among the offers: ends of 500 and 300 give 300.
        // The cast to a nullable makes Min return null for an empty list instead of throwing, and
        // that becomes 0.
        Add(BattlePage.rightEntries,
            new MainEntry("Entry_Offers", "offers", Function.LimitGift, [], OpenLimitGiftsEntty, // it is there while there are any
                Until: static () => Global.ListedOffers.Min(static offer => (long?)offer.Gift.EndTime) ?? 0));
        // The piggy bank has an end time only while it can be broken, otherwise 0. The word for
        // the first purchase follows the same HasFirstPurchase that chooses the screen in
        // OnClickRefillSkilBtn, so label and target change together.
        AddWindow(BattlePage.rightEntries, new("Entry_Market", "market", Function.None, [], market.Open), market,
            new("Entry_FilmRewards", "video", Function.None, [Dot.AdCumulative], OnClickSetupBtn),
            new("Entry_Passes", "battle-pass", Function.BattlePass, [Dot.BattlePass], OnClickLevelPack),
            new("Entry_Funds", "fund", Function.GrowthFund, [Dot.Fund], OnClickFundBtn),
            new("Entry_Baskets", "helpers", Function.DailyRechargeGift, [Dot.GiftBag], OnClickGiftBag),
            new("Entry_PiggyBank", "piggy-bank", Function.PiggyBank, [Dot.Bank], OnClickBankBtn,
                Until: static () => Global.CanBreakBank ? Global.UserBankInfo.EndTime : 0),
            new("Entry_FirstPurchase", "recharge", Function.RechargeAward, [Dot.FirstCharge], OnClickRefillSkilBtn,
                WordNow: static () => HasFirstPurchase ? "Entry_Regulars" : "Entry_FirstPurchase"),
            new("Entry_MonthCards", "month-card", Function.MonthCard, [Dot.MonthCard], OnClickMonthBtn));
        // A lone entry has to name its type: with a bare new(...) the compiler would take the
        // argument for the span itself.
        Add(BattlePage.leftOfStart,
            new MainEntry("Entry_Patrol", "patrol", Function.Patrol, [Dot.Patrol], OnClickPatrolBtn));
        Add(BattlePage.rightOfStart,
            new("Entry_DailyLevels", "daily-levels", Function.DailyLevel, [], OnClickEverydayActivities),
            new("Entry_Special", "special", Function.DailyChallenge, [], BattlePage.OnClickDailyChallenge));
        Add(BattlePage.sky,
            new MainEntry("Entry_LuckyRounds", "turntable", Function.CoiledRecharge, [Dot.CoiledRecharge], OnClickCoiledRecharge,
                Until: static () => Global.GetCoiledRechargeEndtime()));
        // Island and chests belong to the page already, so they only get their clicks and do not
        // join _entries.
        BattlePage.Island.Clicked += OnClickChapterBtn;
        BattlePage.Chests.Clicked += OnCLickChapterBox;
        this.Listen(() => Global.OnFuncUnLockEvent += RefreshWindows, () => Global.OnFuncUnLockEvent -= RefreshWindows);
        // Comes after the last AddWindow, since a window added later would miss this first
        // refresh.
        RefreshWindows();
    }

    /// <summary>
    /// Add returns what it has just created, so [0] is the page button that belongs to the window.
    /// The lines are created below window.entries instead of place.
    /// </summary>
    private void AddWindow(SceneObject place, MainEntry button, EntryWindow window, params ReadOnlySpan<MainEntry> lines)
    {
        window.Fill(Add(place, button)[0], Add(window.entries, lines));
        _windows.Add(window);
    }

    /// <summary>
    /// Returns only the new entries, in the order of the lines, while _entries goes on growing
    /// across calls.
    /// </summary>
    private List<Entry> Add(SceneObject place, params ReadOnlySpan<MainEntry> lines)
    {
        var added = new List<Entry>();
        foreach (var line in lines)
        {
            var entry = entryPrefab.Create<Entry>(place);
            line.Fill(entry);
            added.Add(entry);
        }

        _entries.AddRange(added);
        return added;
    }

    /// <summary>
    /// Runs on a full refresh and whenever the battle page is selected. Entries come first, so each
    /// window is refreshed after the lines in it.
    /// </summary>
    private void RefreshEntries()
    {
        _entries.ForEach(static entry => entry.Refresh());
        RefreshWindows();
    }

    private void RefreshWindows() => _windows.ForEach(static window => window.Refresh());

    /// <summary>
    /// Called on every click on a page button, and by going back while a window is open.
    /// </summary>
    private void CloseWindows() => _windows.ForEach(static window => window.Close());
}
