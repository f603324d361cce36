using System.Globalization;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

public sealed partial class GlobalComponent
{
    /// <summary>The refills of energy have changed.</summary>
    public static event Action<UserEnergeInfo>? _EnergeInfoUpdate;

    /// <summary>Refills of energy on the day that it names.</summary>
    public UserEnergeInfo _EnergeInfo { get; set; } = new();

    /// <summary>The refills bought today, with diamonds or for a film.</summary>
    public int EnergyRefillsToday(bool byFilm) =>
        !DateTime.TryParse(_EnergeInfo.FreshDate, CultureInfo.InvariantCulture, out var day) || Utils.TimeHelp.AnotherDay(Utils.TimeHelp.ConvertDateTimeInt(day)) ? 0
        : byFilm ? _EnergeInfo.TimesAd
        : _EnergeInfo.TimesGem;

    /// <param name="type">"gem", or "ad" after a film.</param>
    public async Task PrcBuyEnerge(string type)
    {
        try
        {
            await RpcServerAsync(C_SMsg.rpc_buy_energe, type, UserEnergeInfo.Parser, info =>
            {
                _EnergeInfo = info;
                _EnergeInfoUpdate?.Invoke(info);
            }, _lock: true);
        }
        catch (Exception fault)
        {
            ProcessServerException(type, fault);
        }
    }

    /// <summary>Buys a row of the shop's gold.</summary>
    /// <param name="callBack">Called when it was bought.</param>
    public async Task PrcBuyShopGold(int shopId, Action? callBack)
    {
        var payload = shopId.ToString(CultureInfo.InvariantCulture);
        try
        {
            await RpcServerAsync(C_SMsg.rpc_shop_daily_gold, payload, ShopDailyGold.Parser, _ => callBack?.Invoke(), _lock: true);
        }
        catch (Exception fault)
        {
            ProcessServerException(payload, fault);
        }
    }
}
