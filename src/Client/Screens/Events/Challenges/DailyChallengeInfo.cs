/*
 * Shows the day's special level in place of the ordinary one and leads into its battle. InitInfo
 * is the way in: it keeps the callback that leads back, draws from Global._DailyInfo and opens the
 * rules if that was last done on another day. From then on _DailyInfoUpdate runs Redraw, which
 * brings the tries up to date first and the level, rules and chests after them. The tries set
 * hasCount, which picks the visible button and decides whether a click enters the battle or offers
 * another try.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Client.Util.Utils.TimeHelp;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The Special of the Day on the battle page: today's rules, three chests for today's best, and the tries that are left.</summary>
public sealed class DailyChallengeInfo : Component
{
    public Label timeLabel = null!;
    public LevelIsland specialIsland = null!;
    public SceneObject rules = null!;
    public Template rule = null!;
    public BoxTrack track = null!;
    public Label tips = null!;
    public PriceButton normalBtn = null!;
    public PriceButton buyBtn = null!;
    public UILogicButton returnBtn = null!;

    private readonly Copies<DailyRuleCard> _rules = new();
    /// <summary>
    /// In the order of the chests on the track, because the index from BoxClicked is looked up
    /// here.
    /// </summary>
    private List<DailyChallengeBox> dailyChallengeBoxs = [];
    private Action? _callback;
    private bool hasCount;
    /// <summary>
    /// The second that the countdown shows now; it spares OnUpdated from writing the label again
    /// within the same second.
    /// </summary>
    private long _shownSecond;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>
    /// Null when no row fits today. Redraw then stops after the tries, and Enter logs a warning and
    /// stays.
    /// </summary>
    private static DRLevelSpecialTime? TimeTable => Utils.Game.GetLevelSpecialTime(LevelType.DailyChallenge);

    private static int EnergyCost => Const.GetTableConst(ConstType.DailyChallengeEnergyCost);

    private static int TryPrice => Const.GetTableConst(ConstType.DailyChallengeGemBuyCost);

    /// <summary>It has come into view, in place of the level.</summary>
    /// <param name="back">Brings the level back.</param>
    public void InitInfo(Action back)
    {
        (_callback, hasCount) = (back, true);
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.DailyChallenge);
        Redraw(Global._DailyInfo);
        if (AnotherDay(Global.BuffInfoWindow))
            OpenBuffInfo();
    }

    public void OnClickChallengeBtn()
    {
        if (hasCount)
            Enter();
        else
            OfferTry();
    }

    public void OnClickReturnBtn() => _callback?.Invoke();

    protected override void OnWoken()
    {
        normalBtn.OnClick = buyBtn.OnClick = OnClickChallengeBtn;
        returnBtn.Clicked += OnClickReturnBtn;
        // The list is read at the click, not when the handler is added, so this keeps working
        // after Redraw has put a new list in its place.
        track.BoxClicked += index => dailyChallengeBoxs[index].OnClickBox(track.BoxAt(index));
        this.Listen(() => GlobalComponent._DailyInfoUpdate += Redraw, () => GlobalComponent._DailyInfoUpdate -= Redraw);
    }

    protected override void OnUpdated(float seconds)
    {
        if (_shownSecond == CurTime)
            return;
        _shownSecond = CurTime;
        timeLabel.SetText("dailychallenge_refresh_countdown", CountDownFullTimeToString(GetAfterDawnTime() - CurTime));
    }

    /// <summary>The day's rules are read out once, unasked.</summary>
    private static void OpenBuffInfo()
    {
        // The time is kept before the rules are looked up, so a day without rules counts as read
        // out too.
        Global.BuffInfoWindow = CurTime;
        if (Utils.Game.RulesOf(TimeTable?.Term ?? []) is { Count: > 0 } today)
            Utils.UI.OpenUI(PrefabUI.UIBuffInfo, new Utils.UIParameter.UIBuffInfo { buffList = today });
    }

    private void OfferTry()
    {
        // The day's limit is checked before the price, so a player who has bought all the tries
        // isn't told that he lacks diamonds.
        if (Global._DailyInfo.ChallengeGems >= Const.GetTableConst(ConstType.DailyChallengeGemBuyCount))
            Utils.UI.OpenUITips("Tips_Count_NotEnough");
        else if (Global.GetOwned(ItemIds.Diamonds) < TryPrice)
            Utils.UI.OpenUITips("DiamondNotEnough_Title");
        else
            Utils.UI.OpenMsgBox("", Utils.Text.GetLanguageText("dailychallenge_buynotes", TryPrice), GemBuy, language: false, cancel: null);
    }

    private void GemBuy() => Stage.Begin(async () =>
    {
        if (await Global.RpcDayChallengeGems() != null)
            Global.RefreshWalle();
    });

    private void Enter()
    {
        if (TimeTable is not { } today)
        {
            Utils.Debugger.LogWarning("GetLevelSpecialTime获取的配表为空 (no row fits today)");
            return;
        }

        // Energy equal to the cost is enough: with a cost of 5, a player with 5 goes on and one
        // with 4 gets the energy window.
        if (Global._Wallet.Energe < EnergyCost)
        {
            Utils.UI.OpenUI(PrefabUI.UICostCommon, new Utils.UIParameter.UICostCommon());
            return;
        }

        Global.cacheNewItem.Clear();
        Utils.Game.ReturnPage = Utils.Game.BattleReturnPage.DailyChallenge;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.DailyChallenge_level_enter, ("challenge_levelid", $"{today.LevelID}"));
        SDKDefine.SetReason(SDKDefine.CR_EnterDailyLevel);
        Stage.Begin(() => Utils.Game.RequestEnterDailyFight(today.LevelID, today.Term));
    }

    /// <summary>At midnight, too: a new day's state comes with its own level and rules.</summary>
    private void Redraw(DailyInfo info)
    {
        // Updates are skipped while this is hidden, and InitInfo draws the latest state when it
        // returns. The object must therefore be active before InitInfo is called, or nothing is
        // drawn.
        if (!Object.Active)
            return;
        UpdateChallengeCount();
        if (TimeTable is not { } today)
            return;

        var level = Utils.Table.Load<DRLevel>(today.LevelID)!;
        // Without a record the way is worked out from a blank one, while the chests below take the
        // null itself.
        var best = info.ChallengeData ?? new ChallengeProgress();
        var way = ChapterTrack.WayOf(level, best.LevelKill, best.LevelRate, best.LevelLast);
        specialIsland.Show(level, withHero: true);
        _rules.Show(rule, rules, Utils.Game.RulesOf(today.Term), static (card, row, _) => card.Show(row));
        dailyChallengeBoxs = RecordChest.Of(level, info.ChallengeData).ConvertAll(static chest => new DailyChallengeBox(chest));
        track.Show(dailyChallengeBoxs.ConvertAll(static box => box.OnTrack), way);
    }

    private void UpdateChallengeCount()
    {
        var left = Global.DailyTriesLeft(LevelType.DailyChallenge);
        // Only the step from having tries to having none is reported: with 1, 0, 0 left in turn,
        // the event goes out once. InitInfo sets hasCount to true beforehand, so opening with none
        // left is reported as well.
        if (hasCount && left == 0)
        {
            var page = AnalyticsPage.DailyChallengePurchase;
            ChannelLogic.SendAnalyticsEvent(
                AnalyticsEvent.GamePpropsPurchases_show, ("GamePpropsPageID", page.ID), ("GamePpropsPageName", page.Name));
        }

        hasCount = left > 0;
        tips.SetText("dailychallenge_remaining", left);
        (normalBtn.Object.Active, buyBtn.Object.Active) = (hasCount, !hasCount);
        if (hasCount)
            normalBtn.ShowCost(ItemIds.Energy, EnergyCost);
        else
            buyBtn.ShowCost(ItemIds.Diamonds, TryPrice);
    }
}
