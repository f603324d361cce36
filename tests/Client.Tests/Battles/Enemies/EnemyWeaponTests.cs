/*
 * Sets single enemies against the hero and checks when and where their skills hurt, how shots fly
 * and what a death leaves behind. Most tests build their battle with Field, which changes cells of
 * the enemy's row and all but stops its walking, so that the skill has to bridge the distance.
 * Some then add the enemy and wait for it to act by itself; others take its weapon from Gun and
 * fire a hand-made Pattern through ManualEmitter. What is in flight is counted with Shots, which
 * leaves out whatever is back in the pool.
 */
using Gloamfield.Client.Battles.Weapons.Enemies;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Battles.Enemies;

/// <summary>Enemies that fight back, each on an empty field.</summary>
public sealed class EnemyWeaponTests
{
    private const int Ogre = 201;
    private const int OgreShot = 3001;
    private const int GoblinBomb = 3003;

    private static readonly Vector2 Beside = new(-3.8f, 0);

    /// <summary>
    /// The second number of each range is a count: 201 to 206, 211 to 213 and 301 to 330.
    /// </summary>
    public static TheoryData<int> Armed => [.. Enumerable.Range(201, 6), .. Enumerable.Range(211, 3), .. Enumerable.Range(301, 30)];

    [Theory]
    [MemberData(nameof(Armed))]
    public void Elites_and_bosses_hurt_from_afar_whoever_stands_still(int id)
    {
        // No cells are passed, so only the speed changes and each enemy fights with the skills of
        // its own row.
        using var test = Field(id);
        test.AddEnemy(id, Beside);
        var health = test.Hero.Hp;

        test.RunUntil(() => test.Hero.Hp < health, atMost: 30);

        Assert.Empty(test.Errors);
    }

    [Theory]
    [InlineData(3131, 4.5f)]
    [InlineData(3132, 4)]
    [InlineData(3133, 0.9f)]
    [InlineData(3134, 3)]
    [InlineData(3135, 4)]
    [InlineData(3136, 1.2f)]
    [InlineData(3137, 3)]
    [InlineData(3233, 6)]
    public void What_bosses_learn_for_their_return_hurts_by_itself(int skill, float distance)
    {
        // The skill under test is the only one in Skill; the gun stands in TriggerSkill, for
        // skills that throw out shots.
        using var test = Field(Ogre, ("Skill", $"{skill}"), ("TriggerSkill", $"{OgreShot}"));
        test.AddEnemy(Ogre, new Vector2(-distance, 0));
        var health = test.Hero.Hp;

        test.RunUntil(() => test.Hero.Hp < health, atMost: 15);

        Assert.Empty(test.Errors);
    }

    /// <summary>
    /// Expected angles are degrees from the line to the hero. The step is angle / lines, and the
    /// first line lies one step inside half the angle: 90 / 3 = 30, so 45 - 30 = 15, then -15 and
    /// -45. The other direction mirrors the signs.
    /// </summary>
    [Theory]
    [InlineData(3, 90, true, new[] { 15f, -15, -45 })]
    [InlineData(3, 90, false, new[] { -15f, 15, 45 })]
    [InlineData(4, 360, true, new[] { 90f, 0, -90, 180 })]
    [InlineData(1, 0, true, new[] { 0f })]
    public void A_fan_is_laid_out_around_the_hero(int lines, float angle, bool clockwise, float[] expected)
    {
        using var test = Field(Ogre, ("Skill", $"{OgreShot}"));
        var gun = Gun(test);

        var aim = test.Hero.Middle - gun.TF.Position;

        gun.ManualEmitter(gun.TF.Position, Pattern(lines, angle, clockwise), manual: true);
        // At speed 2 the shots are about one unit out, well short of the hero and of their
        // Distance of 20.
        test.Run(seconds: 0.5f);

        var angles = Shots(test).ConvertAll(shot => -Utils.Math.VectorAngle(aim, shot.WPosition - gun.TF.Position));
        // Both sides are sorted, so the order of firing doesn't matter, and -180 is folded into
        // 180 because both are the same direction.
        Assert.Equal(
            expected.Order(), angles.Select(static angle => MathF.Abs(MathF.Round(angle)) == 180 ? 180 : MathF.Round(angle)).Order());
    }

