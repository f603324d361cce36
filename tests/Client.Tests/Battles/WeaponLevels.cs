using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Battles;

internal static class WeaponLevels
{
    /// <summary>The stars of all weapons and passives together: each choice and each prize adds one.</summary>
    public static int LevelsInAll(this EquipWeaponsControler weapons) =>
        weapons.equWeapons.Concat(weapons.PassiveWeapons).Sum(static weapon => weapon.Level + 1);
}
