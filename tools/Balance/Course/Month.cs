using System.Globalization;
using System.Text.Json;

namespace Gloamfield.Balance.Course;

/// <summary>Has several players live their days, and holds them against the course that the rewards are meant to give.</summary>
internal static class Month
{
    public const string WorkerCommand = "live";

    private const int Leeway = 2; // levels
    private const int MostDaysStuck = 3;

    private static readonly (int Day, int Passed, double Power)[] Meant =
        [(1, 6, 3.3), (3, 10, 4.7), (7, 15, 7.6), (14, 22, 11.5), (30, 30, 18.3)];

    /// <summary>The workers' side: an evening on each line.</summary>
    public static void Work(int seed, int days, PlayerKind player, string? kept)
    {
        using var life = new Life(seed, player, kept);
        for (var day = 0; day < days; day++)
            Console.WriteLine(JsonSerializer.Serialize(life.LiveNextDay()));
    }

    /// <returns>Whether the course was kept, and nothing was refused or went wrong.</returns>
    public static async Task<bool> Run(Order order)
    {
        var lives = new List<Evening>[order.Seeds];
        await Parallel.ForAsync(0, order.Seeds, new ParallelOptions { MaxDegreeOfParallelism = order.Workers },
            async (index, _) => lives[index] = await Follow(order, order.FirstSeed + index));

        var isKept = true;
        foreach (var (day, passed, power) in Meant.Where(point => point.Day <= order.Days))
        {
            var evenings = lives.Select(life => life[day - 1]).ToList();
            var reached = Tally.Quantile(evenings.Select(static evening => (double)evening.Passed), 0.5);
            Say($"day{day}.passed: {reached} (meant: {passed})");
            Say($"day{day}.power: {Tally.Quantile(evenings.Select(static evening => evening.Power), 0.5):0.0} (meant: {power})");
            isKept &= Math.Abs(reached - passed) <= Leeway;
        }

        var all = lives.SelectMany(static life => life).ToList();
        var (refusals, errors) = (all.Sum(static evening => evening.Refusals.Count), all.Sum(static evening => evening.Errors.Count));
        var waits = lives.Select(static life => LongestStuck(life.Select(static evening => evening.Passed))).ToList();
        var (level, days) = waits.MaxBy(static stuck => stuck.Days);
        Say($"course.refusals: {refusals}");
        Say($"course.errors: {errors}");
        Say($"course.stuck_days: {days} (level {level}; too long in {waits.Count(static stuck => stuck.Days > MostDaysStuck)} lives)");
        Say($"course.hurdles: {string.Join(", ", Hurdles(lives).Take(5))}");
        var tries = lives.SelectMany(TriesOnRoad).Select(static fight => (fight.Level, fight.Won, fight.Early));
        foreach (var weapon in WeaponWorth.Of([.. tries]))
            Say($"course.taken_early.{weapon}");
        foreach (var daring in Daring.Of([.. all.SelectMany(static evening => evening.Fights)], lives.Length))
        {
            Say($"course.barely_dared.{daring}");
            isKept &= daring.IsWellJudged;
        }

        return isKept && refusals + errors == 0 && days <= MostDaysStuck;
    }

    /// <summary>The level before which most days of a life ended.</summary>
    /// <param name="passed">On each evening.</param>
    public static (int Level, int Days) LongestStuck(IEnumerable<int> passed) => passed
        .Select(static last => last + 1).Where(Needs.Levels.Contains).CountBy(static level => level)
        .Select(static wait => (Level: wait.Key, Days: wait.Value)).DefaultIfEmpty().MaxBy(static wait => wait.Days);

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
        using var worker = Crew.StartWorker(WorkerCommand, $"{seed}", $"{order.Days}", $"{order.Player}", order.Accounts ?? "");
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
