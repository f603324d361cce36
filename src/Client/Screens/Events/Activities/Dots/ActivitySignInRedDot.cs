namespace Gloamfield.Client.Screens.Events;

/// <summary>A day of the festival waits.</summary>
public sealed class ActivitySignInRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.ActivitySign;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.ActivitySignInRedDot();
}
