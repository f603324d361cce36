namespace Gloamfield.Balance.Course;

/// <summary>Copies of players' folders, each kept as he first tried a main level: LEVEL/SEED.</summary>
internal static class Account
{
    private const string Analytics = "analytics.log"; // long, and nobody reads it

    /// <summary>Only once for each place.</summary>
    public static void Keep(DirectoryInfo player, string place)
    {
        if (!Directory.Exists(place))
            Copy(player, Directory.CreateDirectory(place));
    }

    /// <returns>All players who came to a level.</returns>
    public static string[] KeptFor(int level, string accounts) =>
        [.. Directory.GetDirectories(Path.Combine(accounts, $"{level}")).Order(StringComparer.Ordinal)];

    /// <summary>The battle changes it, so each has its own.</summary>
    public static DirectoryInfo Borrow(string account)
    {
        var borrowed = Directory.CreateTempSubdirectory("gloamfield-account-");
        Copy(new DirectoryInfo(account), borrowed);
        return borrowed;
    }

    private static void Copy(DirectoryInfo from, DirectoryInfo to)
    {
        foreach (var file in from.GetFiles().Where(static file => file.Name != Analytics))
            file.CopyTo(Path.Combine(to.FullName, file.Name));
    }
}
