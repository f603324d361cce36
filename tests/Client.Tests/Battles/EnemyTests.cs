/*
 * Plays short battles on a bare field and checks how strong enemies are, when they can hurt or be
 * hurt, and what becomes of them far from the hero. Each case gets its battle from Field, whose
 * growth factors of 1 leave the enemy's own numbers visible until a case replaces them. Time is
 * moved on with Run or RunUntil, so what is read before and after such a call belongs to two
 * different moments of the same battle.
 */
using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Tests.Battles;

public sealed class EnemyTests
{
    [Theory]
    [InlineData(2, 100, 1.5f, 300)]
    [InlineData(1.25f, 75, 1, 94)] // rounded up
    public void Wave_and_level_multiply_what_an_enemy_can_stand(float wave, int health, float level, int expected)
    {
        using var test = Field(new Row("Waves", 101, ("HpGrow", $"{wave}")), new Row("Enemy", 101, ("Hp", $"{health}")),
            new Row("Level", 1, ("Hp", $"{level}")));

        // The three factors are multiplied before rounding: 1.25 * 75 * 1 = 93.75, which must
        // become 94.
        Assert.Equal(expected, test.AddEnemy(101, Vector2.One).Hp);
    }

    [Theory]
    [InlineData(110, ActorType.EnemyElite, 2, 2)]
    [InlineData(110, ActorType.EnemyNormal, 1, 1)]
    [InlineData(113, ActorType.EnemyNormal, 1.2f, 1.2f)]
    public void Rules_of_the_level_strengthen_enemies(int rule, ActorType type, float health, float attack)
    {
        using var plain = Field();
        // The usual strength is taken with the same type in a battle without the rule, so the
        // factors hold what the rule adds and not what an elite has anyway. The Param1 of 20
        // matters only when Term names rule 113, where it means a fifth more.
        var (usualHealth, usualAttack) = Strength(plain);
        using var test = Field(new Row("Level", 1, ("Term", $"{rule}")), new Row("LeveBuff", 113, ("Param1", "20")));

        Assert.Equal(((int)(usualHealth * health), (int)(usualAttack * attack)), Strength(test));

        (int, int) Strength(TestBattle battle)
        {
            var enemy = battle.AddEnemy(101, Vector2.One, type);
            return (enemy.Hp, enemy.Atk);
        }
    }

    [Fact]
    public void A_boss_neither_hurts_nor_is_hurt_before_it_stands()
    {
        using var test = Field();
        test.Disarm();
        var boss = test.AddEnemy(301, test.Hero.WPosition, ActorType.EnemyBoss);
        var health = test.Hero.Hp;

        // The boss stands right on the hero, so a bite would show if arriving did not hold it
        // back; a tenth of a second of its entrance is still left here.
        test.Run(boss.DebutActionTime - 0.1f);
        boss.BombActor(100);
        boss.Hurt(100, 0);
        Assert.Equal((health, boss.MaxHp), (test.Hero.Hp, boss.Hp));

        test.RunUntil(() => !boss.IsArriving, atMost: 5);
        boss.BombActor(100);
        Assert.Equal(boss.MaxHp - 100, boss.Hp);
        test.Run(seconds: 0.3f);
        Assert.True(test.Hero.Hp < health);
    }

    [Fact]
    public void Who_is_left_behind_goes_or_hurries_after_the_hero()
    {
        using var test = Field();
        test.Disarm();
        var common = test.AddEnemy(101, new Vector2(25, 0));
        var elite = test.AddEnemy(201, new Vector2(-25, 0), ActorType.EnemyElite);

        test.Run(seconds: 5);

        // Being dead is not the same as being killed here: the common enemy is removed from 25
        // units away without raising KillAmount.
        Assert.True(common.IsDead);
        Assert.Equal(0, test.Battle.KillAmount); // nobody's merit
        Assert.InRange(elite.WPosition.Length(), 4, 9); // at the edge of the view
        Assert.True(elite.Speed < 2); // back at its own pace
    }

    [Theory]
    [InlineData(MapType.Normal, true)]
    [InlineData(MapType.Rect, false)] // there it has just set out
    public void Who_is_out_of_view_makes_room_for_others_except_in_a_yard(MapType map, bool goes)
    {
        using var test = Field(new Row("Level", 1, ("MapType", $"{(int)map}")));
        test.Disarm();
        var monster = test.AddEnemy(101, new Vector2(15, 0));

        test.Run(seconds: 3.5f);

        Assert.Equal(goes, monster.IsDead);
    }

    [Fact]
    public void Whom_a_boss_calls_does_not_rush_at_the_hero()
    {
        using var test = Field();
        test.Disarm();
        var called = test.AddEnemy(101, new Vector2(12, 0), ActorType.EnemySummon);

        test.Run(seconds: 2);

        // It starts 12 away, so it may come at most 5 nearer within two seconds.
        Assert.InRange(called.WPosition.Length(), 7, 12);
    }

    [Fact]
    public void Nobody_hurts_an_enemy_that_makes_its_entrance()
    {
        using var test = Field(new Row("Enemy", 301, ("DebutAction", "debut")));
        test.Disarm();
        var boss = test.AddEnemy(301, new Vector2(4, 0), ActorType.EnemyBoss);

        Assert.Equal(0, boss.TakeDamage(test.Hero, 100, null));
        boss.AddBuffCustom(test.Hero, buffId: 1); // he does not burn either
        // The buff was added during the entrance, so full health afterwards shows that it did not
        // take hold then and did not catch up later.
        test.Run(boss.DebutActionTime + 0.2f);
        Assert.Equal(boss.MaxHp, boss.Hp);
        Assert.Equal(100, boss.TakeDamage(test.Hero, 100, null));
    }

    [Theory]
    [InlineData("", 60, 60)]
    [InlineData("15", 0, 0)] // touching enemies does not hurt
    [InlineData("117", 1000, 1000)] // touching them kills
    public void Touching_an_enemy_hurts_as_often_as_it_may_bite(string rules, int least, int most)
    {
        using var test = Field(new Row("Level", 1, ("Term", rules)), new Row("Enemy", 101, ("Atk", "20")));
        test.Disarm();
        test.Run(seconds: 0.1f);

        // With an attack of 20, losing 60 means exactly three bites in 1.3 seconds; 1000 is the
        // hero's whole health.
        test.AddEnemy(101, test.Hero.WPosition + new Vector2(0.4f, 0));
        test.Run(seconds: 1.3f);

        Assert.InRange(test.Hero.MaxHp - test.Hero.Hp, least, most);
    }

    /// <summary>
    /// Rows of the same table and id are merged cell by cell and the later one wins, so the case's
    /// rows must come last. A case that sets HpGrow to 2 still keeps AtkGrow at 1.
    /// </summary>
    private static TestBattle Field(params Row[] more) => new(
    [
        .. TestBattle.EmptyField,
        new Row("Waves", 101, ("HpGrow", "1"), ("AtkGrow", "1")),
        new Row("Level", 1, ("Hp", "1"), ("Atk", "1")),
        .. more,
    ]);
}
