namespace Gloamfield.Server.Levels;

/// <summary>
/// The chest of diamonds that may lie in a battle. It pays once a battle and so often a day, at once when the hero has opened it. What
/// he could not be paid then, and what was still closed when he won, comes with the settlement.
/// </summary>
public static class DiamondChest
{
    private const int First = 4; // seconds of battle before which nobody has reached one

    /// <param name="diamonds">As many as the client has drawn.</param>
    /// <returns>As many as the player gets.</returns>
    public static int Open(Player player, Run run, int diamonds)
    {
        var timesADay = player.Tables.Constant(consts.DiamondTurntableDailyTimes) + player.Perks.Times(Perk.DiamondBoxCount);
        var known = player.Get<LevelRevive>();
        if (diamonds <= 0 || known.DiamondsPaid || Referee.Longest(player, run) < First
            || !player.Videos.TryUse(nameof(ClaimTurntable), timesADay))
        {
            return 0;
        }

        known.DiamondsPaid = true;
        return Math.Min(diamonds, player.Tables.Constant(consts.DiamondTurntableMax));
    }
}
