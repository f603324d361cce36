namespace Gloamfield.Server.Challenges;

/// <summary>What the player has done today in the daily challenge and the daily activities.</summary>
public sealed class ReadDailyLevels() : Handler<Nothing, DailyInfo>(CallNames.RpcDayChallengeInfo)
{
    public override DailyInfo Handle(Player player, Nothing request) => player.Get<DailyInfo>();
}
