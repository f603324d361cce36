namespace Gloamfield.Server.Talents;

/// <summary>How far the player has come on both tracks of the tree.</summary>
[Call(CallNames.rpc_get_evolve, Reads = true)]
public sealed class ReadTalents : ICall<Nothing, EvolveData>
{
    public EvolveData Handle(Player player, Nothing request) => player.Get<EvolveData>();
}
