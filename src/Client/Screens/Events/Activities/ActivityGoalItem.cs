using Gloamfield.Client.Ui;
using Gloamfield.Shared.Rules;

namespace Gloamfield.Client.Screens.Events;

/// <param name="show">One of <see cref="ActivityRows"/>.</param>
public sealed class ActivityGoalModel(Goal goal, Action<GoalRow, Goal> show, Action<Goal> clicked) : RecyclerBaseModel
{
    public Goal Goal => goal;

    public void Fill(GoalRow row)
    {
        show(row, goal);
        row.claim.OnClick = () => clicked(goal);
    }
}

/// <summary>A day, a task or a sum in the list of an activity. What its button does is up to the screen.</summary>
public sealed class ActivityGoalItem : RecyclerBaseItem
{
    public GoalRow row = null!;

    public ActivityGoalModel data { get; private set; } = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (ActivityGoalModel)model;
        data.Fill(row);
    }
}
