namespace Gloamfield.Balance.Course;

/// <summary>How the battles on a stretch of the road went that players began with just the power of <see cref="Needs.Dared"/>.</summary>
/// <param name="Lives">In which they were fought.</param>
internal sealed record Daring(int First, int Last, int Won, int Fought, int Lives)
{
    private const double Chance = Needs.DaredChance + 0.04; // for the little power to spare
    private const double OutfitLuck = 0.065; // how far the chance of one life usually lies from that of all
    private const double Deviations = 3;

    private static readonly (int First, int Last)[] Stretches = [(1, 10), (11, 20), (21, 30), (1, 30)];

    /// <summary>They won as often as they thought, but for luck. If not, their caution sets the pace, and not the levels.</summary>
    public bool IsWellJudged => Math.Abs(Won - Chance * Fought) <= Deviations * Math.Sqrt(Variance);

    private double Variance => Fought * Chance * (1 - Chance) + Math.Pow(Fought * OutfitLuck, 2) / Lives;

    public static IEnumerable<Daring> Of(List<Fight> fights, int lives) => Stretches.Select(stretch =>
    {
        var dared = fights.FindAll(fight => fight.IsBarelyDared && fight.Level >= stretch.First && fight.Level <= stretch.Last);
        return new Daring(stretch.First, stretch.Last, dared.Count(static fight => fight.Won), dared.Count, lives);
    });

    /// <summary>"11-20: won 12 of 45 (meant: 11)"</summary>
    public override string ToString() =>
        $"{First}-{Last}: won {Won} of {Fought} (meant: {Chance * Fought:0}){(IsWellJudged ? "" : ", too far off")}";
}
