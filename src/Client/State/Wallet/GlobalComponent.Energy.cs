using System.Globalization;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// Energy comes back by the server's clock, but only when the client asks for it.
public sealed partial class GlobalComponent
{
    private const string ByTime = "time";
    private const string ForDiamonds = "gem";
    private const int EnergeMargin = 5; // seconds: by then the point is surely due on the server
    private const float EnergePause = 10; // real seconds between two questions

    private double lastenerge = double.NegativeInfinity;

    /// <summary>The clock of the energy or its refills have changed.</summary>
    public static event Action<UserEnergeInfo>? _EnergeInfoUpdate;

    /// <summary>When the last point came, and the refills of the day that it names.</summary>
    public UserEnergeInfo _EnergeInfo { get; private set; } = new();

    /// <summary>Seconds after the last point at which the next one is asked for.</summary>
    public int EnergeInterval => Const.GetTableConst(ConstType.EnergeInterval) + EnergeMargin;

    /// <summary>Energy comes back up to here.</summary>
    public int EnergeMax => Const.GetTableConst(ConstType.MaxEnergy) + (int)GetPrivilege(TableDefine.PrivilegeType.PhysicalLimit);

    public int MaxPhysicalPower => EnergeMax;

    /// <summary>The refills bought today, with diamonds or for a film.</summary>
    public int EnergyRefillsToday(bool byFilm)
    {
        var isToday = DateTime.TryParse(_EnergeInfo.FreshDate, CultureInfo.InvariantCulture, out var day)
            && !Utils.TimeHelp.AnotherDay(Utils.TimeHelp.ConvertDateTimeInt(day));
        return !isToday ? 0 : byFilm ? _EnergeInfo.TimesAd : _EnergeInfo.TimesGem;
    }

    [InitialRequest(11)]
    public async Task RpcGetEnergeInfo() => TakeEnergeInfo(await Ask(C_SMsg.rpc_get_energe_info, locks: false));

    /// <param name="type">"gem", "ad" after a film, or "time" for what has come back by itself.</param>
    /// <returns>Whether the server has agreed.</returns>
    public async Task<bool> PrcBuyEnerge(string type)
    {
        if (type == ForDiamonds)
            SDKDefine.SetReason(SDKDefine.CR_BuyEnergy);
        var info = await (type == ForDiamonds
            ? AskToBuy(C_SMsg.rpc_buy_energe, type, Const.DiamondID, "体力")
            : Ask(C_SMsg.rpc_buy_energe, type, locks: type != ByTime));
        if (info == null)
            return false;

        TakeEnergeInfo(info);
        if (type == ByTime)
            RefreshWalle();
        return true;
    }

    private void TakeEnergeInfo(UserEnergeInfo? info)
    {
        if (info == null)
            return;
        _EnergeInfo = info;
        _EnergeInfoUpdate?.Invoke(info);
    }

    private void UpdateEnergeGain()
    {
        var since = Utils.TimeHelp.CurTime - _EnergeInfo.LastTime;
        var isDue = since > EnergeInterval || since < -EnergeMargin; // or the clock was set back: the server begins to count anew
        if (!isDue || _EnergeInfo.LastTime == 0 || _Wallet.Energe >= EnergeMax || Stage.Clock.RealTime <= lastenerge + EnergePause)
            return;
        lastenerge = Stage.Clock.RealTime;
        Stage.Begin(() => PrcBuyEnerge(ByTime));
    }
}
