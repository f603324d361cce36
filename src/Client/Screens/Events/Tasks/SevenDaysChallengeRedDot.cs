namespace Gloamfield.Client.Screens.Events;

/// <summary>A task or a box of the first week waits.</summary>
public sealed class SevenDaysChallengeRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.SevendaysChallenge;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsSevenDaysChallenge(para);
}
