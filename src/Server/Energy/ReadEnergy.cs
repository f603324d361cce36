namespace Gloamfield.Server.Energy;

/// <summary>Brings the energy up to date for a player who comes back.</summary>
public sealed class ReadEnergy() : Handler<Nothing, UserEnergeInfo>(CallNames.rpc_get_energe_info)
{
    public override UserEnergeInfo Handle(Player player, Nothing request)
    {
        EnergyState.Refill(player);
        return player.Get<UserEnergeInfo>();
    }
}
