/*
 * Shows the first week's tasks one day at a time, above them the bar of boxes. OnRefreshView
 * redraws everything from the global state and closes the screen once the reward time is over; a
 * change of tab redraws the list alone. A click on a row either claims through the server or leads
 * to where the task is done. After a claim the redraw comes through the UpdateSevenDaysInfo event,
 * not from Claim itself.
 */
using Gloamfield.Shared.Schema;
using RewardState = Gloamfield.Client.Ui.RewardState;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A new player's first week: more tasks open each day, and their medals open boxes.</summary>
public sealed class UISevenDayChallenge : UIDisplay
{
    private const int Days = 7;

    public Label lineLabel = null!;
    public CountdownCommon countdown = null!;
    public MedalsInfo medalinfo = null!;
    public TabBar togglelist = null!;
    public RecyclerGridAdapter challengelist = null!;

    /// <summary>From 1.</summary>
    public int curdays => togglelist.Chosen + 1;

    private static GlobalComponent Global => ClientEntry.Global;

    private static long Now => Utils.TimeHelp.CurTime;

    /// <summary>The first with something to claim, else the latest.</summary>
    private static int FirstDayToSee
    {
        get
        {
            // DefaultIfEmpty keeps the list from being empty, so that its last element can be
            // taken. Find gives 0 when no day has a claim. With days 1 to 4 come and claims on 2
            // and 3 this gives 2; with no claims it gives 4.
            var days = Enumerable.Range(1, Days).Where(static day => Global.FirstWeek.HasCome(day, Now)).DefaultIfEmpty(1).ToList();
            return days.Find(MainRedDotFunction.Instance.IsSevenDaysChallenge) is > 0 and var due ? due : days[^1];
        }
    }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.SevenDays);
        // Chosen before Changed has a listener, so this first choice doesn't run OnChangeValue.
        togglelist.Chosen = FirstDayToSee - 1;
        togglelist.Changed += _ => OnChangeValue();
        togglelist.LockedClicked += static tab =>
            Utils.UI.OpenUITips(Utils.Text.GetLanguageText("SevenDay_Locked", tab + 1), language: false);
        medalinfo.Claimed += medalinfo.UpdateSevenDays;
        this.Listen(() => GlobalComponent.UpdateSevenDaysInfo += UpdatePage, () => GlobalComponent.UpdateSevenDaysInfo -= UpdatePage);
        this.Listen(() => GlobalComponent.NewDay += OnRefreshView, () => GlobalComponent.NewDay -= OnRefreshView);
    }

    protected internal override void OnRefreshView()
    {
        var week = Global.FirstWeek;
        // Between TaskEnd and RewardEnd the screen stays open for claims, with another line above
        // the countdown; from RewardEnd on nothing is drawn.
        if (Now >= week.RewardEnd)
        {
            Utils.UI.OpenUITips("Tips_ActivityEnd");
            CloseSelf();
            return;
        }

        lineLabel.SetText(Now < week.TaskEnd ? "SevenDay_TaskTimeOut" : "SevenDay_RewardTimeOut");
        countdown.Until(week.NextEnd(Now));
        UpdateLock();
        medalinfo.UpdateSevenDays();
        UpdateChallengeList();
    }

    private void UpdateLock()
    {
        foreach (var (index, tab) in togglelist.tabs.Index())
        {
            // Tabs count from 0, days from 1. A day of 1 or more makes the dot look at that day's
            // tasks only, not at the boxes.
            var day = index + 1;
            tab.SetCaption($"{day}");
            tab.IsLocked = !Global.FirstWeek.HasCome(day, Now);
            tab.redDot.Active = MainRedDotFunction.Instance.IsSevenDaysChallenge(day);
        }
    }

    private void OnChangeValue()
    {
        challengelist.ClearItemsAndUpdate();
        UpdateChallengeList();
    }

    private void UpdateChallengeList() => challengelist.SetItems(
        Global.FirstWeekTasks(curdays).SortByIsFinish().Select(task => new TaskPrefabModel(task, OnClickReceiveBtn, isTask: false)));

    private void OnClickReceiveBtn(TaskNode task)
    {
        var row = Utils.Table.Load<DRSevenDays>(task.RowId())!;
        // Asked before the time is, so a finished task can still be claimed after TaskEnd, when
        // unfinished ones no longer lead anywhere.
        if (task.Shown() == RewardState.Due)
            Stage.Begin(() => Claim(row));
        else if (Now < Global.FirstWeek.TaskEnd)
            TaskWays.Go(row.Jump, row.TaskType);
        else
            Utils.UI.OpenUITips("Tips_ActivityEnd");
    }

    private static async Task Claim(DRSevenDays row)
    {
        if (await Global.PrcReceiveSevenDays(row.Id) is not { } reply)
            return;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Seven_dayChallenge,
            ("Seven_dayChallenge_day", $"{row.Days}"), ("Seven_dayChallenge_num", $"{reply.MedalNum}"));
        Global.ReportParticipation(Participation.FirstWeek);
    }

    private void UpdatePage(RetGetTask reply)
    {
        // The medal bar's animation is handed over as a callback for the reward popup, while the
        // page itself is redrawn at once.
        Utils.Game.PopRewardUI(Global.cacheNewItem, collected: medalinfo.PlayAnimation);
        OnRefreshView();
    }
}
