namespace Gloamfield.Client.Screens.Events;

/// <summary>A task of the festival waits.</summary>
public sealed class ActivityTaskRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.ActivityTask;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.ActivityTaskRedDot();
}
