namespace Gloamfield.Balance;

/// <summary>One battle to be played. It always runs alike.</summary>
/// <param name="Power">The hero's health and attack as a multiple of the base: what grows outside of battles.</param>
/// <param name="StandsStill">He chooses weapons and does nothing else.</param>
internal sealed record Bout(int Level, int Seed, float Power, bool StandsStill = false)
{
    /// <summary>With the seeds from 1 on.</summary>
    public static IEnumerable<Bout> Series(int level, int seeds, float power, bool standsStill = false) =>
        Enumerable.Range(1, seeds).Select(seed => new Bout(level, seed, power, standsStill));
}
