using System.Text;
using Xunit.Abstractions;

namespace Gloamfield.Client.Tests.Battles.Enemies;

/// <summary>
/// Elites and bosses with all that they can do, one thing in the way of the other. BRAWL=20 lets each fight so many rounds.
/// </summary>
public sealed class BrawlTests(ITestOutputHelper output)
{
    private const int Seconds = 45;
    private const int ThinkEvery = 40; // steps
    private const int LookBack = 6; // steps
    private const float Runs = 3.5f; // units a second: faster than anybody walks

    private static readonly int Rounds = int.Parse(Environment.GetEnvironmentVariable("BRAWL") ?? "1");

    public static TheoryData<int> Armed =>
        [.. DangerTests.Tables.Get<DREnemy>()!.Where(static row => row.Skill.Count > 0).Select(static row => row.Id)];

    [Theory]
    [MemberData(nameof(Armed))]
    public void Nobody_is_hurt_where_nothing_is_marked(int id)
    {
        var (hits, lies) = (0, new StringBuilder());
        for (var round = 1; round <= Rounds; round++)
            hits += Fight(id, round, lies);

        output.WriteLine($"The ground has hurt {hits} times.");
        Assert.True(lies.Length == 0, $"{id} {DangerTests.Tables.Get<DREnemy>()!.First(row => row.Id == id).name}:\n{lies}");
    }

    /// <returns>How often the ground has hurt the hero.</returns>
    private static int Fight(int id, int round, StringBuilder lies)
    {
        using var test = new TestBattle(round, levelId: 1, saved: null, [.. TestBattle.EmptyField, Duel.Undying]);
        test.Disarm();
        var enemy = test.AddEnemy(id, new Vector2(-3.8f, 0));
        var ground = new MarkedGround(test);
        var chance = new Random(round);
        var (hits, place, runs) = (0, enemy.WPosition, false);
        for (var step = 0; step < Seconds * 60; step++)
        {
            if (step % ThinkEvery == 0)
                test.Steer(Wander(enemy.WPosition - test.Hero.WPosition, chance));
            if (step % LookBack == 0)
                (runs, place) = (Vector2.Distance(enemy.WPosition, place) > Runs * LookBack / 60, enemy.WPosition);
            ground.Look();
            var charges = runs && ground.Marks.Any(static mark => mark.RoundEnd); // who falls out of the sky is fast as well
            if (!ground.Step(charger: charges ? enemy : null))
                continue;
            hits++;
            var depth = ground.DepthOf(test.Hero.WPosition);
            if (depth < -MarkedGround.Tolerance)
                lies.AppendLine($"round {round}, {step / 60f:0.0} s: hurts at {test.Hero.WPosition}, {-depth:0.00} outside, from {place}");
        }

        Assert.Empty(test.Errors);
        return hits;
    }

    /// <summary>To and fro, but never far away nor into its arms.</summary>
    private static Vector2 Wander(Vector2 wayToEnemy, Random chance) => wayToEnemy.Length() switch
    {
        > 5 => wayToEnemy,
        < 1.8f => -wayToEnemy,
        _ => chance.Next(4) == 0 ? Vector2.Zero : Transform.Direction(chance.Next(360)),
    };
}
