namespace Gloamfield.Balance;

/// <summary>
/// How hard the levels are meant to be. A level's need is the power at which the plain player wins two battles of three with a bare hero
/// and a bat. The road is even for the heroes that players really have, whose weapons, effects, pets and key talents are worth more on
/// one level than on another: so the needs don't rise evenly, and the power at which such a hero dares a level does.
/// </summary>
internal static class Needs
{
    /// <summary>How often a patient player wins a level that he has just dared to try.</summary>
    public const double DaredChance = 0.6;

    private const int Tiers = 5;
    private const int LevelsATier = 5;

    // Kinds: the thousands of a level's id
    private const int Main = 0;
    private const int Trial = 1;
    private const int Special = 2;
    private const int Garden = 3;
    private const int Island = 5;

    private static readonly float[] OfMain =
    [
        0.9f, 1.1f, 1.15f, 1.4f, 2.3f, 4.4f, 5.8f, 6.9f, 9.8f, 7.9f,
        9.6f, 15.9f, 19, 17.8f, 25.9f, 27.7f, 20, 26, 33.1f, 42,
        31.7f, 47.4f, 44.5f, 50.7f, 69.6f, 62.5f, 61.7f, 78.3f, 69.6f, 78.5f,
    ];

    private static readonly float[] DaredMain = // the first five are guessed, and hold nobody back
    [
        0.5f, 0.6f, 0.8f, 1.2f, 1.7f, 2.4f, 2.8f, 3.4f, 4.1f, 4.4f,
        4.4f, 5.7f, 5.6f, 6.8f, 7.3f, 8.5f, 9.1f, 9.9f, 10.5f, 11.6f,
        12.8f, 12.8f, 13.8f, 14.6f, 15.5f, 16.5f, 17, 17.3f, 18.2f, 18.6f,
    ];

    private static readonly float[] OfTier = [2.8f, 8.8f, 18.5f, 25.3f, 35.7f];

    /// <summary>All levels that players get.</summary>
    public static int[] Levels { get; } =
    [
        .. Ids(Main, OfMain.Length), .. Ids(Trial, OfMain.Length), .. Ids(Special, Tiers), .. Ids(Garden, Tiers), .. Ids(Island, Tiers),
    ];

    public static int KindOf(int level) => level / 1000;

    public static bool IsMain(int level) => KindOf(level) == Main;

    /// <summary>The main level that a level is measured by.</summary>
    public static int MainLevelOf(int level) => level % 1000 * (KindOf(level) is Special or Garden or Island ? LevelsATier : 1);

    /// <summary>The Special's is that without the rules of the day.</summary>
    public static float Of(int level) => (Kind: KindOf(level), Index: level % 1000 - 1) switch
    {
        (Trial, var index) => 1.3f * OfMain[index],
        (Special, var tier) => OfTier[tier],
        (Garden, var tier) => 0.85f * OfTier[tier],
        (Island, var tier) => 0.33f * OfTier[tier], // beginners want food for their pets, too
        (_, var index) => OfMain[index],
    };

    /// <summary>
    /// The power at which a hero with the outfit of his days wins a main level so often as <see cref="DaredChance"/> says. The course tells
    /// whether that still holds.
    /// </summary>
    public static float Dared(int level) => DaredMain[level - 1];

    private static IEnumerable<int> Ids(int kind, int count) => Enumerable.Range(1000 * kind + 1, count);
}
