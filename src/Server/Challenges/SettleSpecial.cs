using Gloamfield.Server.Levels;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Challenges;

/// <summary>Ends a Special of the Day. One that began yesterday is paid, but opens none of today's chests.</summary>
public sealed class SettleSpecial() : Handler<ArgLevelSettle, BankInfoWrap>(CallNames.RpcDayChallengeDone)
{
    public override BankInfoWrap Handle(Player player, ArgLevelSettle report)
    {
        var daily = player.Get<DailyInfo>();
        if (Runs.Settle(player, report, LevelType.DailyChallenge) is { BegunToday: true } outcome)
            outcome.Improve(daily.ChallengeData ??= new ChallengeProgress());
        return new BankInfoWrap { DailyInfo = daily, UserBank = Runs.Bank(player) };
    }
}
