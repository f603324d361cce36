/*
 * Lets one pet at a time act beside a disarmed hero and checks its shots, its damage or the help
 * it brings. Tests begin with Take, which puts the pet on trial and raises its level, or with
 * Fire, which also sets off a single shot so that it can be followed from start to end. Battle.pet
 * is empty until then, and PetPlace and the pet's weapons are read through it. Lost, Flying and
 * the weapon's own TotalDamage give the results.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Pets.Crackers;
using Gloamfield.Client.Battles.Weapons.Pets.Eggs;
using Gloamfield.Client.Battles.Weapons.Pets.Quills;
using Gloamfield.Client.Battles.Weapons.Pets.Snowballs;
using Gloamfield.Client.Battles.Weapons.Pets.Storm;

namespace Gloamfield.Client.Tests.Battles.Weapons;

/// <summary>What pets do, each beside a hero who does nothing.</summary>
public sealed class PetWeaponTests : IDisposable
{
    private const int Penguin = 700001, Hedgehog = 700002, Chick = 700003, Owl = 700004, Parrot = 700005;
    private const int Chipmunk = 700006, Rabbit = 700007, Otter = 700008;
    private const int Evolved = 5; // levels gained

    /// <summary>
    /// The Patrol row is the base for the chipmunk's gold; the enemies stand still and outlive what
    /// is done to them.
    /// </summary>
    private readonly TestBattle _test = new([
        .. TestBattle.EmptyField,
        new Row("Enemy", 101, ("Hp", "1000000"), ("Speed", "0"), ("Weight", "1")),
        new Row("Patrol", 4, ("Display1", "360")),
    ]);

    public PetWeaponTests()
    {
        _test.Disarm();
        _test.Run(seconds: 1.1f); // until the battle knows what is in view
    }

    /// <summary>
    /// Pets 1 to 5 and 9 to 12. The three between them do not fight and have tests of their own
    /// below.
    /// </summary>
    public static TheoryData<int> Fighters => [.. Enumerable.Range(700001, 5), .. Enumerable.Range(700009, 4)];

    /// <summary>
    /// Needs a pet, so call it only after Take or Fire. It is read anew each time and follows a pet
    /// that moves.
    /// </summary>
    private Vector2 PetPlace => _test.Battle.pet!.Weapon.TF.Position;

    /// <summary>
    /// An assertion here fails the test that has just run, so each test in this class also demands
    /// a battle without errors, its closing included.
    /// </summary>
    public void Dispose()
    {
        _test.Dispose();
        Assert.Empty(_test.Errors);
    }

    /// <summary>
    /// The same crowd suffers twelve seconds from the plain pet and twelve from the evolved one,
    /// and its losses add up over both.
    /// </summary>
    [Theory]
    [MemberData(nameof(Fighters))]
    public void A_fighter_hurts_by_itself_and_harder_when_it_has_evolved(int petId)
    {
        Take(petId);
        var crowd = Enumerable.Range(0, 30)
            .Select(i => _test.AddEnemy(101, Utils.GetCircularPosition(i * 2.4f, 1.5f + i * 0.05f)))
            .ToList();
        _test.Run(seconds: 12);
        var plain = crowd.Sum(Lost);

        // A pet gains a level for so many stars, and each call brings one: if a level took 3, five
        // levels would take 15 calls. This goes the way of real play instead of calling LevUp.
        for (var i = 0; i < Evolved * Const.GetTableConst(ConstType.PetLvUpNeedStar); i++)
            _test.Battle.OnHeroGetWeaponEvent!();
        _test.Run(seconds: 12);

        var weapon = Assert.Single(_test.Battle.pet!.Weapon.GetVaildNormalWeapons());
        Assert.Equal(WeaponGroupType.PetSuper, weapon.GroupType);
        // The second spell must do at least twice the damage of the first: after 100, the sum must
        // reach 300, for (300 - 100) / 2 is 100.
        Assert.InRange(plain, 1, (crowd.Sum(Lost) - plain) / 2);
        Assert.InRange((int)weapon.TotalDamage, crowd.Sum(Lost) * 0.8, crowd.Sum(Lost)); // the meters know it, critical hits aside
    }

    [Theory]
    [InlineData(0, new[] { -90, 90 })]
    [InlineData(Evolved, new[] { -135, -90, -45, 0, 45, 90, 135, 180 })]
    public void Snowballs_roll_up_and_down_and_evolved_all_around(int levels, int[] angles)
    {
        var weapon = Fire(Penguin, levels);
        _test.Run(seconds: 0.5f);

        var found = Flying<SpoondriftEff>().Select(ball => (int)MathF.Round(Utils.Math.Vector2ToAngle(ball.WPosition - PetPlace)));
        // -180 and 180 are the same direction and rounding may give either, so one is turned into
        // the other. Sorting makes the order in which the balls are found irrelevant.
        Assert.Equal(angles, found.Select(static angle => angle == -180 ? 180 : angle).Order());
        _test.Run(weapon.duration);
        Assert.Empty(Flying<SpoondriftEff>());
    }

    [Theory]
    [InlineData(0, 2f)]
    [InlineData(Evolved, 3.3f)] // in their second flight
    public void Quills_go_out_to_their_radius_and_end_at_the_pet(int levels, float radius)
    {
        Fire(Hedgehog, levels);
        var quill = Assert.Single(Flying<SpinningBladeEff>()).Object.GetBelow<SpinningBladeSubEff>()!;
        var ways = new List<float>();

        // The distance is noted before the check for the end, so the last entry is where the quill
        // was when its flight was over, and that must be the pet itself.
        _test.RunUntil(() =>
        {
            ways.Add(quill.TF.LocalPosition.Length());
            return Flying<SpinningBladeEff>().Count == 0;
        }, atMost: 5);

        Assert.Equal(radius, ways.Max(), tolerance: 0.06f);
        Assert.Equal(0, ways[^1]);
    }

    [Fact]
    public void An_egg_comes_to_rest_and_its_blast_reaches_half_its_width()
    {
        var weapon = (FlamingLotus)Fire(Chick, levels: 0);
        _test.Run(seconds: 1.3f);
        // Both enemies go to the left of the leftmost egg, where no other egg is nearer to them
        // than this one. They are added only now, when the egg lies still and its place is known.
        var egg = Flying<FlamingLotusEff>().MinBy(static egg => egg.WPosition.X)!.WPosition;
        var near = _test.AddEnemy(101, egg - Vector2.UnitX * (weapon.ExplodeRange / 2));
        // One stands at half the width and loses two hits, the other 0.7 farther out and loses
        // nothing.
        var far = _test.AddEnemy(101, egg - Vector2.UnitX * (weapon.ExplodeRange / 2 + 0.7f));

        _test.Run(seconds: 0.5f);

        Assert.Equal((2 * weapon.damage, 0), (Lost(near), Lost(far)));
        Assert.Empty(Flying<FlamingLotusEff>());
    }

    /// <summary>
    /// Evolved, four crackers hit and each sends out two more: 4 + 8 = 12. If those split as well,
    /// there would be 16 more hits.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(Evolved, 12)] // four, and two out of each
    public void Crackers_seek_the_elite_and_only_the_first_ones_split(int levels, int hits)
    {
        var common = _test.AddEnemy(101, new Vector2(-3, -3));
        var elite = _test.AddEnemy(101, new Vector2(3, -3), ActorType.EnemyEliteEx);
        var weapon = Fire(Parrot, levels);

        _test.Run(seconds: 4);

        Assert.Equal((hits * weapon.damage, 0), ((int)weapon.TotalDamage, Lost(common)));
        Assert.True(Lost(elite) > 0);
        Assert.Empty(Flying<TrackingBombEff>());
    }

    /// <summary>
    /// Follows the owl in stages: no storm at first, then one as soon as it is close to the elite,
    /// then its damage, and at last the way back to the hero.
    /// </summary>
    [Fact]
    public void The_owl_brings_its_storm_to_the_elite_and_comes_home()
    {
        var elite = _test.AddEnemy(101, new Vector2(-3, 5), ActorType.EnemyEliteEx);
        var weapon = Fire(Owl, levels: 0);
        Assert.Empty(Flying<GodThunderEff>());

        _test.RunUntil(() => Flying<GodThunderEff>().Count == 1, atMost: 2);
        Assert.InRange(Vector2.Distance(_test.Battle.pet!.WPosition, elite.WPosition), 1, 1.5f);
        _test.Run(seconds: 0.9f);
        Assert.Equal(5 * weapon.damage, (int)weapon.TotalDamage); // the field once, and a bolt

        _test.Run(seconds: 4.5f);
        Assert.InRange(Vector2.Distance(_test.Battle.pet.WPosition, _test.Hero.WPosition), 0, 1.5f);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 10)] // three hundredths of 360
    public void The_chipmunk_finds_more_the_farther_the_player_has_come(int levelNow, int gold)
    {
        // Set before the pet comes. At level 5 it finds three hundredths of 360, which is 10.8 and
        // is cut to 10.
        ClientEntry.Global._LevelInfo.LevelNow = levelNow;
        Take(Chipmunk);

        _test.Run(seconds: 12.5f);

        Assert.Equal(gold, _test.Battle.Gold);
    }

    [Fact]
    public void The_rabbit_keeps_the_hero_from_harm_for_a_moment()
    {
        var biter = _test.AddEnemy(101, new Vector2(5, 0));
        var health = _test.Hero.Hp;
        var skill = Take(Rabbit);

        // The two blows fall about 0.2 seconds before and after the end of the protection, which
        // begins when the first cool-down is over and lasts for the skill's duration.
        _test.Run(skill.RealCoolDown + skill.duration - 0.2f);
        _test.Hero.TakeDamage(biter, 50, null);
        Assert.Equal(health, _test.Hero.Hp);

        _test.Run(seconds: 0.4f);
        _test.Hero.TakeDamage(biter, 50, null);
        Assert.True(_test.Hero.Hp < health);
    }

    [Fact]
    public void The_otter_fetches_what_lies_within_its_range()
    {
        var skill = Take(Otter);
        // The amounts tell which one was fetched: 7 for the near one alone, 107 for both.
        _test.Battle.DropItem(204004, PetPlace + Vector2.UnitY * (skill.range - 0.1f), BattleDropType.Enemy, param: 7);
        _test.Battle.DropItem(204004, PetPlace + Vector2.UnitY * (skill.range + 0.5f), BattleDropType.Enemy, param: 100);

        _test.Run(skill.RealCoolDown + 1.5f);

        Assert.Equal(7, _test.Battle.Gold);
    }

    /// <summary>
    /// The owl is replaced while its storm is under way. The stars that follow must raise the new
    /// pet alone, so one level is reported and it is the penguin's, and the owl must be gone from
    /// the field.
    /// </summary>
    [Fact]
    public void A_pet_on_trial_takes_the_place_of_the_fighter_even_in_the_middle_of_its_storm()
    {
        Fire(Owl, levels: 0);
        // Kept here because Battle.pet is the penguin after the next Take.
        var owl = _test.Battle.pet!;
        var told = new List<int>();
        _test.Battle.OnWeaponLevUpEvent = (row, _, _) => told.Add(row.Id);

        var weapon = Take(Penguin);
        for (var i = 0; i < Const.GetTableConst(ConstType.PetLvUpNeedStar); i++)
            _test.Battle.OnHeroGetWeaponEvent!();
        _test.Run(seconds: 4);

        Assert.Equal([weapon.ID], told);
        Assert.False(owl.Object.Active);
    }

    /// <summary>
    /// Counts from full health, so it includes all damage since the enemy came; for a single
    /// stretch of time take the difference of two readings.
    /// </summary>
    private static int Lost(Enemy enemy) => enemy.MaxHp - enemy.Hp;

    /// <summary>
    /// Levels are gained before the weapon is read, so the caller gets the evolved weapon and not
    /// the one it replaced. With 0 levels the loop does nothing.
    /// </summary>
    private BaseWeapon Take(int petId, int levels = 0)
    {
        _test.Battle.CreateTryPet(petId);
        for (; levels > 0; levels--)
            _test.Battle.pet!.Weapon.LevUp();
        _test.Run(seconds: 0.05f); // it takes its place
        return _test.Battle.pet!.Weapon.equWeapons[^1];
    }

    /// <summary>Fires once, and never again.</summary>
    private BaseWeapon Fire(int petId, int levels)
    {
        var weapon = Take(petId, levels);
        _test.Battle.pet!.Weapon.ManualEmitter(weapon);
        // The weapon is switched off by the scheduler, after the shot has been ordered, and not in
        // the same call.
        ClientEntry.Scheduler!.SchedulerTrigger(1, weapon, _ => weapon.GM_Disable = true);
        return weapon;
    }

    /// <summary>
    /// Shots that are back in the pool are left out, so an empty list means that all have ended.
    /// </summary>
    private List<T> Flying<T>() where T : ActorEntity
    {
        var found = new List<T>();
        _test.Stage.FindAll(found);
        return found.FindAll(static shot => !shot.poolState);
    }
}
