/*
 * Shows the festival's activities on tabs of one panel. The chosen tab picks an entry of
 * Activities, and its delegates supply the time, the goals, the rows, the claim and the way to go.
 * OnInitDisplay opens a tab where something waits, OnClickBtn starts a tab afresh, and
 * OnRefreshView redraws it in place. A click on a row arrives in OnClickReceiveBtn, which claims
 * or leads on and then refreshes.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The festival: rewards for days, deeds, top-ups and spent diamonds, in rounds that follow each other without end.</summary>
public sealed class UIResidentActivity : UIDisplay
{
    /// <summary>In the order of <see cref="ResidentActivityType"/>.</summary>
    private static readonly Activity[] Activities =
    [
        new("Festival_SignIn_Line", RedDotType.ActivitySign, AnalyticsPage.ActivitySignIn,
            Time: static () => Global._ActivitySignInAward.Time, Goals: static () => Global.FestivalDays,
            Row: static (goal, clicked) => new ActivitySignInPrefab(goal, clicked),
            Claim: static id => Global.RpcActivitySignIn(false, id), Go: static _ => { }),
        new("Festival_Tasks_Line", RedDotType.ActivityTask, AnalyticsPage.ActivityTasks,
            Time: static () => Global._ActivityTaskAward.Time, Goals: GetTaskList,
            Row: static (goal, clicked) => new ActivityTaskPrefab(goal, clicked),
            Claim: static id => Global.RpcActivityTask(false, id), Go: GoToTask),
        new("Festival_TopUp_Line", RedDotType.ActivityRecharge, AnalyticsPage.ActivityRecharge,
            Time: static () => Global._ActivityRechargeAward.Time, Goals: static () => Global.FestivalDollars,
            Row: static (goal, clicked) => new ActivityAcmuRechargePrefab(goal, clicked),
            Claim: static id => Global.RpcActivityRecharge(false, id), Go: static _ => TaskWays.GoTopUp()),
        new("Festival_Spend_Line", RedDotType.ActivityDiamondCost, AnalyticsPage.ActivityDiamonds,
            Time: static () => Global._ActivityDiamondCostAward.Time, Goals: static () => Global.FestivalDiamonds,
            Row: static (goal, clicked) => new ActivityAcmuConsumePrefab(goal, clicked),
            Claim: static id => Global.RpcActivityDiamondCost(false, id), Go: static _ => TaskWays.GoSpend()),
    ];

    public Label lineLabel = null!;
    public SceneObject clock = null!;
    public CountdownCommon countdown = null!;
    public TabBar group = null!;
    public RecyclerGridAdapter itemlist = null!;
    public UILogicButton information = null!;
    public Bubble tips = null!;

    /// <summary>
    /// Starts at 1 while tabs start at 0, hence the + 1 in curtype: tab 0 is SignIn, tab 3
    /// AcumuConsume. A new value needs its entry at the same place in Activities.
    /// </summary>
    public enum ResidentActivityType { SignIn = 1, Task, AcmuRecharge, AcumuConsume }

    public ResidentActivityType curtype => (ResidentActivityType)(group.Chosen + 1);

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>
    /// Throws when there are more tabs than entries in Activities and one of the extra tabs is
    /// chosen.
    /// </summary>
    private Activity Current => Activities[group.Chosen];

    public void OnCheckTips() => tips.PointAt(information.Transform);

    public void OnCloseTips() => tips.Hide();

    /// <summary>
    /// The first click beside an open tip only hides the tip; it takes another to close the panel.
    /// </summary>
    protected internal override void OnClickBackGround()
    {
        if (tips.Object.Active)
            OnCloseTips();
        else
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        group.Changed += OnClickBtn;
        information.Clicked += () => (tips.Object.Active ? OnCloseTips : (Action)OnCheckTips)();
        tips.Get<Touchable>()!.Clicked += OnCloseTips;
        this.Listen(
            () => GlobalComponent._RewardNotice += GlobalComponent.ShowUIAward,
            () => GlobalComponent._RewardNotice -= GlobalComponent.ShowUIAward);
        this.Listen(() => GlobalComponent.NewDay += OnRefreshView, () => GlobalComponent.NewDay -= OnRefreshView);
        // Opens the first tab whose red dot is lit. FindIndex gives -1 when none is, and Math.Max
        // turns that into the first tab.
        group.Chosen = Math.Max(0, Array.FindIndex(Activities, static activity => RedDotManage.Instance.Check(activity.Dot)));
        OnClickBtn(group.Chosen);
    }

    protected internal override void OnRefreshView()
    {
        OnCloseTips();
        lineLabel.SetText(Current.Line);
        // Everything below hangs on this: when the activity isn't running there is no countdown
        // and the list is empty, even if goals are known. Time() may be null, so the countdown is
        // only reached after this check.
        clock.Active = GlobalComponent.IsRunning(Current.Time());
        if (clock.Active)
            countdown.Until(Current.Time()!.EndTime);
        itemlist.SetItems(clock.Active ? Current.Goals().Select(goal => Current.Row(goal, OnClickReceiveBtn)) : []);
    }

    /// <summary>Of each chain the first task that is not claimed, or its last; what waits comes first.</summary>
    private static IEnumerable<Goal> GetTaskList() => Global.FestivalTasks
        .GroupBy(static task => Utils.Table.Load<DRTask>(task.Id)!.Group)
        .Select(static chain => chain.FirstOrDefault(static task => !task.IsClaimed) ?? chain.Last())
        .OrderBy(static task => (task.IsClaimed, !task.IsReached));

    private static void GoToTask(int id)
    {
        // Goals of this activity carry the id of their DRTask row, which has to exist.
        var row = Utils.Table.Load<DRTask>(id)!;
        TaskWays.Go(row.Jump, row.MainType);
    }

    private void OnClickBtn(int tab)
    {
        ChannelLogic.SendAnalyticsPageEvent(Current.Report);
        // Only a change of tab empties the list and scrolls. A refresh after a claim does neither,
        // so the player isn't moved about by it.
        itemlist.ClearItemsAndUpdate();
        // Has to come before the scroll, which needs the new items and clock.Active. With two
        // claimed days on top the index is 2 and the list moves there; 0 and -1, for nothing
        // claimed above or nothing left, leave it alone. Tasks come with the unclaimed ones in
        // front, so they don't scroll.
        OnRefreshView();
        if (clock.Active && Current.Goals().ToList().FindIndex(static goal => !goal.IsClaimed) is > 0 and var next)
            itemlist.ScrollTo(next, viewShare: 0.5f, rowShare: 0.5f); // what is done lies above it
    }

    private void OnClickReceiveBtn(Goal goal) => Stage.Begin(async () =>
    {
        // Claim is a plain Task, so whether the server agreed isn't known here; the refresh below
        // shows what the goals say afterwards. A goal that isn't due, a claimed one too, goes to
        // Go, which does nothing for days.
        if (goal.IsDue)
            await Current.Claim(goal.Id);
        else
            Current.Go(goal.Id);
        // The panel may have closed during the claim or on the way to another screen. If the
        // player has changed tabs meanwhile, the tab now chosen is redrawn.
        if (!IsClosed)
            OnRefreshView();
    });

    /// <param name="Line">The key of what the banner says of it.</param>
    /// <param name="Claim">Takes the id of a goal, as <paramref name="Go"/> does.</param>
    private sealed record Activity(
        string Line, RedDotType Dot, AnalyticsPageAtt Report, Func<ActivityTime?> Time, Func<IEnumerable<Goal>> Goals,
        Func<Goal, Action<Goal>, ActivityGoalModel> Row, Func<int, Task> Claim, Action<int> Go);
}
