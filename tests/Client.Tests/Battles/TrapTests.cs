/*
 * Runs level traps, walls and a boss's landing in a simulated battle and reads the outcome off the
 * hero's hit points and place. Traps arrive in two ways: Fall takes one from the entity pool and
 * arms it directly, while the test of the level's rules lets the battle drop them from table rows.
 * The wall tests follow FencePos, the centre of the ring, which is zero while no walls stand. Each
 * test steps its own TestBattle, so time passes just as far as Run, RunUntil or Step take it.
 */
namespace Gloamfield.Client.Tests.Battles;

using Gloamfield.Client.Battles.Traps;
using static Gloamfield.Client.Battles.Weapons.BattleEntityPool;

public sealed class TrapTests
{
    /// <summary>
    /// The hero stands at the origin, so x and y are the trap's offset from him. The meteorite rows
    /// close in on its reach from both sides: at 1 it strikes, at 1.2 it misses.
    /// </summary>
    [Theory]
    [InlineData("Trap_Meteorite", 1, 0, 1.9f, 100)] // once, however long one stays
    [InlineData("Trap_Meteorite", 1.2f, 0, 1.9f, 0)]
    [InlineData("Trap_Venom", 0.5f, 0, 0.9f, 0)] // still only announced
    [InlineData("Trap_Venom", 3, 0, 1.9f, 0)]
    [InlineData("Trap_Venom", 0, 1.1f, 1.9f, 0)] // he stands beside it, though his head is over it
    public void A_trap_strikes_after_its_warning(string name, float x, float y, float seconds, int lost)
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        Fall(test, name, new Vector2(x, y));

        test.Run(seconds);

        Assert.Equal(lost, test.Hero.MaxHp - test.Hero.Hp);
    }

    [Fact]
    public void Venom_hurts_as_long_as_one_stands_in_it()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Const", 1, ("Data", "100000"))]);
        Fall(test, "Trap_Venom", Vector2.Zero, percent: 10);

        // About one of these two seconds is the warning, so close to one second's worth of harm is
        // done: a tenth of 100000 is 10000.
        test.Run(seconds: 2.05f);

        Assert.InRange(test.Hero.MaxHp - test.Hero.Hp, 8000, 11000); // a tenth each second

        test.Run(seconds: 7);
        // After 9.05 seconds the loss is near 60000, six tenths. Had the pool gone on hurting, it
        // would be about 80000.
        Assert.InRange(test.Hero.MaxHp - test.Hero.Hp, 56000, 62000); // for six seconds
    }

    [Fact]
    public void Rules_of_the_level_let_them_fall_around_the_hero()
    {
        // Term 102 of the level leads to the LeveBuff row of that id, and TrapRefresh gives the
        // nearest and farthest distance at which traps may fall, checked below as 2 to 3.
        using var test = new TestBattle([
            .. TestBattle.EmptyField,
            new Row("Level", 1, ("Term", "102")),
            new Row("Waves", 101, ("TrapRefresh", "2;3")),
            new Row("LeveBuff", 102, ("Param1", "10"), ("Param2", "1")),
        ]);

        test.Run(seconds: 4.5f);

        var fallen = new List<Meteorite>();
        test.Stage.FindAll(fallen);
        Assert.NotEmpty(fallen);
        Assert.All(fallen, static trap => Assert.InRange(trap.WPosition.Length(), 2, 3));
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void Walls_rise_around_the_hero_hold_and_sting_and_fall_with_the_boss()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Run(seconds: 0.1f);
        test.Battle.BattleWalls("ThornHedge");
        Assert.Equal(new Vector2(0, 3), test.Battle.FencePos);
        Assert.NotEqual(test.Hero.WPosition, test.Battle.GetCommnadMovePos(range: 5));

        test.Steer(-Vector2.UnitY); // runs away while the walls still rise
        test.Run(seconds: 7);

        // The centre is at y = 3, so the hero is stopped five to six units from it, although he
        // ran before the walls were up.
        Assert.InRange(test.Hero.WPosition.Y, -3, -2);
        Assert.True(test.Hero.Hp < test.Hero.MaxHp);

        test.AddEnemy(301, new Vector2(0, 3), Shared.Tables.TableDefine.ActorType.EnemyBoss).HpClear(null);
        test.Run(seconds: 2);
        Assert.Equal(Vector2.Zero, test.Battle.FencePos);
        // The steering is still in force, so once the boss's death has taken the walls away he
        // runs on past where they held him.
        Assert.True(test.Hero.WPosition.Y < -4);
        Assert.Empty(test.Errors);
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(-0.7f, -0.7f)]
    [InlineData(1, 0)]
    public void A_boss_who_lands_pushes_the_hero_but_not_out_of_the_walls(float x, float y)
    {
        using var test = new TestBattle([.. TestBattle.EmptyField,
            new Row("Level", 1, ("WavesTime", "0;4")), new Row("Waves", 101, ("EventAlerts", "2"), ("BattleWalls", "ThornHedge")),
            new Row("Waves", 102, ("BOSSGroup", "(301,1)"))]);
        test.RunUntil(() => test.Battle.FencePos != Vector2.Zero, atMost: 4);
        test.Steer(new Vector2(x, y));

        // Checked at each step, because a push that threw him through the wall or made him jump
        // could be undone again by the end.
        for (var steps = 0; steps < 300; steps++)
        {
            var before = test.Hero.WPosition;
            test.Stage.Step();
            Assert.InRange(Vector2.Distance(before, test.Hero.WPosition), 0, 0.25f);
            Assert.InRange(Vector2.Distance(test.Battle.FencePos, test.Hero.WPosition), 0, 5.6f);
        }

        // Without this the loop could pass although no boss had come and nothing had pushed.
        Assert.True(test.Battle.BossWave);
    }

    /// <summary>
    /// Places the trap before InitData arms it with its share of harm in percent. Nothing is waited
    /// for here, so the warning begins with the caller's next Run.
    /// </summary>
    private static void Fall(TestBattle test, string name, Vector2 at, float percent = 10)
    {
        var trap = Get<LevelTrap>(name, EntityType.Effect)!;
        trap.SetEffect(at, autoReturn: false);
        trap.InitData(percent);
    }
}
