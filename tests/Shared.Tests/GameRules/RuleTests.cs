/*
 * Pins down the shared game rules with small made-up cases: ends of periods, perks, patrol finds,
 * unlocking, drops and hero pieces. The rules are called directly, without a server; the time, the
 * table rows and the player's state are passed in as arguments or lookups. Row builds a table row
 * from a line of cells, so a test states the columns it needs and leaves the others empty.
 */
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Shared.Tests.GameRules;

public class RuleTests
{
    /// <summary>
    /// A period's first second already belongs to it: one second before Monday the week ends on the
    /// 18th, at Monday's midnight it ends on the 25th. The third case crosses a leap day.
    /// </summary>
    [Theory]
    [InlineData("2027-01-17T23:59:59Z", "2027-01-18", "2027-01-18", "2027-02-01")] // a Sunday
    [InlineData("2027-01-18T00:00:00Z", "2027-01-19", "2027-01-25", "2027-02-01")]
    [InlineData("2028-02-28T12:00:00Z", "2028-02-29", "2028-03-06", "2028-03-01")]
    [InlineData("2027-12-31T12:00:00Z", "2028-01-01", "2028-01-03", "2028-01-01")]
    public void Periods_end_at_midnight(string now, string day, string week, string month)
    {
        Assert.Equal(Time(day + "T00:00Z"), Days.NextDay(Time(now)));
        Assert.Equal(Time(week + "T00:00Z"), Days.NextWeek(Time(now)));
        Assert.Equal(Time(month + "T00:00Z"), Days.NextMonth(Time(now)));

        // The Z in each text fixes the offset, so the result does not hang on the time zone of the
        // machine.
        static long Time(string text) => DateTimeOffset.Parse(text).ToUnixTimeSeconds();
    }

    /// <summary>
    /// A card counts from the second it is bought until just before its end: 100 is in, 200 is out.
    /// The 10 that remains without cards comes from perk row 55.
    /// </summary>
    [Theory]
    [InlineData(99, 10)] // not bought yet
    [InlineData(100, 10 + 2 * 20 + 2 * 5)]
    [InlineData(200, 10)]
    public void Running_cards_add_up_with_the_track(long now, float patrolBonus)
    {
        var card = Row<DRMonth>("1\t1\t\t\t1,20\t1,5\t4.99\t\t30\t5");
        var perk = Row<DRKeyEvolved>("55\t\t\t\t\t45,0.1;37,1.5\t0");
        var running = new MonthCard { CardId = 1, BuyTime = 100, EndTime = 200 };
        // The same card twice has to count twice, giving 2 x (20 + 5) = 50. Card 9 is running at
        // all three times but has no row, as privilege 99 has none, so unknown ids must add
        // nothing and must not throw.
        var cards = new MonthCards { MonthCardList = { running, running, new MonthCard { CardId = 9, EndTime = 999 } } };

        var perks = new Perks(cards, new AdvertisementTotal { Privilege = { 55, 99 } }, now,
            id => id == card.Id ? card : null, id => id == perk.Id ? perk : null);

        Assert.Equal(patrolBonus, perks.Of(PrivilegeType.PatrolIncome), precision: 3);
        Assert.Equal(1, perks.Times(Perk.ShopFreeGoldCount));
    }

    [Fact]
    public void The_patrols_rare_finds_do_not_depend_on_how_often_it_is_collected()
    {
        var row = Row<DRPatrol>("1\t1\t600\t\t7;18\t\t120\t12\t");

        // Collects 36 times, one round each, and passes on how many rounds went before. Without
        // that number a single round could not tell whether a rare find is due.
        var piecemeal = Enumerable.Range(0, 36).Sum(before => Patrol.Gathered(row, rounds: 1, before, bonus: 0).GetValueOrDefault(7));

        Assert.Equal(2, piecemeal);
        // All 36 rounds at once give the same 2 finds. The bonus of 50 adds half to gold, 120 x 6
        // x 1.5 = 1080, and to experience, 12 x 6 x 1.5 = 108, but leaves item 7 alone.
        Assert.Equal(new() { [ItemIds.Gold] = 1080, [ItemIds.Experience] = 108, [7] = 2 }, Patrol.Gathered(row, 36, 0, bonus: 50));
    }

