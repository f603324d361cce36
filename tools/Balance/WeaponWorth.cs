using System.Globalization;

namespace Gloamfield.Balance;

/// <summary>What a weapon is worth to who takes it early: winning more often than others do in the same place.</summary>
internal static class WeaponWorth
{
    /// <param name="battles">Where each was fought, and by whom if that can be compared, and the weapons that were taken early.</param>
    /// <returns>"Weapon_Bat: +3 points (120 battles)", from the best to the worst.</returns>
    public static IEnumerable<string> Of<TPlace>(IEnumerable<(TPlace Place, bool Won, string Early)> battles) =>
        from place in battles.GroupBy(static battle => battle.Place)
        let others = place.Count() - 1
        where others > 0
        let won = place.Sum(Chance)
        from battle in place
        from weapon in battle.Early.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        group Chance(battle) - (won - Chance(battle)) / others by weapon into gains
        orderby gains.Average() descending
        select string.Create(
            CultureInfo.InvariantCulture, $"{gains.Key}: {100 * gains.Average():+0;-0;0} points ({gains.Count()} battles)");

    private static double Chance<TPlace>((TPlace Place, bool Won, string Early) battle) => battle.Won ? 1 : 0;
}
