/*
 * Checks what one hit does to an enemy: the formula with critical hits and armour, shields,
 * instant kills, pushing back and the interval between repeated hurts. Chances are set to 0 or
 * 1000, where 1000 always strikes, so the results do not depend on luck. Tests hit through
 * TakeDamage, which returns the damage dealt, and compare it with the health lost or with the
 * enemy's state.
 */
namespace Gloamfield.Client.Tests.Battles;

using Gloamfield.Client.Battles.Actors;
using static Gloamfield.Client.Battles.Actors.AttriOriginType;

public sealed class DamageTests : IDisposable
{
    private readonly TestBattle _test = new([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000"), ("Weight", "0.5"))]);

    public DamageTests() => _test.Disarm();

    /// <summary>
    /// A critical hit gives 100 x 2 x 1.25 = 250, and a super critical one five times that, 1250.
    /// Armour comes off before the factors: 10 - 15 is negative and ends at the least damage of 1,
    /// while taking it off last would leave 25 - 15 = 10.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 0, 0, 100)]
    [InlineData(10, 0, 0, 15, 1)] // armour leaves one point
    [InlineData(100, 1000, 0, 0, 250)] // critical: (1.5 + 0.5) and a quarter more in the end
    [InlineData(100, 1000, 1000, 0, 1250)]
    [InlineData(10, 1000, 0, 15, 1)] // a weak critical hit heals nobody
    [InlineData(10, 0, 1000, 15, 1)]
    public void A_hit_follows_the_formula(int damage, int critical, int superCritical, int armour, int expected)
    {
        var enemy = _test.AddEnemy(101, new Vector2(5, 0));
        enemy.SetData(ActorAttribute.ApReduce, Type.Base, armour);
        var hero = _test.Hero;
        hero.SetData(ActorAttribute.CritProb, Type.Base, critical);
        hero.SetData(ActorAttribute.SuperCritProb, Type.Base, superCritical);
        hero.SetData(ActorAttribute.CritValuePlus, Type.Base, 0.5f);
        // The final quarter is set just for the critical rows, so that the plain row stays at 100.
        hero.SetData(ActorAttribute.ApFinalPercent, Type.Base, critical + superCritical > 0 ? 0.25f : 0);
        var before = enemy.Hp;

        Assert.Equal(expected, enemy.TakeDamage(hero, damage, null));
        Assert.Equal(before - expected, enemy.Hp);
    }

    [Fact]
    public void A_shield_takes_whole_hits()
    {
        var enemy = _test.AddEnemy(101, new Vector2(5, 0));
        // The shield counts hits and not points: 2 swallows two blows of 70 whole, and the third
        // does its full 70.
        enemy.SetShildValue(2);

        int[] dealt = [Hit(), Hit(), Hit()];

        Assert.Equal([0, 0, 70], dealt);

        int Hit() => enemy.TakeDamage(_test.Hero, 70, null);
    }

    [Theory]
    [InlineData(ActorType.EnemyNormal, true)]
    [InlineData(ActorType.EnemyElite, false)]
    public void Only_common_enemies_can_be_killed_at_once(ActorType type, bool isKilled)
    {
        var enemy = _test.AddEnemy(101, new Vector2(5, 0), type);
        var hp = enemy.Hp;
        _test.Hero.SetData(ActorAttribute.SeckillProb, Type.Base, 1000);

        enemy.TakeDamage(_test.Hero, 1, null);

        // With less than 2 health the damage of 1 would kill by itself, and the test would prove
        // nothing about the instant kill.
        Assert.InRange(hp, 2, int.MaxValue);
        Assert.Equal((isKilled ? 0 : hp - 1, isKilled), (enemy.Hp, enemy.IsDead));
    }

    [Fact]
    public void The_heavy_fly_half_as_far()
    {
        var enemy = _test.AddEnemy(101, new Vector2(5, 0));
        enemy.SetHold(true);

        enemy.ActorRepel(2, Vector2.Zero);
        _test.Run(seconds: 0.5f);

        // A push of 2 away from the origin, times the Weight of 0.5, moves the held enemy from 5
        // to 6.
        Assert.Equal(6, enemy.WPosition.X, tolerance: 0.05f);
    }

    [Fact]
    public void What_hurts_again_and_again_shares_one_interval()
    {
        var enemy = _test.AddEnemy(101, new Vector2(5, 0));

        var first = enemy.CheckDamageTime(0.5f);
        _test.Run(seconds: 0.3f);
        var tooSoon = enemy.CheckDamageTime(0.5f);
        _test.Run(seconds: 0.3f);

        // The check at 0.3 s is refused and must not restart the interval. If it did, the one at
        // 0.6 s would come just 0.3 s later and be refused too.
        Assert.Equal((true, false, true), (first, tooSoon, enemy.CheckDamageTime(0.5f)));
    }

    [Fact]
    public void A_dead_enemy_leaves_the_field_and_its_next_life_begins_anew()
    {
        var enemy = _test.AddEnemy(101, new Vector2(5, 0), ActorType.EnemyElite);
        // Shield, speed and elite type are changed so that anything the pool failed to reset would
        // show in the next life.
        enemy.SetShildValue(3);
        enemy.ModifySpeed = 10;
        enemy.BombActor(int.MaxValue);
        _test.Run(seconds: 1);
        Assert.True(enemy.poolState);

        var next = _test.AddEnemy(101, new Vector2(5, 0));

        Assert.Same(enemy, next);
        Assert.Equal((false, 0, next.MaxHp), (next.IsDead, next.ShieldAmount, next.Hp));
        Assert.True(next.Speed < 2);
    }

    public void Dispose() => _test.Dispose();
}
