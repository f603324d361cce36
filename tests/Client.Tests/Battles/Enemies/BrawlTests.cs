using System.Text;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Battles.Enemies;

/// <summary>Elites and bosses with all that they can do, one thing in the way of the other.</summary>
public sealed class BrawlTests
{
    public static TheoryData<int> Armed =>
        [.. DangerTests.Tables.Get<DREnemy>()!.Where(static row => row.Skill.Count > 0).Select(static row => row.Id)];

    [Theory]
    [MemberData(nameof(Armed))]
    public void Nobody_is_hurt_where_nothing_is_marked(int id)
    {
        var seconds = float.Parse(Environment.GetEnvironmentVariable("BRAWL") ?? "60");
        var seed = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1");
        using var test = new TestBattle(seed, levelId: 1, saved: null, [.. TestBattle.EmptyField, new Row("Const", 1, ("Data", "100000000"))]);
        test.Disarm();
        var enemy = test.AddEnemy(id, new Vector2(-3.8f, 0));
        var ground = new MarkedGround(test.Stage);
        var wanderer = new Random(seed);
        var faults = new StringBuilder();
        var (hits, lies) = (0, 0);
        var (runs, place) = (false, Vector2.Zero);
        for (var step = 0; step < seconds * 60; step++)
        {
            if (step % 40 == 0)
            {
                var way = enemy.WPosition - test.Hero.WPosition;
                var chance = Transform.Direction(wanderer.Next(360));
                test.Steer(way.Length() > 5 ? way : way.Length() < 1.8f ? -way : wanderer.Next(4) == 0 ? Vector2.Zero : chance);
            }

            ground.Look();
            if (step % 6 == 0)
                (runs, place) = (Vector2.Distance(enemy.WPosition, place) > 0.35f, enemy.WPosition);
            var isTouched = false;
            foreach (var near in test.Battle.OverlapCircleAll(test.Hero.Middle, 0.5f, Const.Layer.EnemyAndWeaponLayerMask))
                isTouched |= near.Object.Get<DamageCollision>() != null || (near.Object.Get<Enemy>() is { } other && !(runs && other == enemy));
            var health = test.Hero.Hp;
            test.Stage.Step();
            if (test.Hero.Hp == health || isTouched)
                continue;
            hits++;
            var depth = ground.DepthOf(test.Hero.WPosition);
            if (depth > -0.05f)
                continue;
            lies++;
            faults.AppendLine($"after {step / 60f:0.0} s at {test.Hero.WPosition}, {-depth:0.00} outside; it stands at {enemy.WPosition}, {enemy.rgdb2d.Velocity}");
        }

        Console.WriteLine($"BRAWL {id} {enemy.EnemyName} {hits} {lies}");
        Assert.True(lies == 0, $"{id} {enemy.EnemyName}: {lies} of {hits}\n{faults}");
        Assert.Empty(test.Errors);
    }
}
