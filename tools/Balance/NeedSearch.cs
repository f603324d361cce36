namespace Gloamfield.Balance;

/// <summary>
/// Finds what a level needs today: after a win the next hero is weaker, after a defeat stronger by twice as much, and the steps
/// shrink. Twenty battles come within about a tenth.
/// </summary>
internal static class NeedSearch
{
    private const double Aim = 2 / 3.0;
    private const double Stride = 0.9; // in the logarithm of the power
    private const int Calm = 3; // as if so many battles had been fought before the first
    private const int FirstSeed = 1001; // not those by which the check judges

    public static async Task Run(Order order, Crew crew)
    {
        var isBare = order.Accounts == null;
        var searches = Array.ConvertAll(order.Levels, level => Find(crew, order.BoutsOf(level), isBare ? Aim : Needs.DaredChance));
        foreach (var (level, search) in order.Levels.Zip(searches))
        {
            var need = await search;
            Report.Say(level, "need", need);
            Report.Say(level, "factor", (isBare ? Needs.Of(level) : 1) / need); // for the level's Atk and Hp
        }
    }

    /// <param name="bouts">The first says where to begin.</param>
    private static async Task<double> Find(Crew crew, IEnumerable<Bout> bouts, double aim)
    {
        var (power, fought) = (0.0, 0);
        foreach (var bout in bouts)
        {
            power = fought == 0 ? bout.Power : power;
            var outcome = await crew.Play(bout with { Seed = FirstSeed + bout.Seed, Power = (float)power });
            power *= Math.Exp(Stride / (Calm + fought++) * (aim - (outcome.Won ? 1 : 0)));
        }

        return power;
    }
}
