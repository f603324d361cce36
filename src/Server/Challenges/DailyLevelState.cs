namespace Gloamfield.Server.Challenges;

/// <summary>Tries, records and chests of the daily levels: nothing of it outlasts the day.</summary>
public sealed class DailyLevelState : State<DailyInfo>
{
    protected override void NewDay(Player player, DailyInfo daily, Turn turn) => player.Set(new DailyInfo { ResetTime = player.Now });
}
