/*
 * Fights one short battle per row of the LeveBuff table and demands that it ends in victory
 * without errors. Rules reads the ids, and the theory puts each into the Term of level 4 and uses
 * it as the seed too.
 */
using Gloamfield.Client.Tests.Battles;
using Row = Gloamfield.Client.Tests.Battles.Row;

namespace Gloamfield.Client.Tests.Challenges;

/// <summary>Every rule that a trial or a day can draw, in a battle in which all happens that a rule can wait for.</summary>
[Trait("Category", "Slow")]
public sealed class LevelRuleTests
{
    private const int Level = 4;

    public static TheoryData<int> Rules
    {
        get
        {
            using var client = new TestClient();
            var tables = DataTableStore.LoadFolder(Path.GetDirectoryName(client.Stage.Content.PathOf("Index/Tables/Level", ".txt"))!);
            return [.. tables.Get<DRLeveBuff>()!.Select(static row => row.Id)];
        }
    }

    [Theory]
    [MemberData(nameof(Rules))]
    public void A_battle_under_any_rule_is_fought_to_its_end(int rule)
    {
        // Thirteen wave times six seconds apart, 0;6;12 up to 72, keep the battle short.
        var hurried = ("WavesTime", string.Join(';', Enumerable.Range(0, 13).Select(static wave => wave * 6)));
        using var test = new TestBattle(seed: rule, Level, saved: null, new Row("Level", Level, ("Term", $"{rule}"), hurried));

        for (var second = 0; second < 300 && !test.Battle.GameOver; second++)
        {
            // He can be hurt only in the last two of every ten seconds and above 80 percent
            // health, so that rules about wounds can act without his death ending the battle.
            var mayBeHurt = second % 10 >= 8 && test.Hero.Hp > test.Hero.MaxHp * 0.8f && !test.Hero.CollisionDeath;
            test.Battle.GM_God = !mayBeHurt;
            test.Steer(second % 8 == 0 ? Vector2.Zero : new Vector2(MathF.Cos(second), MathF.Sin(second)));
            test.Run(seconds: 1);
            if (second % 10 == 9)
                test.Enemies.ForEach(static enemy => enemy.BombActor(int.MaxValue));
        }

        Assert.Empty(test.Errors);
        Assert.True(test.Battle.IsVictory);
    }
}
