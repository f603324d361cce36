/*
 * Asks MainRedDotFunction whether a reward waits in pass para, or in any pass when para is below
 * 1.
 */
namespace Gloamfield.Client.Screens.Shop;

/// <summary>A reward of a pass waits.</summary>
public sealed class BattlePassRedDot : RedDotBase
{
    public override RedDotType Type => RedDotType.BattlePass;

    public override bool ComesByTheClock => false;

    public override bool ShowRedDot(int para) => MainRedDotFunction.Instance.BattlePassRedDot(para);
}
