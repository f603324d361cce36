/*
 * Plays the ordered levels in simulated battles and compares the results with fixed goals for
 * difficulty, length and crowding. Run starts a Judge for each level, prints the rows in the
 * order's sequence and returns false if a level misses a goal. Judge has the shared crew play up
 * to three series, tallies them and turns the tallies into one row and a list of misses.
 */
using System.Globalization;

namespace Gloamfield.Balance;

/// <summary>Holds levels to what they are meant to be, and prints a line for each.</summary>
internal static class Check
{
    /// <summary>
    /// With a need of 2.0 the weak hero fights at 1.6.
    /// </summary>
    private const float Weak = 0.8f; // of the need
    private const int StillSeeds = 5;

    /// <returns>No level misses.</returns>
    public static async Task<bool> Run(Order order, Crew crew)
    {
        Console.WriteLine("level   need   won  weak still  minutes evolved  in view flood   gold  misses");
        // ConvertAll starts the judging of all levels before the first is awaited, so their
        // battles can overlap while the rows still come out in order.
        var checks = Array.ConvertAll(order.Levels, level => Judge(crew, level, order.Seeds));
        var missing = new List<int>();
        foreach (var (level, check) in order.Levels.Zip(checks))
        {
            var (line, misses) = await check;
            Console.WriteLine($"{line}  {string.Join(", ", misses)}".TrimEnd());
            if (misses.Count > 0)
                missing.Add(level);
        }

        Console.WriteLine(missing.Count == 0 ? "No level misses." : $"These miss: {string.Join(',', missing)}");
        return missing.Count == 0;
    }

    /// <summary>Only main levels are also played by a weak hero, and by one who stands still.</summary>
    private static async Task<(string Line, List<string> Misses)> Judge(Crew crew, int level, int seeds)
    {
        var (need, isMain) = (Needs.Of(level), Needs.IsMain(level));
        // A side level asks for 0 seeds in the last two series, which makes them empty.
        var series = await Task.WhenAll(
            crew.Play(Bout.Series(level, seeds, need)),
            crew.Play(Bout.Series(level, isMain ? seeds : 0, Weak * need)),
            crew.Play(Bout.Series(level, isMain ? StillSeeds : 0, Weak * need, PlayerKind.Still)));
        var (fit, weak, still) = (new Tally(series[0]), new Tally(series[1]), new Tally(series[2]));
        // Medians are taken over victories only. Minutes are rounded before the goal is checked,
        // so 6.96 passes as 7.0 and 6.94 misses; a NaN fails no comparison and thus misses
        // nothing.
        var minutes = Tally.Median(fit.Won, static outcome => outcome.Seconds / 60);
        var evolved = Tally.Median(fit.Won, static outcome => outcome.Evolved);
        var gold = Tally.Median(fit.Won, static outcome => outcome.Gold);

        (bool Misses, string What)[] goals =
        [
            (fit.WonShare < 0.5, "too hard"),
            (fit.WonShare > 0.85, "too easy"),
            (weak.WonShare >= 0.5, "won by the weak"),
            (still.Won.Length > 0, "won standing still"),
            (isMain && Math.Round(minutes, 1) is < 7 or > 10, "not 7 to 10 minutes"),
            (isMain && evolved is < 1 or > 3, "not 1 to 3 evolutions"),
            (isMain && (fit.Crowd < 35 || fit.Flood < 90), "thin horde"),
        ];
        // The widths match the heading that Run prints, so change both together.
        var line = $"{level,5}{Cell(need, "0.0", 7)}{Share(fit)}{Share(weak)}{Share(still)}{Cell(minutes, "0.0", 9)}"
            + $"{Cell(evolved, "0", 8)}{Cell(fit.Crowd, "0", 9)}{Cell(fit.Flood, "0", 6)}{Cell(gold, "0", 7)}";
        return (line, [.. goals.Where(static goal => goal.Misses).Select(static goal => goal.What)]);
    }

    private static string Share(Tally tally) => Cell(tally.WonShare, "0%", 6);

    private static string Cell(double value, string format, int width) =>
        (double.IsNaN(value) ? "-" : value.ToString(format, CultureInfo.InvariantCulture)).PadLeft(width);
}
