using Gloamfield.Client.Framework;
using Gloamfield.Client.Platform;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;
using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Shared.Tables.TableDefine;
using Dot = Gloamfield.Client.Ui.RedDotType;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The ways from the main screen into all features. What only a feature knows, it says in an <see cref="EntryRule"/>.</summary>
public sealed partial class UIMain
{
    public Template entryPrefab = null!;

    private readonly List<Entry> _entries = [];
    private Dictionary<string, EntryRule> _rules = [];

    /// <summary>The gate of the way to limited offers.</summary>
    public CheckFuncOpen limit1 => FindButton("Offers")!.Get<CheckFuncOpen>()!;

    public void OnClickSignIn() => Enter(PrefabUI.UISignIn, "签到");

    public void OnClickTaskBtn() => Enter(PrefabUI.UITask);

    public void OnClickNewbieSignIn() => Enter(PrefabUI.UINewbie);

    public void OnClickSevenDayChallenge() => Enter(PrefabUI.UISevenDayChallenge, "七日挑战");

    public void OnClickResidentActivity() => Enter(PrefabUI.UIResidentActivity);

    /// <summary>The rewards for films.</summary>
    public void OnClickSetupBtn() => Enter(PrefabUI.UIAdCumulative);

    public void OnClickLevelPack() => Enter(PrefabUI.UILevelPack);

    /// <summary>The side window, in which the mail is.</summary>
    public void OnClickEmailBtn() => OpenWindom(true);

    public void OpenLimitGiftsEntty() => Enter(PrefabUI.UILimitedPacksList);

    public void OnClickRefillSkilBtn() => Enter(PrefabUI.UIRefillSkip, "首冲");

    public void OnClickGiftBag() => Enter(PrefabUI.UIGiftBag, "礼包");

    public void OnClickMonthBtn() => Enter(PrefabUI.UIMonthlyPass, "月卡");

    public void OnClickBankBtn() => Enter(PrefabUI.UIBank, "金猪");

    public void OnClickFundBtn() => Enter(PrefabUI.UIFund, "基金");

    public void OnClickPatrolBtn() => Enter(PrefabUI.UIPatrol);

    public void OnClickEverydayActivities() => Enter(PrefabUI.UIEverydayActivities, "每日活动");

    public void OnClickCoiledRecharge() => Enter(PrefabUI.UICoiledRecharge);

    public void OnClickChapterBtn() => Enter(PrefabUI.UIChapter);

    public void OnCLickChapterBox() => Enter(PrefabUI.UIChapterBox);

    public void OpenWindom(bool isshow)
    {
        if (isshow)
            windom.Open(FindButton("Menu")!.Transform);
        else
            windom.OnClickCloseBtn();
    }

    /// <summary>Opens a feature's screen, in the way that its rule says if it has one.</summary>
    /// <param name="activity">The name under which the visit is reported.</param>
    public void Enter(string screen, string? activity = null)
    {
        if (activity != null)
            ChannelLogic.GoogleEvent("activity_enter", ("activity_name", activity));
        if (_rules.TryGetValue(screen, out var rule))
            rule.Open(this);
        else
            Utils.UI.OpenUI(screen);
    }

    private void AddEntries()
    {
        _rules = Features.All<EntryRule>().ToDictionary(static rule => rule.Screen);
        Add(BattlePage.leftEntries,
            new("Entry_SignIn", "sign-in", Function.DailySignIn, [Dot.SignIn], PrefabUI.UISignIn, OnClickSignIn),
            new("Entry_Tasks", "tasks", Function.DailyTasks, [Dot.Task], PrefabUI.UITask, OnClickTaskBtn),
            new("Entry_WelcomeGifts", "newcomer", Function.NoviceSignIn, [Dot.NewbieSignIn], PrefabUI.UINewbie, OnClickNewbieSignIn),
            new("Entry_FirstWeek", "seven-days", Function.SevenDays, [Dot.SevendaysChallenge],
                PrefabUI.UISevenDayChallenge, OnClickSevenDayChallenge),
            new("Entry_Festival", "events", Function.ActivityRecharge, [Dot.ResidentActivity],
                PrefabUI.UIResidentActivity, OnClickResidentActivity, -1),
            new("Entry_FilmRewards", "video", Function.None, [Dot.AdCumulative], PrefabUI.UIAdCumulative, OnClickSetupBtn),
            new("Entry_Passes", "battle-pass", Function.BattlePass, [Dot.BattlePass], PrefabUI.UILevelPack, OnClickLevelPack));
        Add(BattlePage.rightEntries,
            new("Entry_Menu", "menu", Function.None, [Dot.Email, Dot.FollowUs], null, OnClickEmailBtn),
            new("Entry_Offers", "offers", Function.LimitGift, [Dot.LimitGift], PrefabUI.UILimitedPacksList, OpenLimitGiftsEntty),
            new("Entry_FirstPurchase", "recharge", Function.RechargeAward, [Dot.FirstCharge], PrefabUI.UIRefillSkip, OnClickRefillSkilBtn),
            new("Entry_Baskets", "helpers", Function.DailyRechargeGift, [Dot.GiftBag], PrefabUI.UIGiftBag, OnClickGiftBag),
            new("Entry_MonthCards", "month-card", Function.MonthCard, [Dot.MonthCard], PrefabUI.UIMonthlyPass, OnClickMonthBtn),
            new("Entry_PiggyBank", "piggy-bank", Function.PiggyBank, [Dot.Bank], PrefabUI.UIBank, OnClickBankBtn),
            new("Entry_Funds", "fund", Function.GrowthFund, [Dot.Fund], PrefabUI.UIFund, OnClickFundBtn));
        Add(BattlePage.leftOfStart,
            new MainEntry("Entry_Patrol", "patrol", Function.Patrol, [Dot.Patrol], PrefabUI.UIPatrol, OnClickPatrolBtn));
        Add(BattlePage.rightOfStart,
            new("Entry_DailyLevels", "daily-levels", Function.DailyLevel, [], PrefabUI.UIEverydayActivities, OnClickEverydayActivities),
            new("Entry_Special", "special", Function.DailyChallenge, [],
                null, BattlePage.OnClickDailyChallenge, Needs: BattlePage.HasDailyChallenge));
        Add(BattlePage.sky,
            new MainEntry("Entry_LuckyRounds", "turntable", Function.CoiledRecharge, [Dot.CoiledRecharge],
                PrefabUI.UICoiledRecharge, OnClickCoiledRecharge));
        Add(windom.entries,
            new("Entry_Settings", "settings", Function.None, [], PrefabUI.UISetup, windom.OnClickSetupBtn),
            new("Entry_Mail", "mail", Function.None, [Dot.Email], PrefabUI.UIEmail, windom.OnClickEmailBtn),
            new("Entry_FollowUs", "heroes", Function.Followup, [Dot.FollowUs], PrefabUI.UIFollowUs, windom.OnClickJoinBtn),
            new("Entry_Notice", "notice", Function.None, [], PrefabUI.UINotice, windom.OnClickNoticeBtn));

        BattlePage.Island.Clicked += OnClickChapterBtn;
        BattlePage.Chests.Clicked += OnCLickChapterBox;
    }

    private void Add(SceneObject place, params ReadOnlySpan<MainEntry> lines)
    {
        foreach (var line in lines)
        {
            var entry = entryPrefab.Create<Entry>(place);
            line.Fill(entry, _rules.GetValueOrDefault(line.Screen ?? ""));
            _entries.Add(entry);
        }
    }
}
