/*
 * Lights the welcome gifts' dot through MainRedDotFunction, which also requires their function to
 * be unlocked.
 */
namespace Gloamfield.Client.Screens.Events;

/// <summary>A welcome gift waits.</summary>
public sealed class NewbieRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.NewbieSignIn;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.NewbieSignInRedDot();
}
