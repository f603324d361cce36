/*
 * Counts a day whenever the base class begins one, and pushes nothing, since it has no notice
 * code.
 */
namespace Gloamfield.Server.Activities;

/// <summary>Rewards for the days of a round on which the player was seen.</summary>
public sealed class SignInActivity()
    : FestivalActivity<ActivitySingInAward>(CallNames.RpcActivitySignIn, TableDefine.Function.ActivitySignIn, code: null)
{
    protected override IEnumerable<Goal> GoalsOf(ActivitySingInAward round, GameTables tables) =>
        Goals.Of(round, tables.All<DRActivitySignIn>());

    protected override IDictionary<int, bool> Gained(ActivitySingInAward round) => round.Gained;

    /// <summary>
    /// Runs after a new round has put an empty state in place, so the round's first day takes
    /// CountDays from 0 to 1.
    /// </summary>
    protected override void BeginDay(Player player, ActivitySingInAward round, ActivityTime window) =>
        (round.Time, round.CountDays, round.SignTime) = (window, round.CountDays + 1, player.Now);
}
