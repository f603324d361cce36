using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The plus on a slot for which the player owns nothing: it leads to the shop's chests.</summary>
public sealed class AttainEquip : GameComponent
{
    public void OnClickAddBtn() => UIMain.Current?.Skip((int)UIMain.PageType.Shop, (int)StoreType.TimelessSupplyBox);
}
