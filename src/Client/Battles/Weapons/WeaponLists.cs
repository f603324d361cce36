namespace Gloamfield.Client.Battles.Weapons;

/// <summary>Searches among the weapons that somebody carries.</summary>
internal static class WeaponLists
{
    /// <summary>The first one of this row. A plain loop: <c>Find</c> would leave a closure behind each time.</summary>
    public static T? WithId<T>(this List<T> weapons, int id) where T : BaseWeapon
    {
        foreach (var weapon in weapons)
        {
            if (weapon.ID == id)
                return weapon;
        }

        return null;
    }

    /// <summary>Those that this evolved one grows from.</summary>
    public static List<BaseWeapon> BasesOf(this List<BaseWeapon> weapons, int evolved) =>
        weapons.FindAll(weapon => weapon.TableData.CompositeResults.Contains(evolved));
}
