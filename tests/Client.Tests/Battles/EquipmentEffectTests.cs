/*
 * Checks the effects that worn things bring into a battle: when they set in, when they end, and
 * how several of them combine. Most cases write their own EquipmentEff rows with Effect, start a
 * disarmed battle through With, and hand the ids to the hero's EquEff. They then cause the
 * condition directly, by setting health, dealing damage or reporting kills, and let time run where
 * an effect needs it. Cases about effects from the game's own tables build a TestBattle without
 * With.
 */
namespace Gloamfield.Client.Tests.Battles;

using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons.Enemies;
using static Gloamfield.Client.Battles.Actors.AttriOriginType;

/// <summary>What equipment, accessories and pets do in a battle.</summary>
public sealed class EquipmentEffectTests
{
    /// <summary>
    /// One and Other are ids whose rows the cases write themselves; the four named ids below them
    /// are used with the rows the tables already have.
    /// </summary>
    private const int One = 1001;
    private const int Other = 1002;
    private const int ShotGuard = 1031;
    private const int SecondLife = 1033;
    private const int LowHealthRage = 1039;
    private const int HighHealthRage = 1053;
    private const int Strength = 14; // a fifth more attack until it is taken back
    private const int Untouchable = 12; // for two seconds

    [Fact]
    public void Worn_things_work_from_the_start()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        Pieces.Wear(310106); // a purple bat: more critical hits, and two of its own tricks
        Pieces.Wear(450106, slot: 4); // a feather that makes quick feet, and unlocks the dagger's first trick

        // The pieces are put on when the battle already exists, so it has to start again before
        // the hero is built with them.
        test.StartAgain();

