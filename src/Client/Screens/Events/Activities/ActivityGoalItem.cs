namespace Gloamfield.Client.Screens.Events;

/// <summary>A row in the list of an activity. Its model says what it shows.</summary>
public sealed class ActivityGoalItem : RecyclerBaseItem
{
    public GoalRow row = null!;

    public override void UpdateViews(RecyclerBaseModel model) => ((ActivityGoalModel)model).UpdateViews(row);
}
