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
        var searches = Array.ConvertAll(order.Levels, level => Find(crew, level, order.Seeds));
        foreach (var (level, search) in order.Levels.Zip(searches))
        {
            var need = await search;
            Report.Say(level, "need", need);
            Report.Say(level, "factor", Needs.Of(level) / need); // for the level's Atk and Hp
        }
    }

    private static async Task<double> Find(Crew crew, int level, int battles)
    {
        double power = Needs.Of(level);
        for (var i = 0; i < battles; i++)
        {
            var outcome = await crew.Play(new Bout(level, FirstSeed + i, (float)power));
            power *= Math.Exp(Stride / (Calm + i) * (Aim - (outcome.Won ? 1 : 0)));
        }

        return power;
    }
}
