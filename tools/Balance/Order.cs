using System.Globalization;
using Gloamfield.Balance.Course;

namespace Gloamfield.Balance;

/// <summary>What is to be played.</summary>
/// <param name="Levels">Ids of the level table.</param>
/// <param name="Seeds">How many battles of each level.</param>
/// <param name="Power">The hero's in a report; none for the level's need.</param>
/// <param name="Workers">Battles at the same time, each in a process of its own.</param>
/// <param name="Days">Of a course.</param>
/// <param name="FirstSeed">Of a report or a course.</param>
/// <param name="Player">Who plays a report or a course.</param>
/// <param name="IsPatient">He tries a level of a course only when he is strong enough.</param>
/// <param name="Accounts">A folder in which a course keeps them, and from which a report takes them.</param>
internal sealed record Order(
    string Command, int[] Levels, int Seeds, float? Power, int Workers, int Days = 30, int FirstSeed = 1,
    PlayerKind Player = PlayerKind.Plain, bool IsPatient = false, string? Accounts = null)
{
    public const string Usage =
        """
        usage: dotnet run -c Release --project tools/Balance -- COMMAND [--levels 1,3,6-9] [--seeds 50] [--power 2] [--workers 8]
          report      all about how the battles of a level go; the command when there is none
          check       a table of the levels at the power that each is meant to need, and which of them miss their goals
          need        the power that a level needs today, and the factor for its Atk and Hp that would make it as meant
          course      players who live their days against the real server, and whether the rewards carry them as far as is meant
          --levels    the levels to play; all unless given
          --seeds     battles of each level; in a course: players
          --power     in a report: the hero's health and attack, as a multiple of the base; the level's need unless given
          --days      of a course; 30 unless given
          --first     the first seed of a report or a course; 1 unless given: prove a change on others than it was tuned on
          --player    plain, careful, beginner or still: who plays a report or a course; plain unless given
          --patient   true or false: whether players of a course wait until they are strong enough; false unless given
          --accounts  a folder: a course keeps its players there as they first try each main level, and a report plays with them
          --workers   battles at the same time
        """;

    /// <returns>None when there is anything that it doesn't understand.</returns>
    public static Order? Read(string[] args)
    {
        var (command, options) = args is [['-', ..], ..] or [] ? ("report", args) : (args[0], args[1..]);
        if (args.Length == 0 || options.Length % 2 != 0)
            return null;
        try
        {
            return options.Chunk(2).Aggregate(new Order(command, Needs.Levels, 50, null, Environment.ProcessorCount), With);
        }
        catch (Exception cause) when (cause is FormatException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The battles of a report. Kept accounts take turns.</summary>
    public IEnumerable<Bout> BoutsOf(int level)
    {
        if (Accounts == null)
            return Bout.Series(level, Seeds, Power ?? Needs.Of(level), Player, FirstSeed);
        var bouts = Bout.Series(level, Seeds, Power ?? 1, Player, FirstSeed);
        var kept = Account.KeptFor(level, Accounts);
        return bouts.Select((bout, index) => bout with { Account = kept[index % kept.Length] });
    }

    private static Order With(Order order, string[] option) => option switch
    {
        ["--levels", var list] => order with { Levels = [.. list.Split(',').SelectMany(ReadRange)] },
        ["--seeds", var count] => order with { Seeds = Math.Max(1, int.Parse(count)) },
        ["--power", var power] => order with { Power = float.Parse(power, CultureInfo.InvariantCulture) },
        ["--workers", var count] => order with { Workers = Math.Max(1, int.Parse(count)) },
        ["--days", var count] => order with { Days = Math.Max(1, int.Parse(count)) },
        ["--first", var seed] => order with { FirstSeed = int.Parse(seed) },
        ["--player", var kind] => order with { Player = Enum.Parse<PlayerKind>(kind, ignoreCase: true) },
        ["--patient", var isPatient] => order with { IsPatient = bool.Parse(isPatient) },
        ["--accounts", var folder] => order with { Accounts = Path.GetFullPath(folder) },
        _ => throw new FormatException(),
    };

    /// <summary>"6" or "6-9".</summary>
    private static IEnumerable<int> ReadRange(string text)
    {
        var ends = Array.ConvertAll(text.Split('-'), int.Parse);
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    }
}
