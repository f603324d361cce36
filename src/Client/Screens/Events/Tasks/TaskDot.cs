namespace Gloamfield.Client.Screens.Events;

/// <summary>A task, a medal box or an achievement level waits.</summary>
public sealed class TaskDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Task;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsTaskRedDot(para);
}
