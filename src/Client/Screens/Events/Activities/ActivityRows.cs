/*
 * Fills a GoalRow for a day, a task, a sum of money or a sum of diamonds. Goals in whole numbers
 * pass through the private Show, while dollars call the row themselves in cents. Special words and
 * progress texts are set after that call, on top of what the row shows by itself.
 */
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The forms in which a <see cref="GoalRow"/> shows a goal of an activity.</summary>
public static class ActivityRows
{
    private const int Cents = 100;

    /// <summary>A day comes by itself, so there is nowhere to go.</summary>
    public static void ShowDay(GoalRow row, Goal day)
    {
        // With 4 days done, day 5 says "Goal_Tomorrow" and day 6 still shows the locked word.
        Show(row, day, Utils.Text.GetLanguageText("Festival_Day", day.Need));
        if (!day.IsReached)
            row.claim.ShowWord(Utils.Text.GetLanguageText(day.Done + 1 == day.Need ? "Goal_Tomorrow" : "SevenDayTaskBtn_Lock"));
    }

    public static void ShowTask(GoalRow row, Goal task)
    {
        // The goal's id has to be a row of DRTask; a missing one throws in the next line.
        var table = Utils.Table.Load<DRTask>(task.Id)!;
        Show(row, task, TaskPrefabItem.Describe(table.Desc, table.MainType, table.Target));
    }

    public static void ShowDollars(GoalRow row, Goal sum)
    {
        var text = Utils.Text.GetLanguageText("Recharge_Money", Utils.FormatNumber(sum.Need));
        // The row takes whole numbers, and a plain cast would drop the cents: 2.50 of 5 goes in as
        // 250 of 500.
        row.Show(text, (long)(sum.Done * Cents), (long)(sum.Need * Cents), sum.Reward, sum.State());
        row.progress.Text = sum.IsReached
            ? "$" + Utils.FormatNumber(sum.Need)
            : Utils.Text.GetLanguageText("TopUp_Need", Utils.FormatNumber(sum.Need - sum.Done));
    }

    public static void ShowDiamonds(GoalRow row, Goal sum)
    {
        Show(row, sum, Utils.Text.GetLanguageText("Recharge_Diamond", Utils.FormatCount((long)sum.Need)));
        if (!sum.IsReached)
            row.progress.SetText("TopUp_DiamondNeed", Utils.FormatCount((long)(sum.Need - sum.Done)));
    }

    private static void Show(GoalRow row, Goal goal, string text) =>
        row.Show(text, (long)goal.Done, (long)goal.Need, goal.Reward, goal.State());
}
