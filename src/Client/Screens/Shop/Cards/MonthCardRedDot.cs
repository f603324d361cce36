namespace Gloamfield.Client.Screens.Shop;

/// <summary>Today's reward of a month card waits.</summary>
public sealed class MonthCardRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.MonthCard;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsMonthCard();
}
