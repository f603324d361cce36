using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The main screen's page of the hero and his gear.</summary>
public sealed class EquipPage : BaseMainPage
{
    public override UIMain.PageType CurPage => UIMain.PageType.Equip;
}
