/*
 * Asks MainRedDotFunction whether a purchase reward is unclaimed; the parameter plays no part.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>A reward for purchases waits.</summary>
public sealed class FirstChargeRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.FirstCharge;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsFirstCharge();
}
