namespace Gloamfield.Server.Testers;

/// <summary>Lets a tester into any main level or trial. Winning one ahead of his progress does not move that on.</summary>
[Call(CallNames.rpc_open_levels, ForTesters = true)]
public sealed class OpenAllLevels : ICall<Nothing, Nothing>
{
    public Nothing Handle(Player player, Nothing request)
    {
        player.Get<TesterRights>().EntersAnyLevel = true;
        return Nothing.Here;
    }
}
