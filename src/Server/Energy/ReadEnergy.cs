using System.Globalization;
using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Energy;

/// <summary>The energy bought today, and since when the next point recovers.</summary>
[Call("rpc_get_energe_info", Reads = true)]
public sealed class ReadEnergy : ICall<Nothing, UserEnergeInfo>
{
    public UserEnergeInfo Handle(Player player, Nothing request)
    {
        var energy = player.Get<UserEnergeInfo>();
        var today = player.Today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (energy.FreshDate != today)
        {
            energy.FreshDate = today;
            energy.TimesGem = 0;
            energy.TimesAd = 0;
        }

        return energy;
    }
}
