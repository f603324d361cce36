using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The main screen's page of the talents.</summary>
public sealed class TalentPage : BaseMainPage
{
    public override UIMain.PageType CurPage => UIMain.PageType.Talent;
}
