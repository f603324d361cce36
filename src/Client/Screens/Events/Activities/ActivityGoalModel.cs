namespace Gloamfield.Client.Screens.Events;

/// <summary>A day, a task or a sum in the list of an activity. What its button does is up to the screen.</summary>
public abstract class ActivityGoalModel(Goal goal, Action<Goal> clicked) : RecyclerBaseModel
{
    public Goal Goal => goal;

    public void UpdateViews(GoalRow row)
    {
        Show(row);
        row.claim.OnClick = () => clicked(goal);
    }

    protected abstract void Show(GoalRow row);

    /// <summary>For what is counted in whole numbers.</summary>
    protected void ShowCount(GoalRow row, string text) => row.Show(text, (long)goal.Done, (long)goal.Need, goal.Reward, goal.State());
}