        Assert.Equal(30, test.Hero.CritProb);
        Assert.Equal([true, true, false], test.Hero.GetWeaponSpecialEff(1)!);
        Assert.Equal([true, false, false], test.Hero.GetWeaponSpecialEff(201)!);
        Assert.Equal(0.05f, test.Hero.GetData(ActorAttribute.EntityMoveSpeedRate, Type.Accssory));
        Assert.Empty(test.Errors);
    }

    /// <summary>
    /// Both rows share group 7. Adding 1001 and then 1002 leaves 1002 alone, while the other order
    /// leaves both, with 1002 still first in Datas.
    /// </summary>
    [Theory]
    [InlineData(One, Other, 1)]
    [InlineData(Other, One, 2)] // a lesser one that comes late stays beside it
    public void A_better_effect_takes_the_place_of_one_of_its_group(int first, int second, int left)
    {
        using var test = With(Effect(One, EquipmentEffCondition.Crit, EquipmentEffType.Buff, group: 7),
            Effect(Other, EquipmentEffCondition.Crit, EquipmentEffType.Buff, group: 7));

        test.Hero.EquEff.AddEquEff(first, Type.Equip);
        test.Hero.EquEff.AddEquEff(second, Type.Equip);

        Assert.Equal(left, test.Hero.EquEff.Datas.Count);
        Assert.Equal(Other, test.Hero.EquEff.Datas[0].Table.Id);
    }

    [Theory]
    [InlineData(EquipmentEffCondition.HpLess, 0.3f, 0.8f)]
    [InlineData(EquipmentEffCondition.HPGreater, 0.8f, 0.3f)]
    public void Some_help_only_while_health_is_low_or_high(EquipmentEffCondition condition, float helps, float rests)
    {
        using var test = With(Effect(One, condition, EquipmentEffType.Buff, 50, buff: Strength));
        var usual = test.Hero.Atk;
        test.Hero.EquEff.AddEquEff(One, Type.Equip);

        // Health crosses the threshold of 50 percent three times, so the buff must come, go and
        // come again without piling up: 100, 120, 100, 120. The expected values are floats and are
        // cut to whole numbers, as the attack is.
        foreach (var (share, expected) in new[] { (rests, usual), (helps, usual * 1.2f), (rests, usual), (helps, usual * 1.2f) })
        {
            test.Hero.SetHp((int)(share * test.Hero.MaxHp));
            // Setting health does not change the attack by itself in this test; the effect gets a
            // little over a second to notice it.
            test.Run(seconds: 1.1f);
            Assert.Equal((int)expected, test.Hero.Atk);
        }
    }

    [Theory]
    [InlineData(0.2f, false)] // healed from little to all at once
    [InlineData(0.2f, true)]
    [InlineData(1, true)] // struck down in full health
    public void Rage_at_full_health_comes_however_the_hero_got_there(float share, bool dies)
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        var hero = test.Hero;
        // Taken before either effect is added, so it stands for one rage only. Were both active
        // together, or one applied twice, the attack would miss this value.
        var raging = (int)(hero.Atk * 1.2f);
        hero.EquEff.AddEquEff(LowHealthRage, Type.Equip);
        hero.EquEff.AddEquEff(HighHealthRage, Type.Accssory);
        hero.SetHp((int)(share * hero.MaxHp));
        test.Run(seconds: 1.1f);
        Assert.Equal(raging, hero.Atk);

        if (dies)
        {
            // Without this effect KillSelf would end the battle; with it the hero gets up and the
            // bottle can still fill his health.
            hero.EquEff.AddEquEff(SecondLife, Type.Equip);
            hero.KillSelf();
        }

        // The amount is a percentage of full health, so 100 fills him up from wherever he is.
        test.Battle.PickBottleHp(100);
        test.Run(seconds: 1.1f);

        Assert.Equal((hero.MaxHp, raging), (hero.Hp, hero.Atk));
    }

    [Theory]
    [InlineData(ShotGuard)]
    [InlineData(LowHealthRage)]
    public void What_counts_once_is_no_better_on_two_pieces(int id)
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        var hero = test.Hero;
        // A fifth of full health is low enough for LowHealthRage to work; at full health the first
        // piece would change nothing and the comparison would fail.
        hero.SetHp(hero.MaxHp / 5);

        // The order inside the tuple matters: it is evaluated from left to right, and each
        // WithOneMore leaves its effect on the hero for the next.
        var (without, once, twice) = (Now(), WithOneMore(), WithOneMore());

        Assert.NotEqual(without, once);
        Assert.Equal(once, twice);

        (int, float) Now() => (hero.Atk, hero.BulletDmgRate);

        (int, float) WithOneMore()
        {
            hero.EquEff.AddEquEff(id, Type.Equip);
            test.Run(seconds: 1.1f);
            return Now();
        }
    }

    [Fact]
    public void An_effect_can_be_made_better_in_the_battle()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        var effects = test.Hero.EquEff;
        effects.AddEquEff(SecondLife, Type.Equip);

        Assert.False(effects.ChangeValue(EquipmentEffType.Resurrection, 2)); // more than it is worth
        Assert.True(effects.ChangeValue(EquipmentEffType.Resurrection, 1));

        // The result is 2 because the effect starts with one revival and gains one. A refused
        // change must leave nothing behind, or the count would be higher.
        Assert.Equal((2, 40), (effects.GetValue(EquipmentEffType.Resurrection, out var health), health));
    }

    [Fact]
    public void Kills_are_counted_and_lost_health_adds_up_to_a_limit()
    {
        // A threshold of 4.5 is reached by the fifth kill, and counting then begins anew: the
        // ninth kill still gives 10 and the tenth gives 20. If the rest were carried over, the
        // ninth would already do it.
        using var test = With(
            Effect(One, EquipmentEffCondition.KillEnemyCount, EquipmentEffType.Attribute, 4.5f, (int)ActorAttribute.CritProb, 10),
            Effect(Other, EquipmentEffCondition.HpLose, EquipmentEffType.Attribute, 10, (int)ActorAttribute.ApReduce, 5, max: 15));
        var hero = test.Hero;
        hero.EquEff.AddEquEff(One, Type.Equip);
        hero.EquEff.AddEquEff(Other, Type.Equip);

        for (var kill = 1; kill <= 10; kill++)
        {
            hero.KillEnemy(kill, default, ActorType.EnemyNormal);
            // If summoned enemies counted, five kills would be reached in the third round and the
            // check would fail there.
            hero.KillEnemy(kill, default, ActorType.EnemySummon); // doesn't count
            Assert.Equal(kill / 5 * 10, hero.CritProb);
        }

        var biter = test.AddEnemy(101, new Vector2(9, 0));
        var armour = hero.ApReduce;
        // The spread runs the bites one after another, so each one meets the armour gained from
        // those before it.
        float[] gained = [.. Enumerable.Range(0, 4).Select(_ => Bite())];
        Assert.Equal([5, 10, 10, 10], gained);

        float Bite()
        {
            // The present ApReduce is added on top, so that growing armour does not swallow part
            // of the bite. Each bite is thus meant to cost 11 percent of full health, just over
            // the 10 the effect asks for.
            hero.TakeDamage(biter, (int)(hero.MaxHp * 0.11f + hero.ApReduce), null);
            return hero.ApReduce - armour;
        }
    }

    [Fact]
    public void A_hit_can_make_untouchable_but_not_all_the_time()
    {
        // The 10 is the rest in seconds between two uses, while the buff lasts two. After 3
        // seconds the buff is over but the rest is not, so two hits land in a row; after 3 + 8 =
        // 11 seconds a hit sets it off again.
        using var test = With(Effect(One, EquipmentEffCondition.Hurt, EquipmentEffType.Invincible, 10, buff: Untouchable));
        test.Hero.EquEff.AddEquEff(One, Type.Equip);
        var biter = test.AddEnemy(101, new Vector2(9, 0));
        biter.SetHold(true); // or it comes and bites on its own account

        Assert.True(IsHurt());
        Assert.False(IsHurt());
        test.Run(seconds: 3);
        Assert.True(IsHurt());
        Assert.True(IsHurt()); // it rests
        test.Run(seconds: 8);
        Assert.True(IsHurt());
        Assert.False(IsHurt());

        // Asking is not free of effects: each call is a real hit that can set off the buff, so the
        // number and order of the calls are part of the test.
        bool IsHurt() => test.Hero.TakeDamage(biter, 20, null) > 0;
    }

    [Fact]
    public void The_hero_gets_up_as_often_as_all_effects_say()
    {
        // The two rows give one revival each, so the third death is final. Both times the hero
        // gets up with 40 percent, the higher of the two shares, whichever row pays for it.
        using var test = With(Effect(One, EquipmentEffCondition.Resurrection, EquipmentEffType.Resurrection, 1, 30),
            Effect(Other, EquipmentEffCondition.Always, EquipmentEffType.Resurrection, 1, 40));
        test.Hero.EquEff.AddEquEff(One, Type.Equip);
        test.Hero.EquEff.AddEquEff(Other, Type.Accssory);

        for (var death = 1; death <= 2; death++)
        {
            test.Hero.KillSelf();
            Assert.False(test.Hero.IsDead);
            Assert.Equal(0.4f, (float)test.Hero.Hp / test.Hero.MaxHp, tolerance: 0.01f);
            test.Run(seconds: 5);
        }

        test.Hero.KillSelf();
        Assert.True(test.Hero.IsDead);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    [InlineData(9, 5)] // from one to the other and back
    public void Lightning_leaps_from_enemy_to_enemy(int leaps, int atLeast)
    {
        using var test =
            With(Effect(One, EquipmentEffCondition.MovingDis, EquipmentEffType.Lightning, 2, leaps, 100, resource: "LeapingLightning"));
        test.Hero.EquEff.AddEquEff(One, Type.Equip);
        // The enemies stand half a unit apart, which leaves each one a near neighbour to leap to.
        Enemy[] crowd = [.. Enumerable.Range(0, 5).Select(i => test.AddEnemy(101, test.Hero.WPosition + new Vector2(2 + i * 0.5f, 2)))];
        var before = crowd.Sum(static enemy => enemy.Hp);
        test.Run(seconds: 0.1f); // until they are seen

        // Called directly, so the hero need not walk the distance that the condition asks for.
        test.Hero.EquEff.Datas[0].Lighting();
        test.Run(seconds: 4);

        // A strike takes the hero's full attack, so lost health divided by attack gives the number
        // of strikes. This holds because the hero is disarmed and nobody here comes near to dying.
        // Nine leaps among five enemies may end early, hence the looser lower bound.
        var strikes = (before - crowd.Sum(static enemy => enemy.Hp)) / test.Hero.Atk;
        Assert.InRange(strikes, atLeast, leaps);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void Fields_hurt_four_times_a_second_and_grow_with_what_comes_later()
    {
        using var test = With(
            Effect(One, EquipmentEffCondition.Always, EquipmentEffType.FollowMagicField, 20, resource: "Ring"),
            Effect(Other, EquipmentEffCondition.Always, EquipmentEffType.MagicFieldDmgUp, 150),
            Effect(1003, EquipmentEffCondition.Always, EquipmentEffType.MagicFieldRangeUp, 300));
        var near = test.AddEnemy(101, test.Hero.WPosition + new Vector2(1, 0));
        var far = test.AddEnemy(101, test.Hero.WPosition + new Vector2(3.5f, 0));
        (near.ModifySpeed, far.ModifySpeed) = (0, 0);
        // Param1 is 20 percent of the attack. With an attack of 100 that is 20 a tick and 80 a
        // second; the later 150 percent makes it 120, which equals six of the old ticks.
        var tick = test.Hero.Atk / 5;
        test.Hero.EquEff.AddEquEff(One, Type.Equip);

        Assert.Equal((4 * tick, 0), Second());

        test.Hero.EquEff.AddEquEff(Other, Type.Equip);
        test.Hero.EquEff.AddEquEff(1003, Type.Equip);
        Assert.Equal((6 * tick, 6 * tick), Second());

        (int, int) Second()
        {
            var (one, other) = (near.Hp, far.Hp);
            test.Run(seconds: 1);
            return (one - near.Hp, other - far.Hp);
        }
    }

    [Fact]
    public void A_small_enemy_that_falls_hurts_those_beside_it()
    {
        using var test = With(Effect(One, EquipmentEffCondition.KillEnemy, EquipmentEffType.RangeDmg, 1, 50, resource: "KillBurst"));
        test.Hero.EquEff.AddEquEff(One, Type.Equip);
        // The neighbours are 0.6 and 4 away from the first enemy, one inside the burst and one
        // outside. All share a row, so the first one's health serves as the starting value for the
        // others.
        Enemy[] crowd = [.. new[] { 5, 5.6f, 9 }.Select(x => test.AddEnemy(101, new Vector2(x, 0)))];
        var health = crowd[0].Hp;

        crowd[0].TakeDamage(test.Hero, 2 * health, null);
        test.Run(seconds: 0.3f);

        Assert.Equal((test.Hero.Atk / 2, 0), (health - crowd[1].Hp, health - crowd[2].Hp));
    }

    [Fact]
    public void A_great_wave_sweeps_shots_away_and_hurts_nobody()
    {
        using var test = With(
            Effect(One, EquipmentEffCondition.Hurt, EquipmentEffType.SuperShockWave, 20, 1, resource: "SweepWave"),
            Effect(Other, EquipmentEffCondition.Always, EquipmentEffType.RangeDmgReduction, 50, 50));
        var shooter = test.AddEnemy(201, test.Hero.WPosition + new Vector2(4, 0));
        shooter.SetHold(true);
        var health = shooter.Hp;
        test.Hero.EquEff.AddEquEff(One, Type.Equip);
        // The shooter is held in place but still shoots; the wave needs at least one shot in the
        // air to have something to sweep.
        test.RunUntil(() => Shots() > 0, atMost: 20);

        // Reports a hit by a shot without waiting for one, which is what sets off the wave.
        test.Hero.BulletHurtEvent();
        test.Run(seconds: 0.2f);
        Assert.True(Shots() > 0); // only while shots hurt less

        test.Hero.EquEff.AddEquEff(Other, Type.Equip);
        test.Hero.BulletHurtEvent();
        test.Run(seconds: 0.2f);
        Assert.Equal((0, health), (Shots(), shooter.Hp));

        int Shots()
        {
            var shots = new List<EnemyBallistic>();
            test.Stage.FindAll(shots);
            // The search also returns shots that have gone back to their pool, so those must be
            // left out or the count would never show that the wave worked.
            return shots.Count(static shot => !shot.poolState);
        }
    }

    /// <summary>
    /// Enemy 101 gets so much health that it outlives every measurement, and the hero is disarmed
    /// so that lost health comes from the effect under test. The caller owns the battle and
    /// disposes of it.
    /// </summary>
    private static TestBattle With(params Row[] effects)
    {
        var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000"), ("Weight", "0.5")), .. effects]);
        test.Disarm();
        return test;
    }

    /// <summary>
    /// Without a group an effect gets its own id as group, so that two effects do not replace each
    /// other unless a case wants it. A buff of 0 becomes an empty cell, not a buff with id 0.
    /// </summary>
    private static Row Effect(
        int id, EquipmentEffCondition condition, EquipmentEffType type, float param1 = 0, float param2 = 0, float param3 = 0, float max = 0,
        int buff = 0, string resource = "", int group = 0) =>
        new("EquipmentEff", id, ("Group", $"{(group > 0 ? group : id)}"), ("Condition", $"{(int)condition}"), ("Type", $"{(int)type}"),
            ("Param1", $"{param1}"), ("Param2", $"{param2}"), ("Param3", $"{param3}"), ("Max", $"{max}"),
            ("BuffList", buff > 0 ? $"{buff}" : ""), ("EffectRes", resource));
}