    [Fact]
    public void A_shot_that_ends_lets_go_what_it_carries()
    {
        using var test = Field(Ogre, ("Skill", $"{OgreShot}"));
        var gun = Gun(test);
        var pattern = Pattern(lines: 1, angle: 0, clockwise: true);
        // At speed 2 this shot ends after 0.5 seconds. The six it carries then have 0.4 seconds,
        // or about 0.8 units, to spread from a point one unit towards the hero. Exactly six also
        // means that the first is gone.
        pattern.Distance = 1;
        pattern.triggerData = Pattern(lines: 6, angle: 360, clockwise: true);

        gun.ManualEmitter(gun.TF.Position, pattern, manual: true);
        test.Run(seconds: 0.9f);

        var shots = Shots(test);
        Assert.Equal(6, shots.Count);
        Assert.All(shots, shot => Assert.InRange(Vector2.Distance(shot.WPosition, gun.TF.Position + Vector2.UnitX), 0.1f, 1.5f));
    }

    [Fact]
    public void A_bomb_ends_a_shot_and_all_that_it_carries()
    {
        using var test = Field(Ogre, ("Skill", $"{OgreShot}"));
        var gun = Gun(test);
        var pattern = Pattern(lines: 2, angle: 180, clockwise: true);
        pattern.triggerData = Pattern(lines: 6, angle: 360, clockwise: true);
        gun.ManualEmitter(gun.TF.Position, pattern, manual: true);
        test.Run(seconds: 0.3f);

        // After 0.3 seconds the shots are far from their Distance of 20, so it is the bomb that
        // ends them. The short run afterwards would show any carried shots that were still let go.
        test.Battle.PickBomb(kill: false, light: false);
        test.Run(seconds: 0.1f);

        Assert.Empty(Shots(test));
    }

    [Fact]
    public void A_spiral_begins_where_its_shooter_stands()
    {
        using var test = Field(Ogre, ("Skill", $"{OgreShot}"));
        var gun = Gun(test);
        var pattern = Pattern(lines: 8, angle: 360, clockwise: true);
        (pattern.ballisticType, pattern.RotRadiusSpeed) = (BallisticType.Curve, 0.6f);

        gun.ManualEmitter(gun.TF.Position, pattern, manual: true);
        test.Run(seconds: 0.2f);

        // Straight flight at speed 2 would cover 0.4 units in this time, more than the 0.3 allowed
        // here.
        Assert.All(Shots(test), shot => Assert.InRange(Vector2.Distance(shot.WPosition, gun.TF.Position), 0, 0.3f));
    }

    [Fact]
    public void Skills_wait_for_their_cool_down_and_for_each_other()
    {
        using var test = Field(Ogre, ("Skill", $"{OgreShot};{GoblinBomb}")); // 4.4 and 3.4 seconds; busy for 0.8 seconds each
        var ogre = test.AddEnemy(Ogre, Beside);

        // The bomb starts at 3.4 and is busy until 4.2. The shot has 1.0 of its 4.4 seconds left
        // by then and starts at 5.2. The checks fall at 3.3, 3.5, 4.4 and 5.4 seconds.
        test.Run(seconds: 3.3f);
        Assert.False(ogre.Weapon!.UseWeaponing);
        test.Run(seconds: 0.2f);
        Assert.True(ogre.Weapon.UseWeaponing);
        test.Run(seconds: 0.9f);
        Assert.False(ogre.Weapon.UseWeaponing); // the bomb is thrown, and the other cool-down stood still meanwhile
        test.Run(seconds: 1);
        Assert.True(ogre.Weapon.UseWeaponing);
    }

    [Theory]
    [InlineData(GoblinBomb)]
    [InlineData(3201)] // a circle where the hero stands
    [InlineData(3202)] // a leap
    [InlineData(3211)] // a charge
    [InlineData(3217)] // a strip
    [InlineData(3222)] // a sector
    public void Whoever_reads_an_attack_is_not_hurt(int skill)
    {
        // The round in which the hero stands still must hurt him; without it, a skill that never
        // hits would pass as one that can be avoided.
        foreach (var runs in new[] { false, true })
        {
            using var test = Field(Ogre, ("Skill", $"{skill}"));
            var ogre = test.AddEnemy(Ogre, Beside);
            var health = test.Hero.Hp;
            test.RunUntil(() => ogre.Weapon!.UseWeaponing, atMost: 10);

            // The enemy is to the left, so this way leads mostly across its line of attack and a
            // little away from it. He sets off only once the skill has begun.
            test.Steer(runs ? new Vector2(0.3f, 1) : Vector2.Zero);
            test.Run(seconds: 2.4f);

            Assert.Equal(!runs, test.Hero.Hp < health);
            Assert.Empty(test.Errors);
        }
    }

