namespace Gloamfield.Server.Testers;

/// <summary>Lets a tester into any main level or trial. Winning one ahead of his progress does not move that on.</summary>
public sealed class OpenAllLevels() : Handler<Nothing, Nothing>(CallNames.rpc_open_levels)
{
    public override Nothing Handle(Player player, Nothing request)
    {
        player.Get<TesterRights>().EntersAnyLevel = true;
        return Nothing.Here;
    }
}
