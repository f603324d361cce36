using System.Globalization;
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Server.Energy;

/// <summary>The energy bought today, and since when the next point recovers. The energy itself is in the wallet.</summary>
public sealed class EnergyState : State<UserEnergeInfo>
{
    /// <summary>Adds the energy that has come back by itself. <see cref="Goods"/> does so before any other change of it.</summary>
    public static void Refill(Player player)
    {
        var state = player.Get<UserEnergeInfo>();
        var energy = player.Wallet[ItemIds.Energy];
        var cap = player.Tables.Constant(consts.MaxEnerge) + (int)player.Perks.Of(PrivilegeType.PhysicalLimit);
        var interval = player.Tables.Constant(consts.EnergyRecoveryTime);

        (var points, state.LastTime) = Shared.Rules.Energy.Recovered(energy, cap, state.LastTime, player.Now, interval);
        player.Wallet.Set(ItemIds.Energy, energy + points);
    }

    protected override UserEnergeInfo First(Player player) => new() { LastTime = player.Now };

    protected override void NewDay(Player player, UserEnergeInfo energy, Turn turn)
    {
        energy.FreshDate = Days.Date(player.Now).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        energy.TimesGem = 0;
        energy.TimesAd = 0;
    }
}
