/*
 * Lights the mailbox's dot by asking MainRedDotFunction; para plays no part.
 */
namespace Gloamfield.Client.Screens.Events;

/// <summary>A letter waits.</summary>
public sealed class EmailRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Email;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.EmailRedDot();
}