    [Fact]
    public void A_leap_ends_on_the_ground_and_a_killed_leaper_comes_back_whole()
    {
        using var test = Field(Ogre, ("Skill", "3202"));
        var leaper = test.AddEnemy(Ogre, Beside);
        // In the air the leaper is neither drawn nor able to collide. It is killed in just this
        // state, so that the pool takes it back in mid-leap.
        test.RunUntil(() => !leaper.ArtScaleRoot!.Object.Active, atMost: 10);
        Assert.False(leaper.actorCollider!.Enabled);

        leaper.BombActor(int.MaxValue);
        test.Run(seconds: 1);
        var next = test.AddEnemy(Ogre, Beside);
        // Getting the same object back is what gives the next check its meaning: a leftover from
        // the broken leap would show here.
        Assert.Same(leaper, next);
        Assert.True(next.ArtScaleRoot!.Object.Active && next.actorCollider!.Enabled);

        test.RunUntil(() => !next.actorCollider!.Enabled, atMost: 10);
        test.RunUntil(() => next.actorCollider!.Enabled, atMost: 4);
        Assert.True(next.ArtScaleRoot.Object.Active);
        Assert.InRange(Vector2.Distance(next.WPosition, test.Hero.WPosition), 0, 2);
    }

    [Fact]
    public void Help_is_counted_before_it_comes()
    {
        using var test = Field(Ogre, ("Skill", "3214"));
        var summoner = test.AddEnemy(Ogre, Beside);

        test.RunUntil(() => summoner.Weapon!.UseWeaponing, atMost: 20);
        test.Run(seconds: 0.3f);
        // Seven are the summoner and six helpers: the count has them at once, the field only a
        // second later.
        Assert.Equal((7, 1), (test.Battle.Spawn.EnemyAmout, test.Enemies.Count));
        test.Run(seconds: 1);
        Assert.Equal((7, 7), (test.Battle.Spawn.EnemyAmout, test.Enemies.Count));
    }

    [Fact]
    public void What_an_enemy_does_at_its_death_a_bomb_prevents()
    {
        using var test = Field(Ogre, ("Skill", ""), ("DeadSkill", $"{OgreShot}"));

        // Both deaths get the same 0.6 seconds. The second one shows that this is long enough for
        // the last skill's four shots to appear.
        test.AddEnemy(Ogre, Beside).BombActor(int.MaxValue);
        test.Run(seconds: 0.6f);
        Assert.Empty(Shots(test));

        var second = test.AddEnemy(Ogre, Beside);
        second.TakeDamage(test.Hero, second.Hp, null);
        test.Run(seconds: 0.6f);
        Assert.Equal(4, Shots(test).Count);
    }

    [Fact]
    public void A_boomerang_hurts_on_both_ways_and_falls_with_its_owner()
    {
        using var test = Field(Ogre, ("Skill", "3007"));
        var thrower = test.AddEnemy(Ogre, Beside);
        var health = test.Hero.Hp;

        test.RunUntil(() => test.Hero.Hp < health, atMost: 7);
        // The first hit sets the measure; once the boomerang is gone the whole loss must be
        // exactly twice that, one hit for each way.
        var hit = health - test.Hero.Hp;
        test.RunUntil(() => test.Stage.Find<EnemyBoomerang>() == null, atMost: 4);
        Assert.Equal(2 * hit, health - test.Hero.Hp);

        test.RunUntil(() => test.Stage.Find<EnemyBoomerang>() != null, atMost: 7);
        thrower.TakeDamage(test.Hero, thrower.Hp, null);
        test.Run(seconds: 0.05f);
        Assert.Null(test.Stage.Find<EnemyBoomerang>());
    }

