/*
 * Checks how a level's table rows become a fight: when waves begin, how monsters, elites, bosses
 * and crates arrive, and what wins. Tests write small tables with Level and Wave, run the battle
 * without a HUD and read its counters. Most disarm the hero, so that monsters vanish only by the
 * rule under test, and protect him where bosses or elites could end the fight.
 */
using Gloamfield.Client.Battles.Drops;
using static Gloamfield.Client.Tests.Battles.Row;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Tests.Battles;

public sealed class WaveTests
{
    private const string Elite = "(201,2,0)";
    private const string Boss = "(301,1)";

    /// <summary>
    /// With 3000 and 5, five monsters come after one second and five more after four. Room for 7
    /// cuts the second batch to two. Where the group names 2 batches, both come in full and make 10
    /// despite that room, and an interval of 0 brings none.
    /// </summary>
    [Theory]
    [InlineData("(101,3000,5,0,0,0)", 40, 0.9f, 0)]
    [InlineData("(101,3000,5,0,0,0)", 40, 1.2f, 5)] // the first batch comes after a second
    [InlineData("(101,3000,5,0,0,0)", 40, 4.2f, 10)]
    [InlineData("(101,3000,5,0,0,0)", 7, 4.2f, 7)] // as long as there is room
    [InlineData("(101,1000,5,2,0,0)", 7, 5, 10)] // so many batches, whatever the room
    [InlineData("(101,0,5,0,0,0)", 40, 5, 0)]
    public void Monsters_come_in_batches(string group, int most, float seconds, int expected)
    {
        using var test = new TestBattle(Level("0;100", "101;102"), Wave(101, ("NormalEnemyGroup", group), ("EnemyMax", $"{most}")));
        test.Disarm();

        test.Run(seconds);

        Assert.Equal(expected, test.Battle.Spawn.EnemyAmout);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void Waves_begin_at_their_seconds()
    {
        using var test = new TestBattle(Level("0;3;6", "101;102;103"), Wave(101), Wave(102), Wave(103));
        var seen = new List<(int Wave, int Time)>();

        for (var i = 0; i < 9; i++)
        {
            test.Run(seconds: 1);
            seen.Add((test.Battle.CurWave, test.Battle.FightTime));
            if (test.Battle.GameOver)
                break;
        }

        // Waves count from 0, and seen[1] is the reading after two seconds of running, when the
        // fight's own clock shows 1.
        Assert.Equal((0, 1), seen[1]);
        Assert.Contains((1, 3), seen);
        Assert.Contains((2, 6), seen);
        Assert.True(test.Battle.IsVictory); // nothing was left to clear
    }

    [Fact]
    public void A_boss_sweeps_the_field_stops_the_clock_and_ends_the_level_with_its_death()
    {
        using var test = new TestBattle(
            Level("0;4", "101;102"),
            Wave(101, ("NormalEnemyGroup", "(101,1000,3,0,0,0)"), ("EventAlerts", "2")),
            Wave(102, ("BOSSGroup", Boss), ("NormalEnemyGroup", "(101,1000,3,0,0,0)")));
        var battle = test.Battle;
        battle.GM_God = true;
        test.Disarm();
        var alerts = new List<(EventAlerts, int)>();
        battle.OnAlertsEvent = alert => alerts.Add((alert, battle.FightTime));

        test.RunUntil(() => battle.BossWave, atMost: 6);
        var time = battle.FightTime;
        test.Run(seconds: 3.2f); // his entrance is over

        Assert.Equal([(EventAlerts.Boss, 2)], alerts);
        // More than three seconds have passed, yet the fight's clock hasn't moved. The boss is
        // also the only enemy left, so the ordinary group of his own wave is held back too.
        Assert.Equal(time, battle.FightTime);
        var boss = Assert.Single(test.Enemies);
        Assert.Equal(ActorType.EnemyBoss, boss.GetActorType);
        // Monsters that the boss sweeps away count as killed, here at least two batches of three.
        Assert.True(battle.KillAmount >= 6);

        boss.TakeDamage(test.Hero, boss.Hp + 10, null);
        test.Run(seconds: 2);

        Assert.Equal((false, true, true), (battle.BossWave, battle.GameOver, battle.IsVictory));
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void A_second_boss_sweeps_the_field_and_stops_the_clock_as_well()
    {
        using var test = new TestBattle(
            Level("0;1;2;4;9", "101;102;103;104;105"),
            Wave(101), Wave(102, ("BOSSGroup", Boss)), Wave(103, ("NormalEnemyGroup", "(101,1000,3,0,0,0)")),
            Wave(104, ("BOSSGroup", Boss)), Wave(105));
        test.Battle.GM_God = true;
        test.Disarm();

        test.RunUntil(() => test.Battle.BossEnemys.Count == 1, atMost: 3);
        // The first boss has to die before the clock can reach the later waves. The second comes
        // at second 4 with wave index 3, and six seconds later the clock must still show 4, with
        // the monsters of the wave before swept away.
        test.Battle.BossEnemys[0].HpClear(null);
        test.RunUntil(() => test.Battle.CurWave == 3, atMost: 5);
        test.Run(seconds: 6);

        Assert.Equal((true, 4), (test.Battle.BossWave, test.Battle.FightTime));
        Assert.Equal(ActorType.EnemyBoss, Assert.Single(test.Enemies).GetActorType);
    }

    [Fact]
    public void Crates_grow_as_long_as_there_is_room_and_again_where_some_were_broken()
    {
        const string TwoCrates = "(3,4,500,2,1301,1)";
        using var test = new TestBattle(Level("0;100", "101;102"), Wave(101, ("NatureDrops", TwoCrates)));
        test.Disarm();

        for (var round = 0; round < 2; round++)
        {
            test.Run(seconds: 4);
            Assert.Equal(2, test.Battle.brokenItems.Count);
            // Breaking crates changes brokenItems, so the loop walks over a copy. The second round
            // shows that the freed places fill up again.
            foreach (var crate in test.Battle.brokenItems.Cast<BreakableBox>().ToList())
                crate.TakeDamage(test.Hero, 1, null);
        }
    }

    [Fact]
    public void Elites_come_once_and_a_twin_rule_doubles_bosses()
    {
        using var test = new TestBattle(
            Level("0;3", "101;102", ("Term", "115")),
            Wave(101, ("EliteEnemyGroup", Elite)),
            Wave(102, ("BOSSGroup", Boss)));
        test.Battle.GM_God = true;
        test.Disarm();

        test.Run(seconds: 2);
        // Two elites are due from their group and none follow. The boss's arrival then clears
        // them, and the rule turns the single boss of the group into two.
        Assert.Equal(2, test.Battle.EliteList.Count);
        test.Run(seconds: 3);

        Assert.Empty(test.Battle.EliteList);
        Assert.Equal(2, test.Battle.BossEnemys.Count);
    }

    /// <summary>
    /// Exactly three monsters 101 are killed and about 3.6 seconds pass. Three kills are enough and
    /// four aren't, a goal of 101 is met and 102 isn't, and surviving 2 seconds is done while 60
    /// are still far off.
    /// </summary>
    [Theory]
    [InlineData(PassType.KillAmount, 3, true)]
    [InlineData(PassType.KillAmount, 4, false)]
    [InlineData(PassType.KillBoss, 101, true)]
    [InlineData(PassType.KillBoss, 102, false)]
    [InlineData(PassType.Survival, 2, true)]
    [InlineData(PassType.Survival, 60, false)]
    public void Each_kind_of_level_has_its_own_way_to_be_won(PassType type, int param, bool isWon)
    {
        using var test =
            new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("PassType", $"{(int)type}"), ("PassTypeParam", $"{param}"))]);
        test.Run(seconds: 0.1f);

        for (var i = 0; i < 3; i++)
            test.AddEnemy(101, new(3, i)).BombActor(int.MaxValue);
        test.Run(seconds: 3.5f);

        Assert.Equal(isWon, test.Battle.IsVictory);
    }

    [Fact]
    public void A_wave_without_a_row_is_told_once_and_the_one_before_goes_on()
    {
        using var test = new TestBattle(Level("0;2;4", "101"), Wave(101, ("NormalEnemyGroup", "(101,1000,1,0,0,0)")));
        test.Disarm();

        test.Run(seconds: 7.5f);

        // Three start times stand against one wave id, so two waves lack a row. Each is reported a
        // single time, however long the fight goes on, and the growing number of monsters shows
        // that wave 101 still sends its batches.
        Assert.Equal(2, test.Errors.Count);
        Assert.True(test.Battle.Spawn.EnemyAmout > 2);
    }

    /// <summary>
    /// Times and wave ids are matched by position, as in "0;3" with "101;102", where wave 102
    /// begins at second 3. Further columns, such as Term, go in through more.
    /// </summary>
    private static Row Level(string times, string waves, params (string, string)[] more) =>
        new("Level", 1, [("WavesTime", times), ("EnemyWaves", waves), ("InitialExp", ""), .. more]);
}
