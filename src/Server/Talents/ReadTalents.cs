namespace Gloamfield.Server.Talents;

[Call(CallNames.rpc_get_evolve, Reads = true)]
public sealed class ReadTalents : ICall<Nothing, EvolveData>
{
    public EvolveData Handle(Player player, Nothing request) => player.Get<EvolveData>();
}