    /// <summary>
    /// LevelNow is 5, so four levels are passed: value 4 opens and 5 does not. For waves and player
    /// level, reaching the value is enough: 504 and 10 open, 505 and 11 do not. State 0 closes even
    /// what has met its condition.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 0, 1, false)] // passed levels
    [InlineData(1, 4, 0, 1, true)]
    [InlineData(1, 4, 0, 0, false)] // switched off by the server
    [InlineData(2, 7, 0, 1, true)] // entered
    [InlineData(2, 8, 0, 1, false)]
    [InlineData(3, 504, 5, 1, true)] // waves
    [InlineData(3, 505, 5, 1, false)]
    [InlineData(3, 499, 4, 1, true)]
    [InlineData(6, 10, 0, 1, true)] // player level
    [InlineData(6, 11, 0, 1, false)]
    [InlineData(7, 0, 0, 1, false)]
    public void A_function_opens_by_what_the_server_says_of_it(int condition, int value, int level, int state, bool open)
    {
        var levels = new LevelInfo { LevelNow = 5, LevelTurn = 504 };
        var player = new Standing(levels, HighestLevel: 5, PlayerLevel: 10, false, false) { EnteredLevels = [7] };
        var overruled = new FunctionInfo { ConditionType = condition, ConditionValue = value, Level = level, State = state };

        // The function's own row is blank, so the outcome rests on the server's entry.
        Assert.Equal(open, Unlocks.IsOpen(new DRFunctionCfg(), player, overruled));
    }

    [Fact]
    public void Drop_rows_that_name_each_other_come_to_an_end()
    {
        // Row 1 names itself with a 1 and row 2 with a 0; row 2 holds item 7.
        var rows = new[] { Row<DRDrop>("1\t2\t1\t(1,1);(2,0)\t\t\t\t\t\t\t"), Row<DRDrop>("2\t1\t1\t\t(7,3,100)\t\t\t\t\t\t") };
        var (complaints, fallen) = (new List<string>(), new List<DropInfo>());
        var drops = new Drops(id => rows[id - 1], complaints.Add);

        drops.Roll(1, new Random(1), fallen);

        // The roll ends with one complaint and nothing fallen, instead of circling for ever.
        // Yields, which lists what could come, still gets through to row 2 and names its item
        // once.
        Assert.Equal((0, 1), (fallen.Count, complaints.Count));
        Assert.Equal([new DropInfo(7, 3, 100)], drops.Yields(1));
    }

    /// <summary>
    /// The hero needs 40 pieces, and a piece too many is worth 10 diamonds. With 38 held, 2 of the
    /// 5 are still needed and 3 become 30 diamonds. Once the reward is claimed, the pieces held
    /// include it: 40 held means 35 before, so all 5 were needed.
    /// </summary>
    [Theory]
    [InlineData(0, false, false, 5, 0)] // pieces held, whether the hero is there and the reward claimed, and what it comes as
    [InlineData(38, false, false, 2, 30)]
    [InlineData(40, false, false, 0, 50)]
    [InlineData(40, false, true, 5, 0)] // these were the last that he needed
    [InlineData(0, true, false, 0, 50)]
    [InlineData(0, true, true, 0, 50)]
    public void Pieces_of_a_hero_come_until_he_does(int held, bool isThere, bool isClaimed, int pieces, int diamonds)
    {
        const int piece = 7;
        // Hero 1 stands in when hero 2 is missing, so the list is not empty and the id has to be
        // compared.
        var heroes = new RoleList { List = { new Role { RoleId = isThere ? 2 : 1 } } };
        var worth = Row<DRItem>($"{piece}\t\t\t9\t0\t0\t\t0\t\t1\t1\t\t0\t10\t0\t0\t\t0\t0\t0\t0");
        var keepsakes = new Keepsakes(
            () => new RspPetAction(), () => heroes, [], [Row<DRRole>($"2\t\t\t\t\t1\t0\t\t0\t{piece},40")], _ => held, _ => worth);

        var reward = keepsakes.Exchange([new(piece, 5)], isClaimed).ToDictionary();

        Assert.Equal((pieces, diamonds), (reward.GetValueOrDefault(piece), reward.GetValueOrDefault(ItemIds.Diamonds)));
    }

    /// <summary>
    /// Puts an empty cell in front, as the lines of a table file begin with a tab. Columns go by
    /// position, so a tab too many or too few in a test's text shifts the values after it.
    /// </summary>
    private static T Row<T>(string cells)
        where T : GameDataRowBase, new()
    {
        var row = new T();
        row.Parse(('\t' + cells).Split('\t'));
        return row;
    }
}
