using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>One way to get up again, and its price: a film, or coins and, when there are too few, diamonds.</summary>
public sealed class ResurrectionButton : Component
{
    public enum BtnType { Normal, AD }

    public static bool hasAD => Battle.Instance.HasAdResurrection;

    /// <summary>The paid way takes coins, not diamonds.</summary>
    public static bool CostCoin => ClientEntry.Global.GetItemCount(Const.CoinID) >= Battle.Instance.GetResurrectionNeed(coin: true);

    public static int CostItem => CostCoin ? Const.CoinID : Const.DiamondID;

    public static int CostValue => Battle.Instance.GetResurrectionNeed(CostCoin);

    public BtnType curType { get; set; }

    public UILogicButton Button => Get<UILogicButton>()!;

    /// <summary>The player has what it takes.</summary>
    public bool CanClick => curType == BtnType.AD ? hasAD : CostCoin || ClientEntry.Global.Diamond >= CostValue;

    /// <summary>Shows what this death costs.</summary>
    public void Refresh()
    {
        if (curType == BtnType.Normal)
        {
            var price = CostCoin ? $"{CostValue}/{ClientEntry.Global.GetItemCount(Const.CoinID)}" : $"{CostValue}";
            Button.Icon = Stage.Pictures.Find(CostCoin ? "items/revive-coin" : "items/diamond");
            Button.SetButtonState(CanClick, price, replace: false);
            return;
        }

        Object.Active = hasAD;
        if (hasAD)
            ChannelLogic.ReportFilmOffer(SDKDefine.AdType_Resurrection);
    }
}
