/*
 * Checks rules that look things up by id, table row or quality. The tests write the rows, texts
 * and player data they need into ClientEntry before they ask, so the expected answers follow from
 * the values beside them. Server time is static and outlives the client of a test, which is why
 * Dispose sets it back to 0.
 */
using static Gloamfield.Client.Util.Utils;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.Tests.Util;

public sealed class GameRulesTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose()
    {
        TimeHelp.GetServerTime(0);
        _client.Dispose();
    }

    /// <summary>
    /// The hundred thousands decide the kind, so the ids tested lie on both sides of a border.
    /// Below 200000, negative ids included, there is none.
    /// </summary>
    [Theory]
    [InlineData(-5, TableDefine.TableType.None)]
    [InlineData(199999, TableDefine.TableType.None)]
    [InlineData(200000, TableDefine.TableType.Item)]
    [InlineData(299999, TableDefine.TableType.Item)]
    [InlineData(399999, TableDefine.TableType.Equip)]
    [InlineData(400000, TableDefine.TableType.Accessory)]
    public void A_thing_is_known_by_its_id(int id, TableDefine.TableType expected) => Assert.Equal(expected, Game.GetItemType(id));

    /// <summary>
    /// Each level uses up the films its row asks for, and the rest counts towards the next: 14 - 5
    /// leaves 9 of the 10 for level 3, and 15 - 5 - 10 leaves 0. The last level keeps whatever is
    /// left, even beyond its own 20: 100 - 15 = 85.
    /// </summary>
    [Theory]
    [InlineData(14, 2, 9)]
    [InlineData(15, 3, 0)]
    [InlineData(100, 3, 85)]
    public void Films_raise_the_turntable(int films, int level, int counted)
    {
        ClientEntry.DataTable.Create("RollAdLv")!.Fill("\t1\t1\t5\t\n\t2\t2\t10\t\n\t3\t3\t20\t\n");
        ClientEntry.Global.storageData.turnTableAccAdCount = films;

        Assert.Equal(level, Game.GetRollAdLvTable(out var exp)?.RollLevel);
        Assert.Equal(counted, exp);
    }

    /// <summary>
    /// A 0 in a row's day or progress asks for nothing. On the 14th the first two rows fit and the
    /// later one wins, giving 12. On the 15th the third fits as well, and the fourth only from
    /// level 5 on.
    /// </summary>
    [Theory]
    [InlineData(14, 1, 12)]
    [InlineData(15, 1, 13)] // only on the 15th
    [InlineData(15, 9, 14)] // only for those who have come that far
    public void The_last_row_that_fits_today_is_played(int day, int passed, int expected)
    {
        ClientEntry.DataTable.Create("LevelSpecialTime")!.Fill(
            "\t1\t\t2\t0\t0\t\t11\n\t2\t\t2\t0\t0\t\t12\n\t3\t\t2\t15\t0\t\t13\n\t4\t\t2\t15\t5\t\t14\n");
        TimeHelp.GetServerTime(TimeHelp.ConvertDateTimeInt(new DateTime(2026, 1, day)));
        ClientEntry.DataTable.Create("Level")!.Fill(File.ReadAllText(_client.Stage.Content.PathOf("Index/Tables/Level", ".txt")));
        ClientEntry.Global._LevelInfo.LevelNow = passed;

        Assert.Equal(expected, Game.GetLevelSpecialTime(LevelType.DailyChallenge)?.LevelID);
        // No row is of this type, and one of another type must not stand in for it.
        Assert.Null(Game.GetLevelSpecialTime(LevelType.DailyPet));
    }

    /// <summary>
    /// The type picks the source of the name: 1 takes the text of the quality, 2 that of the level,
    /// 0 the caller's own, and 7 gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(4, 6, 1, "<color=#ff00ea>Purple+2</color>")]
    [InlineData(2, 5, 1, "<color=#abff32>Green</color>")]
    [InlineData(5, 7, 2, "<color=#795500>Golden</color>")]
    [InlineData(5, 9, 0, "<color=#ffba00>mine</color>")]
    [InlineData(4, 6, 7, "")]
    public void A_quality_is_called_by_name_and_colour(int quality, int level, int type, string expected)
    {
        ClientEntry.Localization.AddRawString("Equip_Quality_2", "Green");
        ClientEntry.Localization.AddRawString("Equip_Quality_4", "Purple");
        ClientEntry.Localization.AddRawString("Equip_Quality_7", "Golden");

        Assert.Equal(expected, GetQualityName(quality, level, type, "mine"));
    }
}
