/*
 * Puts single weapons into a bare battle and checks the behaviour that sets their kind apart,
 * mostly by where things are and how many hits an enemy took. xUnit makes a new instance for each
 * case, so each has its own battle, which the constructor disarms and Dispose ends. The usual path
 * is to place enemies around the hero, equip a weapon by id and level, run the battle for a set
 * time, and then read positions or Hits. The times are part of the tests: they are chosen to end
 * after a known number of shots or blows.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Boomerang;
using Gloamfield.Client.Battles.Weapons.Guardian;
using Gloamfield.Client.Battles.Weapons.KeelCannon;
using Gloamfield.Client.Battles.Weapons.UAV;

namespace Gloamfield.Client.Tests.Battles.Weapons;

/// <summary>What only one kind of weapon does.</summary>
public sealed class FamilyTests : IDisposable
{
    private const int Dagger = 2, Field = 4, Guardian = 5, Boomerang = 8, Thunder = 11, Sickle = 14, Wand = 18, FireCloak = 22;
    private const int SuperBoomerang = 207, SuperThunder = 210;

    /// <summary>
    /// With this much health enemies outlast the blows of a test, and with speed 0 they stay where
    /// they are put, so lost health can be read as a number of hits.
    /// </summary>
    private readonly TestBattle _test =
        new([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000000"), ("Weight", "1"), ("Speed", "0"))]);

    public FamilyTests()
    {
        _test.Battle.GM_God = true;
        _test.Disarm();
    }

    /// <summary>
    /// Enemies are pooled, so a hole that remembers its victim by reference may later hold a living
    /// stranger. The test hurts one, kills it, waits until it is back in the pool and adds another
    /// far away, which must not move while the hole lasts.
    /// </summary>
    [Fact]
    public void A_black_hole_does_not_throw_a_new_monster_that_was_once_its_victim()
    {
        var cannon = (KeelCannonWeapon)_test.Hero.weaponControl.EquipWeapon(20)!;
        // The cannon itself stays silent, so that the hole opened by hand is the only one.
        cannon.GM_Disable = true;
        var victim = _test.AddEnemy(101, new Vector2(3, 0));
        var hole = OpenHole(cannon, victim.WPosition);
        _test.RunUntil(() => victim.Hp < victim.MaxHp, atMost: 1);
        victim.BombActor(int.MaxValue);
        _test.RunUntil(() => victim.poolState, atMost: 1);

        var next = _test.AddEnemy(101, new Vector2(-9, 0));
        next.SetHold(true);
        // Without this the test could pass for nothing: it needs the same object handed out again
        // while the hole is still open.
        Assert.True(next == victim && !hole.poolState);
        _test.Run(cannon.duration + 1);

        Assert.Equal(new Vector2(-9, 0), next.WPosition);
    }

    [Theory]
    [InlineData(20, 30)]
    [InlineData(217, 70)] // it leaves shields that push
    public void Nobody_leaps_from_one_black_hole_to_another_or_after_a_blow(int id, int stepsBetweenHoles)
    {
        const float stride = 0.3f; // more than a throw or a blow moves anybody in a step
        var cannon = (KeelCannonWeapon)_test.Hero.weaponControl.EquipWeapon(id)!;
        cannon.GM_Disable = true;
        // Twelve victims in four columns and three rows, half a unit apart: number 7 stands at
        // (4.5, 0.5).
        var victims = Enumerable.Range(0, 12).Select(i => _test.AddEnemy(101, new Vector2(3 + i % 4 * 0.5f, i / 4 * 0.5f))).ToList();

        for (var step = 0; step < 2400; step++)
        {
            // Each new hole opens on the next victim in turn, beginning again after the twelfth:
            // with 30 steps between holes, step 390 is hole 13 and takes victim 1.
            if (step % stepsBetweenHoles == 0)
                OpenHole(cannon, victims[step / stepsBetweenHoles % victims.Count].WPosition);
            if (step % 20 == 0)
                victims.ForEach(static victim => victim.ActorRepel(0.5f, Vector2.Zero, ignoreWeight: true));
            // Taken after the blow and right before the step, so that each distance is the
            // movement of one step. Zip pairs by index, which works because the list of victims
            // never changes.
            var before = victims.ConvertAll(static victim => victim.WPosition);
            _test.Stage.Step();
            Assert.All(victims.Zip(before), pair => Assert.InRange(Vector2.Distance(pair.First.WPosition, pair.Second), 0, stride));
        }
    }

    [Fact]
    public void Two_drones_fly_apart_and_their_circles_go_round_against_each_other()
    {
        var (a, b) = ((UAVWeapon)_test.Hero.weaponControl.EquipWeapon(12)!, (UAVWeapon)_test.Hero.weaponControl.EquipWeapon(13)!);

        _test.Run(seconds: 0.4f); // before they fire

        Assert.True(Vector2.Distance(a.TF.Position, b.TF.Position) > 1);
        Assert.True(a.Circle.Position.Y > _test.Hero.WPosition.Y + 1 && b.Circle.Position.Y < _test.Hero.WPosition.Y - 1);
    }

    /// <summary>
    /// Of three sickles two go forward and one backward, so each enemy ahead is hit twice, each
    /// behind once, and the one at the side not at all. Equal counts along a row show that the
    /// first enemy does not stop a sickle.
    /// </summary>
    [Fact]
    public void Sickles_fly_forward_and_backward_in_turn_and_pierce_all()
    {
        var ahead = Enemies((1, 0), (2, 0), (3, 0));
        var behind = Enemies((-1, 0), (-2, 0));
        var aside = Enemies((0, 2));
        Equip(Sickle, level: 1); // three: forward, backward, forward

        _test.Run(seconds: 1.7f);

        Assert.Equal([2, 2, 2, 1, 1, 0], Hits(Sickle, [.. ahead, .. behind, .. aside]));
    }

    /// <summary>
    /// Three enemies in a file are more than one knife may hit, so the knife sets the limit and not
    /// the lack of targets. The hits are summed because it does not matter which of the three takes
    /// them.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(4, 2)]
    public void A_knife_hits_so_many(int level, int expected)
    {
        var file = Enemies((2, 0), (2.6f, 0), (3.2f, 0));
        var weapon = Equip(Dagger, level);

        _test.Run(seconds: 1.2f);

        Assert.Equal(expected * weapon.Amount, Hits(Dagger, file).Sum());
    }

    [Fact]
    public void A_boomerang_flies_out_and_home_again()
    {
        Enemies((3, 0));
        Equip(Boomerang, level: 0);
        _test.RunUntil(() => Find<Boomerang>().Count > 0, atMost: 1);
        var thrown = Find<Boomerang>()[0];
        var way = new List<float>();

        // The condition also records: it notes the distance from the hero first and then ends the
        // run once the boomerang is more than 1 behind him. The greatest distance noted is the
        // turning point.
        _test.RunUntil(() =>
        {
            way.Add(thrown.WPosition.X - _test.Hero.WPosition.X);
            return way[^1] < -1;
        }, atMost: 2);

        Assert.InRange(way.Max(), 1.5f, 4);
    }

    /// <summary>
    /// The blades last 1 second, or 60 steps. The cool-downs are one step shorter, just as long and
    /// one step longer, the cases where an old pair and a new one meet. One line must be left,
    /// neither lost nor doubled.
    /// </summary>
    [Theory]
    [InlineData(59)]
    [InlineData(60)]
    [InlineData(61)]
    public void Lightning_between_blades_goes_with_them_also_when_they_are_thrown_again_at_once(int steps)
    {
        var data = _test.Stage.Content.Data<SuperBoomerangData>("Index/TableReference/WeaponData/SuperBoomerang");
        (data.Duration[0], data.CoolDown[0]) = (1, steps / 60f);
        // The data and the effect are set before the weapon is equipped, so that it starts with
        // both.
        _test.Hero.UnLockWeaponSpecialEff(SuperBoomerang, [false, true, false]);
        Equip(SuperBoomerang, level: 0);

        _test.Run(seconds: 5.25f);

        Assert.Single(Find<LinkLine>());
    }

    [Fact]
    public void Balls_stand_evenly_on_their_circle_and_leave_when_their_time_is_over()
    {
        var weapon = (GuardianWeapon)Equip(Guardian, level: 1);
        _test.Run(seconds: 1);

        var balls = Find<GuardianBall>();
        Assert.Equal(3, balls.Count);
        // Three arrows of equal length add up to zero only if they are 120 degrees apart, so this
        // sum and the equal radii below prove the even spacing together.
        var sum = balls.Aggregate(Vector2.Zero, static (sum, ball) => sum + ball.Transform.LocalPosition);
        Assert.True(sum.Length() < 0.01f);
        Assert.All(balls, ball => Assert.Equal(weapon.Radius, ball.Transform.LocalPosition.Length(), tolerance: 0.01f));

        _test.Run(seconds: 3.5f);
        Assert.Empty(Find<GuardianBall>());
    }

    /// <summary>
    /// The two inside stand at distance 1 and the one outside at 2, so the edge of the field must
    /// lie between them.
    /// </summary>
    [Fact]
    public void A_field_hurts_who_is_in_it_once_an_interval()
    {
        var inside = Enemies((1, 0), (0, 1));
        var outside = Enemies((2, 0));
        Equip(Field, level: 0);

        _test.Run(seconds: 2.05f); // four times half a second

        Assert.Equal([4, 4, 0], Hits(Field, [.. inside, .. outside]));
    }

    [Fact]
    public void Fire_stays_where_the_hero_has_been()
    {
        var place = Enemies((0.5f, 0));
        Equip(FireCloak, level: 0);
        _test.RunUntil(() => Hits(FireCloak, place)[0] > 0, atMost: 2);
        // The hero leaves first and the count is read before time goes on, so whatever is added
        // later comes from fire he left behind.
        _test.Hero.SetPosition(new Vector2(5, 0));
        var before = Hits(FireCloak, place)[0];

        _test.Run(seconds: 1);

        Assert.True(Hits(FireCloak, place)[0] > before);
    }

    /// <summary>
    /// The evolved weapon gives three hits for each enemy: its own bolt, and the rings of both
    /// bolts.
    /// </summary>
    [Theory]
    [InlineData(Thunder, 1)]
    [InlineData(SuperThunder, 3)] // the ring of each bolt passes both
    public void Lightning_strikes_each_enemy_once(int id, int hits)
    {
        var two = Enemies((1, 2), (-1, 2));
        Equip(id, level: 4);

        _test.Run(seconds: 1.2f);

        Assert.Equal([hits, hits], Hits(id, two));
    }

    [Fact]
    public void A_beam_turns_with_the_hero()
    {
        var right = Enemies((2, 0));
        var above = Enemies((0, 2));
        Equip(Wand, level: 0);
        _test.Run(seconds: 0.9f);
        Assert.True(Hits(Wand, right)[0] > 0);
        Assert.Equal(0, Hits(Wand, above)[0]);

        // A push this small turns the hero upward and hardly moves him, so the enemy above stays
        // at the same distance.
        _test.Steer(new Vector2(0, 0.001f));
        _test.Run(seconds: 0.5f);

        Assert.True(Hits(Wand, above)[0] > 0);
    }

    /// <summary>
    /// The rule is a table row that goes in when the battle is made, so this test builds its own.
    /// It stops at the first damage, where the boss has lost exactly one hit: 1.4 times the damage,
    /// cut to a whole number, as 12 becomes 16.
    /// </summary>
    [Fact]
    public void A_beam_that_grows_gains_from_what_makes_other_hits_harder()
    {
        const string hitsAheadAreHarder = "13"; // by 40 %
        using var test = new TestBattle(
            [.. TestBattle.EmptyField, new Row("Level", 1, ("Term", hitsAheadAreHarder)), new Row("Enemy", 101, ("Hp", "10000"))]);
        test.Disarm();
        test.Steer(new Vector2(0.001f, 0));
        var enemy = test.AddEnemy(101, test.Hero.WPosition + new Vector2(2, 0), ActorType.EnemyBoss);
        test.Hero.UnLockWeaponSpecialEff(Wand, [false, false, true]);
        var wand = test.Hero.weaponControl.EquipWeapon(Wand)!;

        test.RunUntil(() => wand.TotalDamage > 0, atMost: 2);

        Assert.Equal((int)(1.4f * wand.damage), enemy.MaxHp - enemy.Hp);
    }

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// Takes a hole from the pool as the cannon's own resource, and puts it in its place and shows
    /// it before it is tied to the cannon.
    /// </summary>
    private static BlackHole OpenHole(KeelCannonWeapon cannon, Vector2 at)
    {
        var hole = BattleEntityPool.Get<BlackHole>(cannon.BlackHoleRes, BattleEntityPool.EntityType.Weapon)!;
        hole.SetPosition(at);
        hole.SetVisible(true);
        hole.InitBalckHole(cannon);
        return hole;
    }

    /// <summary>
    /// Places are relative to the hero. The list keeps their order, which the expected arrays of
    /// Hits rely on.
    /// </summary>
    private List<Enemy> Enemies(params (float X, float Y)[] places)
    {
        var made = new List<Enemy>();
        foreach (var place in places)
            made.Add(_test.AddEnemy(101, _test.Hero.WPosition + new Vector2(place.X, place.Y), ActorType.EnemyElite));
        return made;
    }

    /// <summary>
    /// Returns the last weapon in the list, which is the new one only if the id was not equipped
    /// before.
    /// </summary>
    private BaseWeapon Equip(int id, int level)
    {
        _test.Run(seconds: 0.1f); // for those who look who is near or in view
        _test.Hero.weaponControl.SetEquipWeapon(id, level);
        return _test.Hero.weaponControl.equWeapons[^1];
    }

    private List<T> Find<T>() where T : ActorEntity
    {
        var found = new List<T>();
        _test.Stage.FindAll(found);
        return found;
    }

    /// <summary>
    /// Lost health divided by the weapon's present damage, rounded down: 230 lost at 100 a hit are
    /// 2 hits. It is right only if nothing else hurt these enemies and the damage has not changed
    /// since. The weapon must be equipped, or Find gives null and this throws.
    /// </summary>
    private int[] Hits(int weapon, List<Enemy> enemies)
    {
        var damage = _test.Hero.weaponControl.equWeapons.Find(owned => owned.ID == weapon)!.damage;
        return [.. enemies.Select(enemy => (enemy.MaxHp - enemy.Hp) / damage)];
    }
}
