using Gloamfield.Balance.Course;

namespace Gloamfield.Client.Tests.Levels;

/// <summary>The player by whom the rewards are measured still finds his way through the game.</summary>
public sealed class CourseTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-test-");

    [Fact]
    [Trait("Category", "Slow")]
    public void A_first_day_makes_him_stronger_and_nothing_is_refused()
    {
        using var life = new Life(seed: 1);

        var evening = life.LiveNextDay();

        Assert.Empty(evening.Refusals);
        Assert.Empty(evening.Errors);
        Assert.InRange(evening.Passed, 3, 10);
        Assert.InRange(evening.Power, 2, 5);
    }

    [Fact]
    [Trait("Category", "Slow")]
    public void A_seed_gives_the_same_battle_however_long_the_machine_has_loaded() =>
        Assert.Equal(FirstBattle("cold"), FirstBattle("warm")); // the second finds its code compiled and its files read

    [Theory]
    [InlineData(new[] { 6, 8, 8, 8, 9 }, 9, 3)]
    [InlineData(new[] { 28, 29, 29, 30, 30, 30 }, 30, 2)] // after the last level there is nothing to be stuck on
    public void He_is_stuck_for_as_many_days_as_end_before_the_same_level(int[] passed, int level, int days) =>
        Assert.Equal((level, days), Month.Waits(passed).MaxBy(static wait => wait.Days));

    [Theory]
    [InlineData(10, false, false)]
    [InlineData(9, true, true)]
    [InlineData(1004, false, true)] // a lost trial keeps him from no level
    public void After_a_defeat_he_gathers_before_he_tries_the_next_level_again(int last, bool won, bool dares) =>
        Assert.Equal(dares, Temper.Of(isPatient: false).Dares(10, [new Fight(last, won, Seconds: 400, IsBarelyDared: false)]));

    [Theory]
    [InlineData(28, 28, true)]
    [InlineData(46, 46, false)] // the levels have become easier, and he holds back for nothing
    [InlineData(46, 18, false)] // right on average, and wrong on both laps
    public void A_course_counts_only_if_he_wins_as_often_as_he_thinks(int wonOnSecondLap, int wonOnThird, bool counts)
    {
        List<Fight> fights = [.. Fifty(level: 15, wonOnSecondLap), .. Fifty(level: 25, wonOnThird)];

        Assert.Equal(counts, Daring.Of(fights, lives: 5).All(static daring => daring.IsWellJudged));

        static IEnumerable<Fight> Fifty(int level, int won) =>
            Enumerable.Range(0, 50).Select(index => new Fight(level, index < won, Seconds: 400, IsBarelyDared: true));
    }

    public void Dispose() => _folder.Delete(recursive: true);

    private (Fight Fight, long Gold, DateTimeOffset End) FirstBattle(string player)
    {
        using var game = new Sitting(_folder.CreateSubdirectory(player).FullName, Life.FirstEvening, seed: 2);
        var fighter = new Fighter(game, new Ledger(), Temper.Of(isPatient: false));
        fighter.FightNext();
        return (fighter.Fights.Single(), ClientEntry.Global._Wallet.Gold, game.Now);
    }
}
