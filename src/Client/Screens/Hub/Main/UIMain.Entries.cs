using Gloamfield.Engine.Templates;
using static Gloamfield.Client.Util.Const.Path;
using Dot = Gloamfield.Client.Ui.RedDotType;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The ways from the main screen into all features.</summary>
public sealed partial class UIMain
{
    public Template entryPrefab = null!;

    private readonly List<Entry> _entries = [];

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

    public void OpenLimitGiftsEntty() => Utils.UI.OpenUI(
        PrefabUI.UILimitedPacksList, new Utils.UIParameter.UILimitedPacksList { root = limit1.Transform, UpdatePage = limit1.FuncUpdate });

    /// <summary>The gift for the first purchase, and once that is claimed the rewards for their total.</summary>
    public void OnClickRefillSkilBtn()
    {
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
            windom.Open(FindButton("Menu")!.Transform);
        else
            windom.OnClickCloseBtn();
    }

    /// <param name="activity">The name under which the visit is reported.</param>
    private static void Enter(string screen, string activity, object? parameter = null)
    {
        ChannelLogic.GoogleEvent("activity_enter", ("activity_name", activity));
        Utils.UI.OpenUI(screen, parameter);
    }

    private void AddEntries()
    {
        Add(BattlePage.leftEntries,
            new("Entry_SignIn", "sign-in", Function.DailySignIn, [Dot.SignIn], OnClickSignIn),
            new("Entry_Tasks", "tasks", Function.DailyTasks, [Dot.Task], OnClickTaskBtn),
            new("Entry_WelcomeGifts", "newcomer", Function.NoviceSignIn, [Dot.NewbieSignIn], OnClickNewbieSignIn,
                Until: static () => Global.WelcomeGiftsEnd),
            new("Entry_FirstWeek", "seven-days", Function.SevenDays, [Dot.SevendaysChallenge], OnClickSevenDayChallenge,
                Until: static () => Global.FirstWeek.NextEnd(Utils.TimeHelp.CurTime)),
            new("Entry_Festival", "events", Function.ActivityRecharge, [Dot.ResidentActivity], OnClickResidentActivity, SpecialPara: -1),
            new("Entry_FilmRewards", "video", Function.None, [Dot.AdCumulative], OnClickSetupBtn),
            new("Entry_Passes", "battle-pass", Function.BattlePass, [Dot.BattlePass], OnClickLevelPack));
        Add(BattlePage.rightEntries,
            new("Entry_Menu", "menu", Function.None, [Dot.Email, Dot.FollowUs], OnClickEmailBtn),
            new("Entry_Offers", "offers", Function.LimitGift, [Dot.LimitGift], OpenLimitGiftsEntty,
                Until: static () => Global.ListedOffers.Min(static offer => (long?)offer.Gift.EndTime) ?? 0),
            new("Entry_FirstPurchase", "recharge", Function.RechargeAward, [Dot.FirstCharge], OnClickRefillSkilBtn,
                WordNow: static () => HasFirstPurchase ? "Entry_Regulars" : "Entry_FirstPurchase"),
            new("Entry_Baskets", "helpers", Function.DailyRechargeGift, [Dot.GiftBag], OnClickGiftBag),
            new("Entry_MonthCards", "month-card", Function.MonthCard, [Dot.MonthCard], OnClickMonthBtn),
            new("Entry_PiggyBank", "piggy-bank", Function.PiggyBank, [Dot.Bank], OnClickBankBtn,
                Until: static () => Global.CanBreakBank ? Global.UserBankInfo.EndTime : 0),
            new("Entry_Funds", "fund", Function.GrowthFund, [Dot.Fund], OnClickFundBtn));
        Add(BattlePage.leftOfStart,
            new MainEntry("Entry_Patrol", "patrol", Function.Patrol, [Dot.Patrol], OnClickPatrolBtn));
        Add(BattlePage.rightOfStart,
            new("Entry_DailyLevels", "daily-levels", Function.DailyLevel, [], OnClickEverydayActivities),
            new("Entry_Special", "special", Function.DailyChallenge, [], BattlePage.OnClickDailyChallenge));
        Add(BattlePage.sky,
            new MainEntry("Entry_LuckyRounds", "turntable", Function.CoiledRecharge, [Dot.CoiledRecharge], OnClickCoiledRecharge,
                Until: static () => Global.GetCoiledRechargeEndtime()));
        Add(windom.entries,
            new("Entry_Settings", "settings", Function.None, [], windom.OnClickSetupBtn),
            new("Entry_Mail", "mail", Function.None, [Dot.Email], windom.OnClickEmailBtn),
            new("Entry_FollowUs", "review", Function.Followup, [Dot.FollowUs], windom.OnClickJoinBtn),
            new("Entry_Notice", "notice", Function.None, [], windom.OnClickNoticeBtn));
        BattlePage.Island.Clicked += OnClickChapterBtn;
        BattlePage.Chests.Clicked += OnCLickChapterBox;
    }

    private void Add(SceneObject place, params ReadOnlySpan<MainEntry> lines)
    {
        foreach (var line in lines)
        {
            var entry = entryPrefab.Create<Entry>(place);
            line.Fill(entry);
            _entries.Add(entry);
        }
    }
}
