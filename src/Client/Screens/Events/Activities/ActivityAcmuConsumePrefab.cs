/*
 * Shows a goal of spent diamonds; until it is reached, the progress text gives what is missing,
 * such as 200 at 300 of 500.
 */
namespace Gloamfield.Client.Screens.Events;

/// <summary>So many diamonds spent during the festival.</summary>
public sealed class ActivityAcmuConsumePrefab(Goal sum, Action<Goal> clicked) : ActivityGoalModel(sum, clicked)
{
    protected override void Show(GoalRow row)
    {
        ShowCount(row, Utils.Text.GetLanguageText("Recharge_Diamond", Utils.FormatCount((long)Goal.Need)));
        if (!Goal.IsReached)
            row.progress.SetText("TopUp_DiamondNeed", Utils.FormatCount((long)(Goal.Need - Goal.Done)));
    }
}
