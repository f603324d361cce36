/*
 * Shows the goals of one round at a time and lets the player claim them. OnRefreshView redraws
 * tabs, banner, clock and list from the chosen tab; it follows a tab click, a new day and a
 * successful claim. A round's state is worked out from its window and the current time, so nothing
 * is stored that could go stale. Clicks on a row come back through ReceiveRechargeAward.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The looping top-up event: three rounds of some days each, with rewards for what is ordered while each one runs.</summary>
public sealed class UICoiledRecharge : UIDisplay
{
    /// <summary>
    /// One picture for each tab, picked by group.Chosen, so another tab needs another entry here.
    /// </summary>
    private static readonly string[] spritelist = ["icons/large/turntable", "events/carousel", "events/circus"];

    public Banner banner = null!;
    public SceneObject clock = null!;
    public CountdownCommon countdown = null!;
    public TabBar group = null!;
    public RecyclerGridAdapter itemlist = null!;

    /// <summary>The group, from 1.</summary>
    public int curtype => group.Chosen + 1;

    private static GlobalComponent Global => ClientEntry.Global;

    private static long Now => Utils.TimeHelp.CurTime;

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.ThreeDayRecharge);
        group.Changed += OnClickBtn;
        group.LockedClicked += OnClickBtn; // what is to come can be looked at
        this.Listen(
            () => GlobalComponent._RewardNotice += GlobalComponent.ShowUIAward,
            () => GlobalComponent._RewardNotice -= GlobalComponent.ShowUIAward);
        // NewDay is a static event and would hold on to this panel through its handler, so the way
        // to unsubscribe is handed over with it.
        this.Listen(() => GlobalComponent.NewDay += OnRefreshView, () => GlobalComponent.NewDay -= OnRefreshView);
    }

    protected internal override void OnRefreshView()
    {
        InitInfo();
        // Over is asked first, because a round that is over has also started. Null means that
        // orders count now.
        var whyNot = IsOver(curtype) ? "Goal_Over" : HasStarted(curtype) ? null : "SevenDayTaskBtn_Lock";
        itemlist.SetItems(Global.CoiledGoals(curtype).Select(goal => new ActivityAcmuRechargePrefab(goal, ReceiveRechargeAward, whyNot)));
    }

    /// <summary>
    /// Without a window the comparison with null is false, here and in IsOver. Such a round is
    /// shown as still to come, locked and without a clock.
    /// </summary>
    private static bool HasStarted(int group) => Now >= Global.CoiledWindow(group)?.StartTime;

    private static bool IsOver(int group) => Now >= Global.CoiledWindow(group)?.EndTime;

    private void OnClickBtn(int tab)
    {
        // Has to be set before the refresh, since curtype and all that is drawn for the round
        // follow from it.
        group.Chosen = tab;
        OnRefreshView();
    }

    private void InitInfo()
    {
        foreach (var (index, tab) in group.tabs.Index())
        {
            tab.SetCaption(Utils.Text.GetLanguageText("Lucky_Round", index + 1));
            tab.IsLocked = !HasStarted(index + 1);
            tab.running!.Active = HasStarted(index + 1) && !IsOver(index + 1);
        }

        banner.Paint("night", spritelist[group.Chosen]);
        banner.lineLabel.SetText(IsOver(curtype) ? "Lucky_Over" : HasStarted(curtype) ? "Lucky_Running" : "Lucky_ToCome");
        var window = Global.CoiledWindow(curtype);
        // The clock runs towards the start of a round to come and towards the end of a running
        // one; a round that is over has none.
        clock.Active = window != null && !IsOver(curtype);
        if (clock.Active)
            countdown.Until(HasStarted(curtype) ? window!.EndTime : window!.StartTime);
    }

    private void ReceiveRechargeAward(Goal goal)
    {
        // What is due is asked first, so a reward earned in time can still be requested after its
        // round is over. Only an unreached or claimed goal gets as far as the tips and the way to
        // the shop.
        if (goal.IsDue)
            Stage.Begin(() => Claim(goal));
        else if (IsOver(curtype))
            Utils.UI.OpenUITips("Tips_OutDate");
        else if (!HasStarted(curtype))
            Utils.UI.OpenUITips("Tips_NotOpen"); // an order would count for another round
        else
            TaskWays.GoTopUp();
    }

    private async Task Claim(Goal goal)
    {
        // After a refusal the list stays as it is.
        if (await Global.RpcCoiledRecharge(new ReqCoiledRecharge { Action = ActivityAction.Reward, Extra = goal.Id }))
            OnRefreshView();
    }
}
