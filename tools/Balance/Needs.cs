namespace Gloamfield.Balance;

/// <summary>
/// How hard the levels are meant to be. A level's need is the power at which the plain player wins two battles of three with a bare hero.
/// Gear's effects, pets and key talents come on top: with them, from the second lap on, he passes a level at about half of its need.
/// </summary>
internal static class Needs
{
    private const int MainLevels = 30;
    private const int Tiers = 5;
    private const int LevelsATier = 5;

    // The thousands of a level's id
    private const int Main = 0;
    private const int Trial = 1;
    private const int Special = 2;
    private const int Garden = 3;
    private const int Island = 5;

    private static readonly float[] FirstLap = [0.9f, 1.1f, 1.4f, 2.1f, 3.1f, 4.3f, 5.6f, 6.7f, 7.7f, 8.7f];

    /// <summary>All levels that players get.</summary>
    public static int[] Levels { get; } =
    [
        .. Ids(Main, MainLevels), .. Ids(Trial, MainLevels), .. Ids(Special, Tiers), .. Ids(Garden, Tiers), .. Ids(Island, Tiers),
    ];

    public static bool IsMain(int level) => level / 1000 == Main;

    /// <summary>The main level that a level is measured by.</summary>
    public static int MainLevelOf(int level) => level % 1000 * (level / 1000 is Special or Garden or Island ? LevelsATier : 1);

    /// <summary>The Special's is that without the rules of the day.</summary>
    public static float Of(int level) => OfMain(MainLevelOf(level)) * (level / 1000) switch
    {
        Trial => 1.3f,
        Garden => 0.8f,
        Island => 0.65f, // an outfit helps less there
        _ => 1,
    };

    private static float OfMain(int level) => level switch
    {
        <= 10 => FirstLap[level - 1],
        <= 20 => OfMain(10) + 1.1f * (level - 10),
        _ => OfMain(20) + 1.6f * (level - 20),
    };

    private static IEnumerable<int> Ids(int kind, int count) => Enumerable.Range(1000 * kind + 1, count);
}
