namespace Gloamfield.Client.Screens.Hub;

/// <summary>After a logout: the choice between playing as a guest and with an account.</summary>
public sealed class UIAccountLogin : UIDisplay
{
    public UILogicButton guest = null!;
    public UILogicButton account = null!;

    public void OnClickVisitorLogin() => Utils.Game.VisitorLogin();

    public void OnClickGoogleLogin() => Utils.Game.GoogleLogin();

    protected override void OnInitDisplay()
    {
        guest.Clicked += OnClickVisitorLogin;
        account.Clicked += OnClickGoogleLogin;
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.LoginChoice);
    }
}
