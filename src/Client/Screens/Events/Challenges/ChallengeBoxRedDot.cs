namespace Gloamfield.Client.Screens.Events;

/// <summary>A chest of a trial waits.</summary>
public sealed class ChallengeBoxRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.ChallengeBox;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.ChallengeBoxRedDot();
}
