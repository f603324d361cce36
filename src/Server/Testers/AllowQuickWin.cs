using Gloamfield.Server.Levels;

namespace Gloamfield.Server.Testers;

/// <summary>Lets a battle be won sooner than anybody could.</summary>
[Call(CallNames.rpc_level_cheating, ForTesters = true)]
public sealed class AllowQuickWin : ICall<string, Nothing>
{
    public Nothing Handle(Player player, string seed)
    {
        Runs.Named(player, seed).Untimed = true;
        return Nothing.Here;
    }
}