    [Fact]
    public void An_enemys_fire_burns_the_hero_and_no_monster_and_outlives_its_maker()
    {
        using var test = Field(Ogre, ("Skill", "3008"));
        var burner = test.AddEnemy(Ogre, Beside);
        var health = test.Hero.Hp;
        test.Run(seconds: 2);
        // The hero is still unhurt from 3.8 units away, so what he loses later comes from stepping
        // to where the burner stood.
        Assert.Equal((burner.MaxHp, health), (burner.Hp, test.Hero.Hp));

        burner.TakeDamage(test.Hero, burner.Hp, null);
        test.Run(seconds: 1);
        test.Hero.SetPosition(Beside);
        test.Run(seconds: 0.6f);

        Assert.True(test.Hero.Hp < health);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void The_robot_walks_from_post_to_post_and_uses_its_skills_in_turn()
    {
        // Field would slow it to a speed of 0.001, but this enemy has to walk, so the battle is
        // built by hand.
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 309, ("Skill", ""))]);
        test.Disarm();
        test.Battle.GM_God = true;
        test.Battle.BattleWalls("ThornHedge");
        test.AddEnemy(309, test.Battle.FencePos);

        test.RunUntil(() => Shots(test).Count > 0, atMost: 10);
        Assert.Null(test.Stage.Find<EnemyBomb>()); // they are its third
        test.RunUntil(() => test.Stage.Find<EnemyBomb>() != null, atMost: 20);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void The_moai_lands_in_a_ring_of_stones_from_a_gun_that_never_fires_by_itself()
    {
        using var test = Field(206, ("Skill", "3202"));
        var moai = test.AddEnemy(206, Beside);

        // The collider goes off at take-off. No shot may have appeared by then, so those that
        // follow belong to the leap and not to a gun firing on its own.
        test.RunUntil(() => !moai.actorCollider!.Enabled, atMost: 10);
        Assert.Empty(Shots(test));
        test.RunUntil(() => Shots(test).Count > 0, atMost: 5);
    }

    [Theory]
    [InlineData(3009)] // a bomb where it fell
    [InlineData(3900)] // a seed
    public void A_last_skill_hurts_though_its_owner_is_gone(int skill)
    {
        using var test = Field(Ogre, ("Skill", ""), ("DeadSkill", $"{skill}"));
        // It dies only 1.2 units from the hero, so that what it leaves behind can reach him.
        var ogre = test.AddEnemy(Ogre, test.Hero.WPosition + new Vector2(1.2f, 0));
        var health = test.Hero.Hp;

        ogre.TakeDamage(test.Hero, ogre.Hp, null);
        test.Run(seconds: 2);

        Assert.True(test.Hero.Hp < health && ogre.poolState);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void A_skill_without_numbers_is_logged_and_its_owner_still_leaves_the_field()
    {
        // The last skill points to data by the name "Nothing", and that name must turn up in the
        // logged error. The death itself must still run to its end, back into the pool.
        using var test = new TestBattle([
            .. TestBattle.EmptyField,
            new Row("Enemy", 101, ("DeadSkill", "3900")),
            new Row("Weapon", 3900, ("EnemyWeaponData", "Nothing")),
        ]);
        var monster = test.AddEnemy(101, Beside);

        monster.TakeDamage(test.Hero, monster.Hp, null);
        test.Run(seconds: 1);

        Assert.True(monster.poolState);
        Assert.Contains(test.Errors, static error => error.Contains("Nothing"));
    }

    [Theory]
    [InlineData("FirePool")]
    [InlineData("IcePool")]
    [InlineData("InkPool")]
    public void A_pool_is_drawn_as_wide_as_it_hurts(string name)
    {
        using var test = Field(Ogre, ("Skill", $"{OgreShot}"));

        Gun(test).LeaveTrap(name, Beside, hitDamage: 1);

        var pool = test.Stage.Find<EnemyTrap>()!;
        // Range is compared with the whole drawn width, the sprite's size times its scale, and not
        // with half of it.
        Assert.Equal(pool.Range, pool.Object.Get<Sprite>()!.Size!.Value.X * pool.Transform.LocalScale.X);
    }

    /// <summary>An empty field for an enemy that does not come near.</summary>
    private static TestBattle Field(int enemyId, params (string, string)[] cells)
    {
        // Cells that aren't named keep the table's values. The caller owns the battle and has to
        // dispose of it.
        var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", enemyId, [("Speed", "0.001"), .. cells])]);
        test.Disarm();
        return test;
    }

    /// <summary>
    /// OgreShot has to be the first entry in Skill, since the first weapon is taken and must be of
    /// exactly this type. The ogre stays on the field with its own cool-down of 4.4 seconds, so a
    /// test that counts shots should end before that.
    /// </summary>
    private static EnemyBallisticWeapon Gun(TestBattle test)
    {
        test.Run(seconds: 0.1f);
        return Assert.IsType<EnemyBallisticWeapon>(test.AddEnemy(Ogre, Beside).Weapon!.equWeapons[0]);
    }

    /// <summary>
    /// One shot a line, at 2 units a second: with a Distance of 20 it could fly for ten seconds, so
    /// it stays up during a short test unless the caller lowers Distance. Each call makes a new
    /// object, which tests may change freely.
    /// </summary>
    private static EnemyBallisticData Pattern(int lines, float angle, bool clockwise) => new()
    {
        LineCount = lines, Angle = angle, clockwise = clockwise, OneCount = 1, Distance = 20, BallisticRes = "EnemySeed",
        DmgParams = [1], Range = [0.1f], Speed = [2],
    };

    private static List<EnemyBallistic> Shots(TestBattle test)
    {
        var shots = new List<EnemyBallistic>();
        test.Stage.FindAll(shots);
        // Without this filter, shots already back in the pool could be counted as still flying.
        return shots.FindAll(static shot => !shot.poolState);
    }
}
