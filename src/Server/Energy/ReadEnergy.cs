namespace Gloamfield.Server.Energy;

/// <summary>Brings the energy up to date for a player who comes back.</summary>
[Call(CallNames.rpc_get_energe_info)]
public sealed class ReadEnergy : ICall<Nothing, UserEnergeInfo>
{
    public UserEnergeInfo Handle(Player player, Nothing request)
    {
        EnergyState.Refill(player);
        return player.Get<UserEnergeInfo>();
    }
}
