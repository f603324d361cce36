using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A task in a list, and what its button does.</summary>
/// <param name="isTask">One of the tasks screen; else one of the first week.</param>
public sealed class TaskPrefabModel(TaskNode node, Action<TaskNode> clicked, bool isTask) : RecyclerBaseModel
{
    public TaskNode task => node;

    public Action<TaskNode> OnClickReceive => clicked;

    public bool IsTask => isTask;
}
