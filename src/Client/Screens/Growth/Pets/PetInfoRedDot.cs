namespace Gloamfield.Client.Screens.Growth;

/// <summary>A pet can be unlocked, raised or sent out. The parameter is a kind of pets.</summary>
public sealed class PetInfoRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.PetInfo;

    public override bool ComesByTheClock => false;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.PetInfoRedDot(para);
}
