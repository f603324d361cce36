using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Levels;

/// <summary>How far the player has come, and what the patrol has gathered.</summary>
[Call("RpcLevelInfo", Reads = true)]
public sealed class ReadLevels : ICall<Nothing, LevelInfo>
{
    public LevelInfo Handle(Player player, Nothing request)
    {
        var levels = player.Get(() => new LevelInfo { LevelNow = 1, PatrolLast = player.Now, ResetTime = player.Now });
        if (!player.IsToday(levels.ResetTime))
        {
            levels.PatrolToday = 0;
            levels.PatrolAdvert = 0;
            levels.ResetTime = player.Now;
        }

        return levels;
    }
}
