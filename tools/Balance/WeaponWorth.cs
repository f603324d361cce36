using System.Globalization;

namespace Gloamfield.Balance;

/// <summary>What a weapon is worth to who takes it early: winning more often than others do on the same levels.</summary>
internal static class WeaponWorth
{
    /// <param name="battles">With the names of the weapons that were taken early.</param>
    /// <returns>"Weapon_Bat: +3 points (120 battles)", from the best to the worst.</returns>
    public static IEnumerable<string> Of(IEnumerable<(int Level, bool Won, string Early)> battles) =>
        from level in battles.GroupBy(static battle => battle.Level)
        let usual = level.Average(Chance)
        from battle in level
        from weapon in battle.Early.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        group Chance(battle) - usual by weapon into gains
        orderby gains.Average() descending
        select string.Create(CultureInfo.InvariantCulture, $"{gains.Key}: {100 * gains.Average():+0;-0} points ({gains.Count()} battles)");

    private static double Chance((int Level, bool Won, string Early) battle) => battle.Won ? 1 : 0;
}
