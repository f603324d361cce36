using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Talents;

[Call("rpc_get_evolve", Reads = true)]
public sealed class ReadTalents : ICall<Nothing, EvolveData>
{
    public EvolveData Handle(Player player, Nothing request) => player.Get<EvolveData>();
}
