/*
 * Shows a task goal with the text its DRTask row describes; a row with the goal's id has to exist.
 */
namespace Gloamfield.Client.Screens.Events;

/// <summary>A task of the festival.</summary>
public sealed class ActivityTaskPrefab(Goal task, Action<Goal> clicked) : ActivityGoalModel(task, clicked)
{
    protected override void Show(GoalRow row)
    {
        var table = Utils.Table.Load<DRTask>(Goal.Id)!;
        ShowCount(row, TaskPrefabItem.Describe(table.Desc, table.MainType, table.Target));
    }
}
