using Gloamfield.Client.Screens.Shop;

namespace Gloamfield.Client.Screens.Hub;

public sealed partial class UIMain
{
    /// <summary>Has the shop look again while a screen still lies above it. It does so by itself when that closes.</summary>
    public void RefreshGoldShop() => ((ShopPage)pages[(int)PageType.Shop]).RefreshGoldShop();
}
