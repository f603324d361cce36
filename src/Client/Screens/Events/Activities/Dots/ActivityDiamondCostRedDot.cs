namespace Gloamfield.Client.Screens.Events;

/// <summary>One of the festival's rewards for spent diamonds waits.</summary>
public sealed class ActivityDiamondCostRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.ActivityDiamondCost;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.ActivityDiamondCostRedDot();
}
