using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The welcome gifts show themselves once a run, while one waits.</summary>
public sealed class WelcomeGiftsPopUp : PopUpRule
{
    public override UIMain.PopUI Kind => UIMain.PopUI.NewbieSignIn;

    public override bool IsDue => !ClientEntry.Global.OpenNewBie && MainRedDotFunction.Instance.NewbieSignInRedDot();

    public override void Open(UIMain main)
    {
        main.OnClickNewbieSignIn();
        ClientEntry.Global.OpenNewBie = true;
    }
}
