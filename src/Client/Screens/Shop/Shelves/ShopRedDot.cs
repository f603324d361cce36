namespace Gloamfield.Client.Screens.Shop;

/// <summary>Something in the shop is free, or a key is at hand.</summary>
public sealed class ShopRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Shop;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsShop();
}
