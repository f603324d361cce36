namespace Gloamfield.Client.Screens.Events;

/// <summary>Today's sign-in or one of its boxes waits.</summary>
public sealed class SignInRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.SignIn;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsSignIn();
}
