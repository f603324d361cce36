namespace Gloamfield.Client.Screens.Hub;

/// <summary>The patrol has something worth collecting.</summary>
public sealed class PatrolDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Patrol;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsPatrolRedDot(para);
}
