namespace Gloamfield.Client.Screens.Growth;

/// <summary>Charms can be merged, worn or changed for better.</summary>
public sealed class AccessorySynDot : RedDotBase
{
    public override RedDotType Type => RedDotType.AccessorySyn;

    public override bool ComesByTheClock => false;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.AccessorySynRedDot(para);
}
