using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Screens.Hub.UIPatrol;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Hours of patrol at once: a few times a day for energy, and once for a film.</summary>
public sealed class QuickPatrolPanel : GameComponent
{
    public RewardStrip FastList = null!;
    public Label CountLimitLabel = null!;
    public PriceButton AdBtn = null!;
    public PriceButton energyBtn = null!;

    /// <summary>Its cross, and all around it.</summary>
    public Touchable Background = null!;

    public Touchable close = null!;

    private Action<PatrolType>? _request;

    /// <summary>One is left for today, and the player has the energy.</summary>
    public static bool CanSend => dayCount > 0 && Global._Wallet.Energe >= EnergyCost;

    private static GlobalComponent Global => ClientEntry.Global;

    private static int dayCount => Patrol.QuickLeft(Global._LevelInfo, Const.GetTableConst(consts.QuickPatrolDailyLimit), Global.Perks);

    private static int EnergyCost => Const.GetTableConst(consts.QuickPatrolCostEnerge);

    private static bool HasFilm => Global._LevelInfo.PatrolAdvert == 0;

    /// <param name="request">Sends the patrol that the player chooses.</param>
    public void Open(Action<PatrolType> request)
    {
        _request = request;
        Object.Active = true;
        Refresh();
        if (HasFilm)
            ChannelLogic.ReportFilmOffer(SDKDefine.AdType_QuickPatrol);
    }

    /// <summary>A new day, or a card bought from the banner, brings more patrols while the panel is open.</summary>
    public void Refresh()
    {
        FastList.Show(Patrol.QuickReward(Global.PatrolRow, Global.Perks.PatrolBonus));
        CountLimitLabel.SetText("PowerBuyRestDiamondTime", dayCount);
        energyBtn.ShowCost(ItemIds.Energy, EnergyCost, Global._Wallet.Energe);
        if (dayCount == 0)
            energyBtn.ShowSoldOut();
        AdBtn.Object.Active = AdBtn.redDot.Active = HasFilm;
        AdBtn.ShowFilm();
    }

    public void Close() => Object.Active = false;

    public void OnClickQuick()
    {
        if (CanSend)
            _request!(PatrolType.Quick);
        else
            Utils.UI.OpenUITips(dayCount == 0 ? "Tips_QuickOfflineEarningsEmpty" : "PowerNotEnough_Title");
    }

    public void OnClickAD()
    {
        if (HasFilm)
            Film.Before(SDKDefine.AdType_QuickPatrol, SendAfterFilm);
        else
            Utils.UI.OpenUITips("Tips_Count_NotEnough");
    }

    protected override void OnWoken()
    {
        (energyBtn.OnClick, AdBtn.OnClick) = (OnClickQuick, OnClickAD);
        Background.Clicked += Close;
        close.Clicked += Close;
    }

    private void SendAfterFilm()
    {
        energyBtn.Agreement.To(Agreement.Nothing); // it moves to where the film was
        _request!(PatrolType.AD);
    }
}
