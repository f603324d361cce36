using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The main screen's page of the trials.</summary>
public sealed class ChallenglePage : BaseMainPage
{
    public override UIMain.PageType CurPage => UIMain.PageType.Challenge;
}
