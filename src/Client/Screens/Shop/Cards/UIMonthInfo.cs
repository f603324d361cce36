/*
 * Fills the view of one month card from its table row and from the running card that the global
 * state holds for the same id. InitInfo must come first, since it sets the row that the button
 * handlers read. Refresh then redraws rewards and price, after a purchase, a claim or the start of
 * a new day, while UpdateBtn alone runs each second for the buttons and the time left. Purchase
 * and claim both end in ShowReward and Report.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema.Protocol;
using MonthCard = Gloamfield.Shared.Schema.MonthCard;
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>One month card: what it gives at once, each day and all the while, and the way to buy, claim or renew it.</summary>
public sealed class UIMonthInfo : ComponentBase
{
    /// <summary>What comes with the purchase.</summary>
    public RewardStrip award1 = null!;

    /// <summary>What comes each day.</summary>
    public RewardStrip award2 = null!;

    /// <summary>The parent of the privileges, and their template.</summary>
    public SceneObject root = null!;

    public Template prefab = null!;

    /// <summary>How long it runs.</summary>
    public Label tips = null!;

    public PriceButton price = null!;
    public UILogicButton receiveBtn = null!;
    public UILogicButton takenTips = null!;
    public UILogicButton renewbtn = null!;

    private readonly Copies<MonthBuffPrefab> _privileges = new();
    private DRMonth? curtable;
    /// <summary>
    /// True only in an offer that the player did not ask for; ShowReward then opens the cards' own
    /// screen once the rewards are collected.
    /// </summary>
    private bool _leadsToCards;

    /// <summary>Called after a purchase.</summary>
    public Action? callback { get; set; }

    private static GlobalComponent Global => ClientEntry.Global;

    private static long Now => Utils.TimeHelp.CurTime;

    /// <summary>
    /// Looked up afresh at each use, so a purchase, claim or expiry shows without being stored
    /// here. Null means that no such card runs.
    /// </summary>
    private MonthCard? MonthCardInfo => Global.RunningCard(curtable!.Id);

    /// <param name="iscardTips">It stands in the offer of the super card.</param>
    /// <param name="isSkipMC">The player has asked for that offer himself, and goes on where he was.</param>
    public void InitInfo(DRMonth table, bool iscardTips = false, bool isSkipMC = false)
    {
        (curtable, _leadsToCards) = (table, iscardTips && !isSkipMC);
        UpdateBuffList();
        Refresh();
    }

    public override bool IsEnableUpdate1S() => true;

    public override void OnUpdate1S(float elapseSeconds)
    {
        // The tick can come before InitInfo has set the row, and UpdateBtn needs it.
        if (curtable != null)
            UpdateBtn();
    }

    public void OnClickCostBtn()
    {
        // The price and claim buttons share this handler, so the card's presence decides: none
        // running means buy, otherwise claim.
        if (MonthCardInfo == null)
            PurchaseCard();
        else
            Stage.Begin(() => Global.RpcReceiveMonthAward(curtable!.Id, UpdateReceiveData));
    }

    public void OnClickRenewBtn() => PurchaseCard();

    protected override void CpnAwake()
    {
        price.OnClick = OnClickCostBtn;
        receiveBtn.Clicked += OnClickCostBtn;
        renewbtn.Clicked += OnClickRenewBtn;
        takenTips.Clicked += static () => Utils.UI.OpenUITips("MonthCard_Taken");
        this.Listen(() => GlobalComponent.NewDay += Refresh, () => GlobalComponent.NewDay -= Refresh);
    }

    /// <summary>A privilege that stands twice in the row is one line.</summary>
    private void UpdateBuffList()
    {
        // Values of the same key are added up over both lists: 10 in one and 5 in the other make a
        // single line of 15.
        var privileges = curtable!.NormalPrivilege.Concat(curtable.SpecialPrivilege)
            .AggregateBy(static privilege => (PrivilegeType)privilege.Key, 0, static (sum, privilege) => sum + privilege.Value);
        _privileges.Show(prefab, root, privileges, static (line, privilege, _) => line.UpdateData(privilege.Key, privilege.Value));
    }

    private void Refresh()
    {
        // Refresh also runs from the new day event and from purchase and claim callbacks, when the
        // view may be gone or not yet filled.
        if (IsDestroyed || curtable == null)
            return;
        var card = MonthCardInfo;
        award1.Show(curtable.PurchaseReward, card == null ? RewardState.ToCome : RewardState.Claimed);
        // The daily reward has three states: to come without a card, due while today's waits,
        // claimed after that.
        award2.Show(curtable.DailyReward, card == null ? RewardState.ToCome : card.IsDue(Now) ? RewardState.Due : RewardState.Claimed);
        price.ShowMoney(Utils.Game.GetGoodsPrice(curtable));
        UpdateBtn();
    }

    private void UpdateBtn()
    {
        var card = MonthCardInfo;
        price.Object.Active = card == null;
        // Comparing with true and false keeps a missing card out of both cases, so just one of
        // price, claim and taken shows. Renewal is judged apart and can stand beside the claim or
        // taken button.
        receiveBtn.IsDefault = receiveBtn.Object.Active = card?.IsDue(Now) == true;
        takenTips.Object.Active = card?.IsDue(Now) == false;
        renewbtn.Object.Active = card?.CanRenew(curtable!, Now) == true;
        if (card == null)
            tips.SetText("MonthCard_Unlock", curtable!.Duration);
        else
            tips.SetText("MonthCard_Left", CountdownCommon.SpanText(card.EndTime - Now));
    }

    private void UpdateReceiveData()
    {
        ShowReward(curtable!.DailyReward);
        Report();
    }

    private void PurchaseCard() => Global.BuyWithMoney(OrderType.MonthCard, curtable!, SDKDefine.MonthCard, "", UpdateBuyData);

    private void UpdateBuyData(Dictionary<int, int> rewards)
    {
        // Rewards and reports go before the callback, because the callback may close the screen
        // that holds this view.
        ShowReward(rewards);
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.GrowthFund_BuySuccess, ("name", $"{curtable!.Id}"));
        Report();
        callback?.Invoke();
    }

    private void ShowReward(Dictionary<int, int> rewards)
    {
        // Redraws first, so that the view behind the reward window already shows the new state.
        Refresh();
        Utils.Game.PopRewardUI(rewards, collected: _leadsToCards ? OpenCards : null);
    }

    /// <summary>There the first daily reward waits.</summary>
    private static void OpenCards()
    {
        UIMain.Current?.Skip((int)UIMain.PageType.Battle, UIMain.NoSection);
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIMonthlyPass);
    }

    private void Report()
    {
        // With no running card the count goes from now to now instead of from a purchase.
        var days = Utils.TimeHelp.GetDayBetweenStamp(MonthCardInfo?.BuyTime ?? Now, Now);
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.MonthlyPass, ("MonthlyPassType", $"{curtable!.Id}"), ("MonthlyPassDays", $"{days}"));
        Global.ReportParticipation(Participation.MonthCard);
    }
}
