namespace Gloamfield.Server.Challenges;

/// <summary>What the player has done today in the daily challenge and the daily activities.</summary>
[Call(CallNames.RpcDayChallengeInfo, Reads = true)]
public sealed class ReadDailyLevels : ICall<Nothing, DailyInfo>
{
    public DailyInfo Handle(Player player, Nothing request) => player.Get<DailyInfo>();
}
