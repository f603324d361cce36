namespace Gloamfield.Client.Screens.Shop;

/// <summary>Something in the shop is free, a key is at hand, or gold lies idle that a deal of the day would use.</summary>
public sealed class ShopRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Shop;

    public override bool ShowRedDot(int para) =>
        MainRedDotFunction.Instance.IsShop() || MainRedDotFunction.Instance.HasDealForIdleGold();
}
