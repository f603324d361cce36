using System.Globalization;
using System.Text.Json;

namespace Gloamfield.Balance.Course;

/// <summary>Has several players live their days, and holds them against the course that the rewards are meant to give.</summary>
internal static class Month
{
    public const string WorkerCommand = "live";

    private const double Usually = 0.9;
    private const int MostTries = 6; // of a level
    private const int MostDaysStuck = 2; // before a level

    private static readonly (int Level, int First, int Last)[] MeantDays = [(15, 5, 9), (30, 20, 26)];

    /// <summary>The workers' side: an evening on each line.</summary>
    public static void Work(int seed, int days, PlayerKind player, bool isPatient, string? kept)
    {
        using var life = new Life(seed, player, isPatient, kept);
        for (var day = 0; day < days; day++)
            Console.WriteLine(JsonSerializer.Serialize(life.LiveNextDay()));
    }

    /// <returns>Whether the course was kept, and nothing was refused or went wrong.</returns>
    public static async Task<bool> Run(Order order)
    {
        var lives = new List<Evening>[order.Seeds];
        await Parallel.ForAsync(0, order.Seeds, new ParallelOptions { MaxDegreeOfParallelism = order.Workers },
            async (index, _) => lives[index] = await Follow(order, order.FirstSeed + index));

        var all = lives.SelectMany(static life => life).ToList();
        var (refusals, errors) = (all.Sum(static evening => evening.Refusals.Count), all.Sum(static evening => evening.Errors.Count));
        Say($"course.refusals: {refusals}");
        Say($"course.errors: {errors}");
        var road = all.SelectMany(static evening => evening.Fights).Where(static fight => Needs.IsMain(fight.Level)).ToList();
        Say($"course.won_on_road: {100 * road.Count(static fight => fight.Won) / road.Count} % of {road.Count} battles");
        Say($"course.hurdles: {string.Join(", ", Hurdles(lives).Take(5))}");
        var tries = lives.SelectMany(TriesOnRoad).Select(static fight => (fight.Level, fight.Won, fight.Early));
        foreach (var weapon in WeaponWorth.Of([.. tries]))
            Say($"course.taken_early.{weapon}");

        var isKept = refusals + errors == 0;
        foreach (var daring in Daring.Of([.. all.SelectMany(static evening => evening.Fights)], lives.Length))
        {
            Say($"course.barely_dared.{daring}");
            isKept &= !order.IsPatient || daring.IsWellJudged;
        }

        foreach (var (goal, cases) in Goals(lives).Where(static goal => goal.Cases.Count > 0))
        {
            var share = cases.Count(static isKept => isKept) / (double)cases.Count;
            Say($"course.{goal}: {100 * share:0} %");
            isKept &= share >= Usually;
        }

        return isKept;
    }

    /// <summary>What is usually to be so, and of each case whether it was.</summary>
    private static IEnumerable<(string Goal, List<bool> Cases)> Goals(List<Evening>[] lives)
    {
        foreach (var (level, first, last) in MeantDays)
        {
            var days = lives.Where(life => life.Count >= last).Select(life => life.FindIndex(evening => evening.Passed >= level) + 1);
            yield return ($"level{level}_on_days_{first}_to_{last}", [.. days.Select(day => day >= first && day <= last)]);
        }

        var tries = lives.SelectMany(static life => TriesOnRoad(life).CountBy(static fight => fight.Level));
        yield return ($"levels_within_{MostTries}_tries", [.. tries.Select(static level => level.Value <= MostTries)]);
        var waits = lives.SelectMany(static life => Waits(life.Select(static evening => evening.Passed)));
        yield return ($"waits_within_{MostDaysStuck}_days", [.. waits.Select(static wait => wait.Days <= MostDaysStuck)]);
    }

    /// <summary>The levels before which days of a life ended, and how many.</summary>
    /// <param name="passed">On each evening.</param>
    public static IEnumerable<(int Level, int Days)> Waits(IEnumerable<int> passed) => passed
        .Select(static last => last + 1).Where(Needs.Levels.Contains).CountBy(static level => level)
        .Select(static wait => (wait.Key, wait.Value));

    /// <summary>
    /// The levels that cost the most defeats before they are won. One that stands out is harder than its place on the road: lower its
    /// <c>Atk</c> and <c>Hp</c>, those of its trial and its need alike.
    /// </summary>
    private static IEnumerable<string> Hurdles(List<Evening>[] lives) =>
        from life in lives
        from tries in TriesOnRoad(life).GroupBy(static fight => fight.Level)
        group tries.Count(static fight => !fight.Won) by tries.Key into defeats
        orderby defeats.Average() descending
        select string.Create(CultureInfo.InvariantCulture, $"{defeats.Key} ({defeats.Average():0.0} defeats)");

    /// <summary>All battles for a main level up to its first victory.</summary>
    private static IEnumerable<Fight> TriesOnRoad(List<Evening> life)
    {
        var won = new HashSet<int>();
        foreach (var fight in life.SelectMany(static evening => evening.Fights).Where(static fight => Needs.IsMain(fight.Level)))
        {
            if (won.Contains(fight.Level))
                continue;
            yield return fight;
            if (fight.Won)
                won.Add(fight.Level);
        }
    }

    private static async Task<List<Evening>> Follow(Order order, int seed)
    {
        using var worker = Crew.StartWorker(
            WorkerCommand, $"{seed}", $"{order.Days}", $"{order.Player}", $"{order.IsPatient}", order.Accounts ?? "");
        var life = new List<Evening>();
        while (await worker.StandardOutput.ReadLineAsync() is { } line)
        {
            if (line.StartsWith('{'))
                life.Add(Tell(seed, JsonSerializer.Deserialize<Evening>(line)!));
            else
                Console.Error.WriteLine(line); // the server's warnings
        }

        return life.Count == order.Days ? life : throw new InvalidOperationException($"Seed {seed} broke off on day {life.Count + 1}");
    }

    private static Evening Tell(int seed, Evening evening)
    {
        var name = $"seed{seed}.day{evening.Day}";
        Say($"{name}: passed {evening.Passed}, power {evening.Power:0.0}; {evening.Sources}");
        Say($"{name}.battles: {string.Join(' ', evening.Fights)}");
        Say($"{name}.income: {evening.Income}");
        foreach (var fault in evening.Refusals.Concat(evening.Errors).Distinct())
            Say($"{name}.fault: {fault}");
        return evening;
    }

    private static void Say(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));
}
