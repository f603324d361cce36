/*
 * Runs battles with many monsters and checks three things: that a seed fixes the outcome, that a
 * warm battle allocates nothing, and that a crowd around the hero comes to rest. Crowd builds the
 * field for the warm and the resting battle.
 */
namespace Gloamfield.Client.Tests.Battles;

/// <summary>What must hold however many there are.</summary>
public sealed class CrowdTests
{
    [Fact]
    public void The_same_seed_gives_the_same_battle()
    {
        Assert.Equal(Play(seed: 7), Play(seed: 7));
        Assert.NotEqual(Play(seed: 7), Play(seed: 8));

        static string Play(int seed)
        {
            using var test = new TestBattle(seed: seed);
            test.Steer(new Vector2(1, 0.3f));
            test.Run(seconds: 25);
            // Positions and health in list order, with the hero's health at the end, make one
            // string, so a single differing monster shows.
            return string.Join(';', test.Enemies.Select(static enemy => $"{enemy.WPosition} {enemy.Hp}")) + test.Hero.Hp;
        }
    }

    [Fact]
    [Trait("Category", "Slow")]
    public void Deaths_drops_evolved_weapons_and_a_pet_leave_no_garbage() =>
        Assert.InRange(Bench.FullBattleBench.Measure().Bytes, 0, 8); // a pool may grow once; 32 bytes for each death would be 32 a step

    [Fact]
    public void A_warm_battle_leaves_no_garbage()
    {
        using var test = Crowd(300);
        test.Run(seconds: 20);

        Assert.Equal(0, Garbage.Of(600, test.Stage.Step));
    }

    [Fact]
    public void The_crowd_stands_around_the_hero_without_trembling()
    {
        using var test = Crowd(120);
        // Without weapons, no blow pushes the monsters about while their rest is measured.
        test.Disarm();
        test.Run(seconds: 15);
        var before = test.Enemies.ToDictionary(static enemy => enemy, static enemy => enemy.WPosition);

        test.Run(seconds: 0.5f);

        var near = before.Where(place => Vector2.Distance(place.Value, test.Hero.WPosition) < 2).ToList();
        // At least 20 must be near, or the average below would rest on a few monsters or on none.
        Assert.InRange(near.Count, 20, 120);
        Assert.True(near.Average(static place => Vector2.Distance(place.Key.WPosition, place.Value)) < 0.05f);
    }

    /// <summary>So many monsters around a hero that nothing hurts, and whose weapon kills nobody.</summary>
    private static TestBattle Crowd(int count)
    {
        var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000000"))]);
        test.Battle.GM_God = true;
        // Fills rows of twenty, 0.7 apart: the first stands at (-7, -5.6), and number 299 at (6.3,
        // 4.2).
        for (var i = 0; i < count; i++)
            test.AddEnemy(101, new Vector2(i % 20 - 10, i / 20 - 8) * 0.7f);
        return test;
    }
}
