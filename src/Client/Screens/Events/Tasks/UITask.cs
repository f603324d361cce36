/*
 * Shows three tabs on one screen, each described by an entry of Pages, and group.Chosen decides
 * which of them all other methods work on. OnChangeValue turns the tab, paints the title and calls
 * OnRefreshView, which fills either the medal boxes or the achievement level, and then the list. A
 * click on a row goes to the task's place or claims it. A claim comes back through the
 * UpdateTaskInfo event to UpdatePage, which shows the items and redraws.
 */
using Gloamfield.Shared.Schema;
using RewardState = Gloamfield.Client.Ui.RewardState;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The tasks of the day and the week with their medal boxes, and the achievements with their level.</summary>
public sealed class UITask : UIDisplay
{
    /// <summary>Seconds. Who claims one after the other would next hit the "Go" that has moved up in the last one's place.</summary>
    private const float AfterLastClaim = 1.2f;

    /// <summary>
    /// The order has to match the tabs of group, since the chosen tab's index picks the page.
    /// </summary>
    private static readonly Page[] Pages =
    [
        new(TaskType.DailyTask, "Text_DailyTask", "Text_DailyTask_Line", "blue", "tasks",
            AnalyticsPage.DailyTasks, SDKDefine.CR_DayTask),
        new(TaskType.WeeklyTask, "Text_WeeklyTask", "Text_WeeklyTask_Line", "purple", "week",
            AnalyticsPage.WeeklyTasks, SDKDefine.CR_WeekTask),
        new(TaskType.Achievement, "Text_AchievementTask", "Text_AchievementTask_Line", "golden", "trials",
            AnalyticsPage.Achievements, SDKDefine.CR_AchTask),
    ];

    public Banner banner = null!;
    public SceneObject clock = null!;
    public CountdownCommon countdown = null!;
    public TabBar group = null!;
    public MedalsInfo medalinfo = null!;
    public AchievementLevel achiLevel = null!;
    public RecyclerGridAdapter tasklist = null!;
    public UILogicButton information = null!;

    /// <summary>Tells what a film does to the reward of an achievement level.</summary>
    public Bubble achlvdesc = null!;

    public TaskType curtype => Current.Type;

    private static GlobalComponent Global => ClientEntry.Global;

    private Page Current => Pages[group.Chosen];

    public void OnClickOpenDesc() => achlvdesc.PointAt(information.Transform);

    public void OnClickCloseDesc() => achlvdesc.Hide();

    protected internal override void OnClickBackGround()
    {
        // While the bubble is open, a click on the background closes only the bubble; the next one
        // closes the screen.
        if (achlvdesc.Object.Active)
            OnClickCloseDesc();
        else
            CloseSelf();
    }

    protected override void OnInitDisplay()
    {
        information.Clicked += () => (achlvdesc.Object.Active ? OnClickCloseDesc : (Action)OnClickOpenDesc)();
        achlvdesc.Get<Touchable>()!.Clicked += OnClickCloseDesc;
        group.Changed += OnClcikBtn;
        medalinfo.Claimed += OnRefreshView;
        this.Listen(() => GlobalComponent.UpdateTaskInfo += UpdatePage, () => GlobalComponent.UpdateTaskInfo -= UpdatePage);
        this.Listen(() => GlobalComponent.NewDay += OnRefreshView, () => GlobalComponent.NewDay -= OnRefreshView);
        // Opens on the first tab with a task, box or level to claim. FindIndex gives -1 when there
        // is none, which Max turns into 0, the daily tasks. If only achievements wait, it gives 2.
        OnClcikBtn(Math.Max(0, Array.FindIndex(Pages, static page => MainRedDotFunction.Instance.IsReceiveTask((int)page.Type))));
    }

    protected internal override void OnRefreshView()
    {
        var isAchievements = curtype == TaskType.Achievement;
        medalinfo.Object.Active = !isAchievements;
        achiLevel.Object.Active = isAchievements;
        if (isAchievements)
            achiLevel.SetData();
        else
            medalinfo.UpdateNum(curtype);
        tasklist.SetItems(
            Global.TasksOf(curtype).Values.SortByIsFinish().Select(task => new TaskPrefabModel(task, OnClickReceiveBtn, isTask: true)));
    }

    private static void Report(DRTask row)
    {
        // Goes by the row's own type and not by curtype, because the player may have changed tabs
        // while the claim was awaited.
        if (row.Type == (int)TaskType.Achievement)
        {
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.achievement_unlock,
                ("reason", "领取奖励"), ("task_name", row.Desc), ("task_id", $"{row.Id}"));
        }
        else
        {
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.repetition_work,
                ("reason", "任务奖励"), ("TaskType", $"{row.Type}"), ("task_name", row.Desc), ("task_id", $"{row.Id}"));
        }

        Global.ReportParticipation(Participation.Tasks);
    }

    private void OnClcikBtn(int tab)
    {
        OnChangeValue(tab);
        ChannelLogic.SendAnalyticsPageEvent(Current.Report);
    }

    /// <summary>Turns to a tab, without a report.</summary>
    private void OnChangeValue(int tab)
    {
        // Has to come first: Current and curtype read the chosen tab, and both the title and the
        // list are built from them.
        group.Chosen = tab;
        UpdateTitle();
        tasklist.ClearItemsAndUpdate();
        OnRefreshView();
    }

    private void UpdateTitle()
    {
        banner.Paint(Current.Colour, "icons/large/" + Current.Picture);
        banner.titleLabel.SetText(Current.Title);
        banner.lineLabel.SetText(Current.Line);
        clock.Active = curtype != TaskType.Achievement;
        // The clock and the information button take turns: achievements have no end to count down
        // to, and only their level has a bubble to explain it. The bubble is closed on each
        // change, so it can't stay open over a tab without its button.
        information.Object.Active = !clock.Active;
        OnClickCloseDesc();
        countdown.UpdateType((int)curtype);
    }

    private void OnClickReceiveBtn(TaskNode task) => Stage.Begin(async () =>
    {
        var row = Utils.Table.Load<DRTask>(task.RowId())!;
        // Only an unfinished task leads away; otherwise the server is asked, and a null reply
        // leaves the claim unreported.
        if (task.Shown() == RewardState.ToCome)
            TaskWays.Go(row.Jump, row.MainType);
        else if (await Global.PrcReceiveTask(row.Id, Current.Reason) != null)
            Report(row);
    });

    /// <summary>No popup stands between one claim and the next: what a task has brought flies to its place.</summary>
    private void UpdatePage(RetGetTask reply)
    {
        // Keys without a row in the item table are dropped.
        var items = Global.cacheNewItem.Keys.Select(Utils.Table.Load<DRItem>).OfType<DRItem>();
        Utils.UI.OpenUI(Const.Path.PrefabUI.UIAwardAnimation,
            new Utils.UIParameter.UIAwardAnimation { itemlist = [.. items], IsMedal = true });
        OnRefreshView();
        // Looks at the state after the claim. While another task is due, it is sorted to the top
        // and clicks stay free for it; when none is left, unfinished tasks take the top and clicks
        // are held for 1.2 seconds.
        if (Global.TasksOf(curtype).Values.All(static task => task.Shown() != RewardState.Due))
            Stage.Ui.HoldClicks(AfterLastClaim);
    }

    private sealed record Page(
        TaskType Type, string Title, string Line, string Colour, string Picture, AnalyticsPageAtt Report, string Reason);
}
