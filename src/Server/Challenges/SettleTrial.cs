/*
 * Settles the reported battle, merges its outcome into the trial's records and returns these with
 * the bank.
 */
using Gloamfield.Server.Levels;

namespace Gloamfield.Server.Challenges;

/// <summary>Ends a trial. Its best records are kept for good.</summary>
public sealed class SettleTrial() : Handler<ChallengeDoneArgs, BankInfoWrap>(CallNames.RpcChallengeDone)
{
    public override BankInfoWrap Handle(Player player, ChallengeDoneArgs report)
    {
        var trials = player.Get<ChallengeInfo>();
        if (Runs.Settle(player, report) is { } outcome)
        {
            // TryAdd makes an entry only for a level that has none, so earlier records stay and
            // Improve works on them.
            trials.Data.TryAdd(outcome.Level.Id, new ChallengeProgress());
            outcome.Improve(trials.Data[outcome.Level.Id]);
        }

        return new BankInfoWrap { ChallengeInfo = trials, UserBank = Runs.Bank(player) };
    }
}
