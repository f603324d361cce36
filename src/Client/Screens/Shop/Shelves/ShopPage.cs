using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The main screen's page of the shop.</summary>
public sealed class ShopPage : BaseMainPage
{
    public override UIMain.PageType CurPage => UIMain.PageType.Shop;
}
