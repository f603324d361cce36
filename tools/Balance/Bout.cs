namespace Gloamfield.Balance;

/// <summary>One battle to be played. It always runs alike.</summary>
/// <param name="Power">The hero's health and attack as a multiple of the base: what grows outside of battles.</param>
/// <param name="Account">A folder that a course has kept: its hero fights, and the power doesn't count.</param>
internal sealed record Bout(int Level, int Seed, float Power, PlayerKind Player = PlayerKind.Plain, string? Account = null)
{
    /// <summary>With the seeds from 1 on.</summary>
    public static IEnumerable<Bout> Series(int level, int seeds, float power, PlayerKind player = PlayerKind.Plain) =>
        Enumerable.Range(1, seeds).Select(seed => new Bout(level, seed, power, player));
}
