using Gloamfield.Server.Levels;

namespace Gloamfield.Server.Testers;

/// <summary>Lets a battle be won sooner than anybody could.</summary>
public sealed class AllowQuickWin() : Handler<string, Nothing>(CallNames.rpc_level_cheating)
{
    public override Nothing Handle(Player player, string seed)
    {
        Runs.Named(player, seed).Untimed = true;
        return Nothing.Here;
    }
}
