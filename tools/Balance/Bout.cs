namespace Gloamfield.Balance;

/// <summary>One battle to be played. It always runs alike.</summary>
/// <param name="Power">
/// The hero's health and attack as a multiple of the base, which is what grows outside of battles; with an account, as a multiple of his.
/// </param>
/// <param name="Account">A folder that a course has kept: its hero fights.</param>
internal sealed record Bout(int Level, int Seed, float Power, PlayerKind Player = PlayerKind.Plain, string? Account = null)
{
    public static IEnumerable<Bout> Series(
        int level, int seeds, float power, PlayerKind player = PlayerKind.Plain, int firstSeed = 1) =>
        Enumerable.Range(firstSeed, seeds).Select(seed => new Bout(level, seed, power, player));
}
