/*
 * Shows what one energy offer gives, how often it can still be taken today and, for diamonds, its
 * price. All of this comes from constants and today's refill count, so InitInfo has to run again
 * after each refill. A click starts the purchase, after a film if that is the way to pay.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Ui;

/// <summary>One way to more energy: for diamonds, dearer each time, or for a film.</summary>
public sealed class CostPhysicalnfo : ComponentBase
{
    public Label Num = null!;
    public Label CostTimes = null!;
    public UILogicButton Price = null!;

    /// <summary>Diamonds; anything else is the film.</summary>
    public CurrencyType curtype { get; set; }

    private bool IsFilm => curtype != CurrencyType.Diamond;

    private int Used => ClientEntry.Global.EnergyRefillsToday(IsFilm);

    private int DiamondPrice =>
        Energy.Price(Const.GetTableConst(consts.GemBuyInitEnerge), Const.GetTableConst(consts.GemBuyAddEnerge), Used);

    /// <summary>
    /// Held at 0 when more were used than the limit allows: limit 3 and 4 used gives 0, not -1.
    /// </summary>
    private int Left => Math.Max(0, Const.GetTableConst(IsFilm ? consts.AdbuyEnergeLimit : consts.GemBuyEnergeLimit) - Used);

    public void InitInfo()
    {
        Num.Text = "×" + Const.GetTableConst(IsFilm ? consts.AdbuyEnergeNum : consts.GemBuyEnergeNum);
        CostTimes.SetText("PowerBuyRestDiamondTime", Left);
        if (!IsFilm)
            Price.SetText(Utils.FormatCount(DiamondPrice), replace: false);
        Price.SetButtonState(Left > 0);
    }

    public void OnClickCostBtn()
    {
        // Counted anew at the click, as the refills may have changed since InitInfo ran.
        if (Left < 1)
            Utils.UI.OpenUITips("Tips_ReachMax");
        else if (IsFilm)
            Film.Before(SDKDefine.AdType_Energy, static () => ClientEntry.Global.PrcBuyEnerge("ad"));
        else
            Stage.Begin(static () => ClientEntry.Global.PrcBuyEnerge("gem"));
    }

    protected override void CpnAwake() => Price.Clicked += OnClickCostBtn;
}
