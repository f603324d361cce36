/*
 * Checks the rules for the hero's slots: what a weapon needs to evolve, what a full hand does to a
 * crate, what the turntable may give and how passives count. The hero begins with the bat at level
 * 0, which the counts below include. Give and GiveLevels bring him into the state that a test
 * needs, through the same UpdateWeapon that the tests examine.
 */
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Battles.Weapons;

/// <summary>What the hero may carry, and what becomes of it.</summary>
public sealed class SlotsTests : IDisposable
{
    private const int Bat = 1, Dagger = 2, Field = 4, DroneA = 12, DroneB = 13;
    private const int SuperBat = 200, SuperDrones = 211;
    private const int HpUp = 101, DamageUp = 111;

    /// <summary>
    /// The changed row 201 is what leaves the dagger without an evolved form to turn into.
    /// </summary>
    private readonly TestBattle _test = new([.. TestBattle.EmptyField, new Row("Weapon", 201, ("WeaponType", "99999"))]);

    private EquipWeaponsControler Slots => _test.Hero.weaponControl;

    [Fact]
    public void A_weapon_at_its_top_evolves_with_its_partner_and_hands_over_all_it_has()
    {
        // The bat is there at level 0, so four levels bring it to its top. A weapon he does not
        // have yet needs five, because the first only adds it.
        GiveLevels(Bat, 4);
        Slots.equWeapons[0].RecordDamage(1234);
        Assert.Null(Slots.CheckSuperWeaponAdd(Row(Bat)));
        Give(HpUp);

        var evolved = Slots.CheckSuperWeaponAdd(Row(Bat));
        Assert.Equal(SuperBat, evolved?.Id);
        Assert.True(Slots.UpdateWeapon(evolved, countLimit: false));

        var weapon = Assert.Single(Slots.GetVaildNormalWeapons());
        Assert.Equal((SuperBat, 1234ul, SuperBat), (weapon.ID, weapon.TotalDamage, Slots.GetMainWeaponID()));
        Assert.True(Slots.isUnEquipWeapon(Row(Bat)));
        Assert.False(Slots.UpdateWeapon(evolved, countLimit: false)); // once only
        Assert.False(Slots.UpdateWeapon(Row(Bat), countLimit: false)); // never again
    }

    [Fact]
    public void Nothing_is_lost_when_the_evolved_form_does_not_exist()
    {
        GiveLevels(Dagger, 5);
        Give(DamageUp);

        Assert.False(Slots.UpdateWeapon(Slots.CheckSuperWeaponAdd(Row(Dagger)), countLimit: false));

        Assert.Contains(Slots.GetVaildNormalWeapons(), static weapon => weapon.ID == Dagger);
    }

    [Fact]
    public void A_crate_heals_a_hero_without_a_free_slot()
    {
        // These five and the bat fill all six slots.
        foreach (var id in new[] { Dagger, 5, 8, 11, 14 })
            Give(id);
        _test.Hero.SetHp(1);
        Assert.Equal(6, Slots.GetNormalWeaponCount());

        Assert.False(_test.Hero.PickWeapon(Row(Field)));
        // The heal is a fifth of full health, rounded up: with 101 it is 21, and health goes from
        // 1 to 22.
        Assert.Equal(1 + (int)MathF.Ceiling(_test.Hero.MaxHp * 0.2f), _test.Hero.Hp);

        Assert.True(_test.Hero.PickWeapon(Row(Dagger))); // a level more needs no slot
        Assert.False(Slots.CheckWeaponIfAddPool(Row(Field)));
        Assert.True(Slots.CheckWeaponIfAddPool(Row(Dagger)));
    }

    [Fact]
    public void The_turntable_offers_levels_then_evolutions_then_fillers()
    {
        Give(HpUp);
        GiveLevels(Bat, 2);
        // The number is how many levels are left up to 4: the bat has gained two and has two to
        // go, while the new passive has all four.
        Assert.Equal([new(Bat, 2, false), new(HpUp, 4, false)], Slots.GetTurntablePools());

        Slots.GetTurntableResults([Bat, Bat, HpUp, HpUp, HpUp, HpUp]);
        Assert.Equal([new(SuperBat, 1, true)], Slots.GetTurntablePools());

        Slots.GetTurntableResults([SuperBat]);
        Assert.Equal([new(10000, 8, false), new(10001, 8, false)], Slots.GetTurntablePools());
    }

    [Fact]
    public void Two_weapons_that_merge_are_one_prize_of_the_turntable()
    {
        GiveLevels(DroneA, 5);
        GiveLevels(DroneB, 5);

        // Both drones are at their top, yet they make one entry with one prize, and the untouched
        // bat still has four levels to give.
        Assert.Equal([new(Bat, 4, false), new(SuperDrones, 1, true)], Slots.GetTurntablePools());
    }

    [Fact]
    public void A_passive_replaces_its_last_bonus()
    {
        var attack = Slots.equWeapons[0].damage;

        GiveLevels(DamageUp, 3);

        // Measured against the attack before the first level, so the bonuses of levels one and two
        // must not remain in it: 12 becomes 15.6 and then 16.
        Assert.Equal((int)MathF.Ceiling(attack * 1.3f), Slots.equWeapons[0].damage);
    }

    public void Dispose() => _test.Dispose();

    private static DRWeapon Row(int id) => Utils.Table.Load<DRWeapon>(id)!;

    /// <summary>
    /// Asserts as it gives, so a test whose setup is refused stops here and not at some later
    /// check.
    /// </summary>
    private void Give(int id) => Assert.True(Slots.UpdateWeapon(Row(id), countLimit: false));

    private void GiveLevels(int id, int count)
    {
        for (; count > 0; count--)
            Give(id);
    }
}
