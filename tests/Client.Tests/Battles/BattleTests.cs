/*
 * Plays whole battles through TestBattle: winning, counting bosses, steering, aiming, leaving and
 * starting again. A test sets up a field, often EmptyField with a few rows replaced, lets time
 * pass with Run or RunUntil, and then reads the state of the battle and the hero. Time moves on
 * just through those calls, so what is done between two of them happens at one moment of the
 * battle.
 */
namespace Gloamfield.Client.Tests.Battles;

public sealed class BattleTests
{
    /// <summary>
    /// The two times lie just after and just before a whole second, so the kill waits nearly as
    /// long as it can, or hardly at all, for the next look at the result.
    /// </summary>
    [Theory]
    [InlineData(1.02f)]
    [InlineData(1.98f)] // just before the battle looks whether it is won
    public void The_loot_of_the_last_boss_is_in_the_heros_bag_when_the_battle_is_settled(float killedAt)
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("PassType", "2"), ("PassTypeParam", "301"))]);
        test.Run(killedAt);
        var boss = test.AddEnemy(301, new Vector2(0, 9), ActorType.EnemyBoss);
        boss.DeadDrops.Add(1202);

        boss.HpClear(null);
        test.Hero.KillSelf(); // too late: he has won
        test.RunUntil(() => test.Battle.Settlement, atMost: 1.1f);
        var reported = test.Battle.Harvest(); // should the game be closed now
        test.Run(seconds: 3);

        // The harvest read at the moment of settlement must already hold everything: loot that
        // arrived or was counted again in the 3 s after it would make the two differ.
        Assert.Equal(reported, test.Battle.Harvest());
        Assert.Equal(400, test.Battle.Gold);
        Assert.Equal([(209001, 2), (213007, 2)], test.Battle.GetItems.Select(static item => (item.TableId, (int)item.Count)).Order());
    }

    [Fact]
    public void Only_bosses_count_as_bosses_and_one_who_lives_was_met()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Run(seconds: 0.5f);
        Assert.Equal(0, test.Battle.BossHpRate);

        test.AddEnemy(201, new Vector2(3, 0), ActorType.EnemyEliteEx).BombActor(int.MaxValue);
        var boss = test.AddEnemy(301, new Vector2(0, 9), ActorType.EnemyBoss);
        boss.SetHp(1);
        // The dead elite adds nothing to the count, and a boss with a single point left still
        // gives a rate of 1. His death turns the pair from (0, 1) into (1, 0).
        Assert.Equal((0, 1), (test.Battle.KillBossAmount, test.Battle.BossHpRate));

        boss.HpClear(null);
        Assert.Equal((1, 0), (test.Battle.KillBossAmount, test.Battle.BossHpRate));
    }

    [Fact]
    public void Monsters_come_chase_the_hero_and_fall_to_the_bat()
    {
        using var test = new TestBattle();

        test.Run(seconds: 30);

        Assert.Empty(test.Errors);
        Assert.NotEmpty(test.Enemies);
        Assert.True(test.Battle.KillAmount > 0);
        Assert.True(test.Hero.Hp < test.Hero.MaxHp);
    }

    [Fact]
    public void The_hero_answers_the_stick_in_the_next_physics_step()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Run(seconds: 0.5f);
        var start = test.Hero.WPosition;

        test.Steer(Vector2.UnitX);
        // Two steps at 60 a second are all the time that the input gets to move the hero.
        test.Run(seconds: 2 / 60f);

        Assert.True(test.Hero.WPosition.X > start.X);
    }

    [Fact]
    public void Weapons_aim_at_all_that_the_camera_shows_also_when_it_has_moved_away()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Speed", "0"))]);
        test.Disarm();
        // At 7.8 above the hero the enemy lies outside the usual view, and with Speed 0 it cannot
        // walk in. It can enter the list just because the camera widens.
        var distant = test.AddEnemy(101, test.Hero.WPosition + new Vector2(0, 7.8f));
        test.Run(seconds: 2);
        Assert.Empty(test.Battle.ViewMonsterList);

        LogicSceneBase.LogicCamera!.FarOrthographicSize();
        test.Run(seconds: 2.5f);

        Assert.Equal([distant.Object], test.Battle.ViewMonsterList);
    }

    [Fact]
    public void After_one_battle_another_can_begin()
    {
        using var test = new TestBattle();
        test.Run(seconds: 20);

        test.Battle.PassLevel();
        test.Battle.ReturnMainScene(settlement: true);
        test.Run(seconds: 3);
        Assert.Empty(test.Enemies);
        Assert.IsType<SceneMain>(LogicSceneBase.CurrentLogicScene);

        var next = test.StartAgain();
        // The same TestBattle carries on, so a game-over flag, a level or kills left from the
        // first battle would show here.
        Assert.Equal((false, 1, 0), (next.GameOver, test.Hero.Level, next.KillAmount));
        test.Run(seconds: 20);

        Assert.NotEmpty(test.Enemies);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void A_blow_that_is_due_as_the_battle_is_left_does_not_land_on_the_main_screen()
    {
        const int Ogre = 201;
        using var test = new TestBattle(TestBattle.EmptyField);
        var ogre = test.AddEnemy(Ogre, new Vector2(2, 0));
        var hasStruck = false;
        // The battle is left before a single step has run, so the callback is still pending. The
        // second that follows on the main scene would let it fire if leaving had not dropped it.
        ClientEntry.Scheduler!.SchedulerTrigger(1, ogre, _ => hasStruck = true, immediately: true);

        test.Battle.ReturnMainScene(settlement: false);
        test.Run(seconds: 1);

        Assert.False(hasStruck);
    }
}
