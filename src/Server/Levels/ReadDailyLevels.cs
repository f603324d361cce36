using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Levels;

/// <summary>What the player has done today in the daily challenge and the daily activities.</summary>
[Call("RpcDayChallengeInfo", Reads = true)]
public sealed class ReadDailyLevels : ICall<Nothing, DailyInfo>
{
    public DailyInfo Handle(Player player, Nothing request)
    {
        var daily = player.Get<DailyInfo>();
        if (!player.IsToday(daily.ResetTime))
            player.Set(daily = new DailyInfo { ResetTime = player.Now });
        return daily;
    }
}
