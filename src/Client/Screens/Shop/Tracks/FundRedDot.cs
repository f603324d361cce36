namespace Gloamfield.Client.Screens.Shop;

/// <summary>A reward of a growth fund waits.</summary>
public sealed class FundRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Fund;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsFund(para);
}
