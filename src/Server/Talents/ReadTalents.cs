namespace Gloamfield.Server.Talents;

/// <summary>How far the player has come on both tracks of the tree.</summary>
public sealed class ReadTalents() : Handler<Nothing, EvolveData>(CallNames.rpc_get_evolve)
{
    public override EvolveData Handle(Player player, Nothing request) => player.Get<EvolveData>();
}
