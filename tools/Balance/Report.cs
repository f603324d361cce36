/*
 * Plays the battles of each ordered level and writes the figures to the console, a named value a
 * line. Run awaits the levels in the order given, has Print boil each one's outcomes down through
 * a Tally, and meanwhile gathers what the weapons did. The weapons come last because their figures
 * span all levels. Level figures go through Say, which drops those without a value, so a missing
 * line means that there was nothing to measure.
 */
using System.Globalization;

namespace Gloamfield.Balance;

/// <summary>Tells all about the battles of a level, as "name: value", one a line.</summary>
internal static class Report
{
    public static async Task Run(Order order, Crew crew)
    {
        var all = new List<((int Level, string? Account), bool Won, string Early)>();
        var paces = new List<KeyValuePair<string, double>>();
        // ConvertAll calls Play for every level before the first await, so no level's battles wait
        // until the one before is printed.
        foreach (var (level, series) in order.Levels.Zip(Array.ConvertAll(order.Levels, level => crew.Play(order.BoutsOf(level)))))
        {
            var tally = new Tally(await series);
            Print(level, tally);
            paces.AddRange(tally.All.SelectMany(static outcome => outcome.Pace));
            // Bouts and outcomes are paired by position, so Play has to return them in the order
            // of BoutsOf. Level and account form the place within which WeaponWorth compares.
            all.AddRange(order.BoutsOf(level).Zip(tally.All, (bout, outcome) => ((level, bout.Account), outcome.Won, outcome.Early)));
        }

        foreach (var weapon in WeaponWorth.Of(all))
            Console.WriteLine($"taken_early.{weapon}");
        // Slowest weapon first. Each battle counts once, whatever its length.
        foreach (var weapon in paces.GroupBy(static pace => pace.Key, static pace => pace.Value).OrderBy(Enumerable.Average))
            Console.WriteLine($"pace.{weapon.Key}: {weapon.Average():0.00} ({weapon.Count()} battles)");
    }

    public static void Say(int level, string name, double value)
    {
        // Median gives NaN for no battles: without a win, "hero_level.won" has no line.
        if (!double.IsNaN(value))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"level{level}.{name}: {value:0.##}"));
    }

    /// <summary>
    /// Needs at least one battle, as Average and Max throw on an empty array.
    /// </summary>
    private static void Print(int level, Tally tally)
    {
        var all = tally.All;
        Say(level, "won", tally.WonShare);
        Say(level, "reached_boss", all.Count(static outcome => outcome.BossSeconds > 0) / (double)all.Length);
        Say(level, "boss.seconds", Tally.Median(tally.Won, static outcome => outcome.BossSeconds));
        // Of 50 battles this takes sorted[47], the third longest; those that never reached the
        // boss count as 0.
        Say(level, "boss.longest", Tally.Quantile(all.Select(static outcome => (double)outcome.BossSeconds), 0.95));
        Say(level, "seconds.won", Tally.Median(tally.Won, static outcome => outcome.Seconds));
        Say(level, "seconds.lost", Tally.Median(tally.Lost, static outcome => outcome.Seconds));
        // The cast comes first, so 119.8 seconds give 119 / 60 = minute 1. Minutes without a loss
        // get no line.
        foreach (var minute in tally.Lost.GroupBy(static outcome => (int)outcome.Seconds / 60).OrderBy(static minute => minute.Key))
            Say(level, $"died.minute{minute.Key}", minute.Count());
        Say(level, "hero_level.won", Tally.Median(tally.Won, static outcome => outcome.Level));
        Say(level, "hero_level.lost", Tally.Median(tally.Lost, static outcome => outcome.Level));
        Say(level, "evolved", all.Average(static outcome => outcome.Evolved));
        Say(level, "evolved.won", Tally.Median(tally.Won, static outcome => outcome.Evolved));
        PrintWaits(level, [.. all.SelectMany(static outcome => outcome.Waits)], all.Length);
        Say(level, "kills", Tally.Median(all, static outcome => outcome.Kills));
        Say(level, "gold.won", Tally.Median(tally.Won, static outcome => outcome.Gold));
        Say(level, "in_view.median", tally.Crowd);
        Say(level, "in_view.flood", tally.Flood);
        PrintDamage(level, all);
        for (var period = 0; period < all.Max(static outcome => outcome.Alive.Count); period++)
        {
            // Only battles that lasted this long count, so later averages rest on fewer of them.
            var there = all.Where(outcome => outcome.Alive.Count > period);
            Say(level, $"alive.{period * Match.AliveEvery}s", there.Average(outcome => outcome.Alive[period]));
        }

        Say(level, "real_seconds", all.Average(static outcome => outcome.RealSeconds));
    }

    /// <summary>Between two choices.</summary>
    private static void PrintWaits(int level, List<float> waits, int battles)
    {
        Say(level, "choices", waits.Count / (double)battles);
        Say(level, "choices.every", waits.Average()); // seconds
        Say(level, "choices.wait", Tally.Quantile(waits.Select(static wait => (double)wait), 0.5));
        Say(level, "choices.longest_wait", Tally.Quantile(waits.Select(static wait => (double)wait), 0.95));
        Say(level, "choices.within_a_second", waits.Count(static wait => wait < 1) / (double)waits.Count);
    }

    private static void PrintDamage(int level, Outcome[] all)
    {
        var byWeapon = all.SelectMany(static outcome => outcome.Damage)
            .GroupBy(static pair => pair.Key, static (name, pairs) => (Name: name, Damage: pairs.Sum(static pair => pair.Value)))
            .OrderByDescending(static weapon => weapon.Damage).ToList();
        // Shares of the damage in all battles together: 300 of 1200 prints 0.25.
        var total = byWeapon.Sum(static weapon => weapon.Damage);
        foreach (var (name, damage) in byWeapon)
            Say(level, $"damage.{name}", damage / total);
    }
}
