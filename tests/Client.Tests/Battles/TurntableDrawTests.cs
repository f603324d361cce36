/*
 * Checks how many prizes a turntable gives, which slots win and what they pay. Most tests set the
 * odds by a RollAdLv row, raise the hero's weapons with Give so that a known number of levels is
 * left, then open a draw and look at its counts. Where chance decides, Spun opens and spins many
 * draws in the same battle without granting them, so each starts from the same weapons.
 */
using Gloamfield.Client.Battles.Turntable;

namespace Gloamfield.Client.Tests.Battles;

public sealed class TurntableDrawTests
{
    private const int Bat = 1;
    private const int Boomerang = 8;
    private const int BatsPartner = 101;
    private const int EvolvedBat = 200;
    private const int Draws = 200;

    /// <summary>
    /// The place of the weight in the odds is the number of prizes, one to five. The hero already
    /// has the bat, hence the extra level for the boomerang. Raised 3 and 1 times further, they
    /// have one and three levels left, together four. In these rows prizes and film prizes together
    /// stay below the levels left and within five: with four left, odds for five give 3.
    /// </summary>
    [Theory]
    [InlineData("1;0;0;0;0", 0, 0, 1, 2)] // eight levels to win
    [InlineData("0;0;0;1;0", 0, 0, 4, 1)]
    [InlineData("0;0;0;0;1", 0, 0, 5, 0)]
    [InlineData("0;0;0;0;1", 3, 1, 3, 0)] // four
    [InlineData("0;1;0;0;0", 3, 1, 2, 1)]
    [InlineData("0;0;0;0;1", 3, 3, 1, 0)] // two
    public void The_number_of_prizes_follows_the_odds_and_what_can_still_grow(string odds, int bat, int boomerang, int prizes, int byFilm)
    {
        using var test = WithOdds(odds);
        Give(test, Bat, bat);
        Give(test, Boomerang, boomerang + 1);

        var draw = Weapons(test);

        Assert.Equal((prizes, byFilm), (draw.RewardCount, draw.adAddCount));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 5)] // just enough for the second level, whose odds the page shows
    public void Films_better_the_odds(int films, int prizes)
    {
        using var test = new TestBattle(
            new Row("RollAdLv", 1, ("Time", "2"), ("RollRate", "100;0;0;0;0")), new Row("RollAdLv", 2, ("RollRate", "0;0;0;0;100")));
        // A second weapon leaves enough levels for five prizes; the bat alone has four.
        Give(test, Boomerang, 1);
        // Set before the draw is opened, as the count picks the row of odds. One film is short of
        // the Time of 2 and stays with the first row; two reach the second.
        ClientEntry.Global.storageData.turnTableAccAdCount = films;

        Assert.Equal(prizes, Weapons(test).RewardCount);
    }

    [Theory]
    [InlineData("1;0;0;0;0", 1)]
    [InlineData("0;0;0;0;1", 3)]
    public void An_evolution_on_the_ring_is_always_won_and_only_once(string odds, int most)
    {
        using var test = WithOdds(odds);
        Give(test, Bat, 4);
        Give(test, BatsPartner, 1);

        foreach (var draw in Spun(() => Weapons(test)))
        {
            // The evolution takes one prize, and the rest can't outnumber the ordinary prizes on
            // the ring. With up to three to win and one ordinary prize there, the count is 2.
            Assert.Equal(Math.Min(most, 1 + draw.Ring.Count(static prize => !prize.IsEvolution)), draw.indexList.Count);
            Assert.Equal(EvolvedBat, Assert.Single(draw.Won, static prize => prize.IsEvolution).Id);
        }
    }

    [Theory]
    [InlineData("0;0;0;1;0")]
    [InlineData("0;0;0;0;1")]
    public void No_weapon_is_won_more_often_than_it_can_grow(string odds)
    {
        using var test = WithOdds(odds);
        Give(test, Bat, 3);
        Give(test, Boomerang, 1);

        foreach (var draw in Spun(() => Weapons(test)))
        {
            // Slots must differ, but weapons needn't: the same one may lie in several slots. The
            // bat has one level left here and the boomerang four, which gives the upper bounds
            // below.
            Assert.Distinct(draw.indexList);
            Assert.InRange(draw.Won.Count(static prize => prize.Id == Bat), 0, 1);
            Assert.InRange(draw.Won.Count(static prize => prize.Id == Boomerang), 1, 4);
        }
    }

    [Fact]
    public void A_hero_who_can_learn_nothing_wins_gold_and_food()
    {
        using var test = WithOdds("0;0;0;0;1", new Row("Level", 1, ("RandomGold", "3,4")));
        Give(test, Bat, 4);
        var draw = Weapons(test);

        // Spin settles what is won and Grant pays it out, so the gold is read after both.
        draw.Spin();
        draw.Grant();

        Assert.Equal(0, draw.adAddCount);
        Assert.Equal(30 + 100 * draw.Won.Count(static prize => WeaponDraw.FillerOf(prize)!.Id == 204008), test.Battle.Gold);
    }

    [Fact]
    public void Gold_lies_on_the_ring_of_the_level_and_is_counted_by_the_weights_of_the_first()
    {
        // The first level gives one or five prizes with equal weight. The second fills the ring:
        // fifteen slots of 7, which leaves the next entry, though it asks for nine, a single slot
        // of 100. That makes 205 in sixteen slots.
        Row[] rows = [new("Level", 1, ("CoinBoxNumber", "1,1;5,1")), new("Level", 2, ("CoinBoxGear", "204001,15,7;204001,9,100"))];
        using var test = new TestBattle(seed: 1, levelId: 2, saved: null, rows);

        // Kept as a list, since Spun is lazy and each of the passes below would otherwise spin new
        // draws.
        var draws = Spun(() => TurntableDraw.OpenUsingSparedFilm(test.Battle, MarqueeType.Gold)!).ToList();

        Assert.All(draws, static draw => Assert.Equal(15 * 7 + 100, draw.Ring.Sum(static prize => prize.Amount)));
        Assert.InRange(draws.Count(static draw => draw.indexList.Count == 1), Draws / 3, Draws * 2 / 3);
        // Five prizes lie side by side, counted backwards round the ring: from slot 2 they are 2,
        // 1, 0, 15, 14. Adding 16 keeps the remainder from going negative.
        foreach (var five in draws.Select(static draw => draw.indexList).Where(static slots => slots.Count != 1))
            Assert.Equal(Enumerable.Range(0, 5).Select(behind => (five[0] - behind + 16) % 16), five);
    }

    private static TestBattle WithOdds(string odds, params Row[] more) => new([new Row("RollAdLv", 1, ("RollRate", odds)), .. more]);

    private static WeaponDraw Weapons(TestBattle test) => (WeaponDraw)TurntableDraw.OpenUsingSparedFilm(test.Battle, MarqueeType.Skill)!;

    /// <summary>
    /// Opens a draw when the caller asks for the next one. Nothing is granted, so no draw changes
    /// what the following ones can offer.
    /// </summary>
    private static IEnumerable<TurntableDraw> Spun(Func<TurntableDraw> open)
    {
        for (var i = 0; i < Draws; i++)
        {
            var draw = open();
            draw.Spin();
            yield return draw;
        }
    }

    /// <summary>
    /// Each call raises the weapon by one level, and the first one teaches it if the hero lacks it.
    /// With zero times nothing happens.
    /// </summary>
    private static void Give(TestBattle test, int weapon, int times)
    {
        for (; times > 0; times--)
            test.Hero.weaponControl.UpdateWeapon(Utils.Table.Load<DRWeapon>(weapon), countLimit: false);
    }
}
