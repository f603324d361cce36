/*
 * Plays each level of the real tables to its end with an untouchable, disarmed hero, while the
 * test itself clears the field once a second.
 */
namespace Gloamfield.Client.Tests.Battles;

/// <summary>The levels as players get them.</summary>
[Trait("Category", "Slow")]
public sealed class LevelTests
{
    private const float Longest = 150; // seconds
    private const int Hurry = 10; // the waves' clock runs so much faster, or all levels together would take minutes

    /// <summary>
    /// One case for each row of the Level table, so a new level is tested without a change here.
    /// The client is needed only to find the folder of the tables.
    /// </summary>
    public static TheoryData<int> Levels
    {
        get
        {
            using var client = new TestClient();
            var tables = DataTableStore.LoadFolder(Path.GetDirectoryName(client.Stage.Content.PathOf("Index/Tables/Level", ".txt"))!);
            return new TheoryData<int>(tables.Get<DRLevel>()!.Select(static row => row.Id));
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void Every_level_can_be_won(int id)
    {
        using var test = new TestBattle(seed: 1, levelId: id);
        test.Battle.GM_God = true;
        test.Battle.ChangeFightTimeSpeed(Hurry);
        test.Disarm();

        for (var time = 0f; time < Longest && !test.Battle.GameOver; time++)
        {
            test.Run(seconds: 1);
            // A boss that is still arriving ignores this blow, so clearing must be repeated. If
            // the time runs out first, GameOver stays false and the check for victory fails.
            test.Enemies.ForEach(static enemy => enemy.BombActor(int.MaxValue));
        }

        Assert.True(test.Battle.IsVictory);
        Assert.Empty(test.Errors);
    }
}
