namespace Gloamfield.Client.Screens.Growth;

/// <summary>A slot for a charm can be filled or improved.</summary>
public sealed class ReplaceAndEquipAccRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.AccReplaceAndEquip;

    public override bool ComesByTheClock => false;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.RaplaceAndEquipRedDot(para);
}
