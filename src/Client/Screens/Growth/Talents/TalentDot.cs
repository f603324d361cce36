/*
 * Lights the talent dot when either track has an affordable talent, whatever the parameter.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>A talent can be unlocked.</summary>
public sealed class TalentDot : RedDotBase
{
    public override RedDotType Type => RedDotType.Talent;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.IsTalentRedDot();
}
