namespace Gloamfield.Client.Screens.Events;

/// <summary>A day of the festival. It comes by itself, so there is nowhere to go.</summary>
public sealed class ActivitySignInPrefab(Goal day, Action<Goal> clicked) : ActivityGoalModel(day, clicked)
{
    protected override void Show(GoalRow row)
    {
        ShowCount(row, Utils.Text.GetLanguageText("Festival_Day", Goal.Need));
        if (!Goal.IsReached)
            row.claim.ShowWord(Utils.Text.GetLanguageText(Goal.Done + 1 == Goal.Need ? "Goal_Tomorrow" : "SevenDayTaskBtn_Lock"));
    }
}
