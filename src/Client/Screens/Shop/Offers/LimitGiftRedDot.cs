/*
 * Shows a dot while the list of offers is not empty, whatever the parameter.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>An offer stands.</summary>
public sealed class LimitGiftRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.LimitGift;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.LimitGiftRedDot();
}
