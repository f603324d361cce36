namespace Gloamfield.Client.Screens.Growth;

/// <summary>Gear can be merged, raised or changed for better.</summary>
public sealed class EquipSynDot : RedDotBase
{
    public override RedDotType Type => RedDotType.EquipSyn;

    public override bool ComesByTheClock => false;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.EquipSynRedDot(para);
}
