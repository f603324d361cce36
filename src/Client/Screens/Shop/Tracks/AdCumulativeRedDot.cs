namespace Gloamfield.Client.Screens.Shop;

/// <summary>A reward or a privilege waits on the film track.</summary>
public sealed class AdCumulativeRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.AdCumulative;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.AdCumulativeRedDot();
}
