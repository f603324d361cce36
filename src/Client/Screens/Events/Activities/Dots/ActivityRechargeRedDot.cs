namespace Gloamfield.Client.Screens.Events;

/// <summary>One of the festival's rewards for topping up waits.</summary>
public sealed class ActivityRechargeRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.ActivityRecharge;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.ActivityRechargeRedDot();
}
