namespace Gloamfield.Client.Screens.Events;

/// <summary>A goal of the looping top-up event waits.</summary>
public sealed class CoiledRechargeRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.CoiledRecharge;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.CoiledRechargeRedDot(para);
}
