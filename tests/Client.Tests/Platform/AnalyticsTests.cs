/*
 * Checks what the game reports about its players, by playing or by calling the reporting methods,
 * and then reading the written lines back through Reports. Names gives the events of one category
 * in the order they were written, Data their JSON bodies, and Text everything at once. Tests of
 * play use a TestGame, while those of single events go through WithBridge, which sets up the
 * desktop bridge on plain screens. One test writes to an AnalyticsFile directly to see how it
 * trims itself.
 */
using System.Text.Json.Nodes;
using Gloamfield.Client.Net;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Platform.AnalyticsEvent.draw_CardData;
using static Gloamfield.Client.Platform.ChannelLogic;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.Tests.Platform;

public sealed class AnalyticsTests
{
    [Fact]
    public void The_way_from_the_start_through_a_first_battle_is_reported_in_its_order_and_a_player_registers_once()
    {
        using var game = TestGame.NewPlayer("--SkipGuide");
        var reports = new Reports();
        game.Settle();
        game.WaitUntil(static () => ClientEntry.Procedure.CurrentProcedure is ProcedureMain, atMost: 600);
        // Set before the restart, so that the second start passes on to the menu and the first
        // battle.
        game.Global.beginPlot = true;
        game.Restart();
        game.ClosePopUps();
        game.ClickStart();
        game.WaitForBattle().controlHero!.AddExp(5000);
        game.Fight(2);
        game.EndBattle();

        var names = reports.Names("primary");
        string[] steps =
            ["register", "login", "load_initialize_res", "load_language", "load_menu", "login", "Game_Level_enter", "Game_Level_Finish"];
        // Lines before the registration and events not listed are ignored. "login" stands twice
        // because the game is started twice, while a second "register" would break the sequence.
        Assert.Equal(steps, names.SkipWhile(static name => name != "register").Where(steps.Contains));
        Assert.Equal(["True", "False"], reports.Data("login").Select(static data => (string)JsonNode.Parse(data)!["is_first_login"]!));
        // A fragment of JSON text: it matches any current_HP whose value begins with 0.
        Assert.DoesNotContain("""current_HP":"0""", reports.Text);
        // IndexOf gives -1 for a missing text, so the lower bound of 0 also proves that current_HP
        // is there, and the upper one that it comes before the registration.
        Assert.InRange(reports.Text.IndexOf("current_HP"), 0, reports.Text.IndexOf("\"register\""));
        Assert.Single(reports.Data("user_add", "user"), static data => data.Contains("total_login_day"));
        Assert.Contains("""is_first_enter":"True","expLevel":"2"}""", reports.Data("Game_expLevel_UP")[0]);
        var finish = JsonNode.Parse(reports.Data("Game_Level_Finish").Single())!;
        Assert.Equal((1, true, true), ((int)finish["level_id"]!, (bool)finish["is_first_enter"]!, (bool)finish["if_clearance"]!));
        Assert.Equal(1, (int)finish["level_weapon_dict"]![0]!["level_weapon_id"]!);

        var session = game.Global._connection!.Session!;
        // Tokens, the player's id and the device's ids are read from the running game, and none
        // may appear anywhere in the reports.
        string[] secrets =
            [session.AuthToken, session.RefreshToken, game.Global.User!.Id, InitController.GetDeviceId(), StandaloneGame.Instance!.gaid];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, reports.Text));
    }

    [Theory]
    [InlineData(LevelType.Challenge, "Challenge_level_finish", "level_id", "Challenge")]
    [InlineData(LevelType.DailyChallenge, "DailyChallenge_level_finish", "challenge_levelid", "DailyChallenge")]
    [InlineData(LevelType.DailyActivity, "DailyActivity_level_finish", "challenge_levelid", "DailyActivity")]
    [InlineData(LevelType.DailyPet, "DailyPetIsland_level_finish", "PetIsland_id", null)]
    public void Every_kind_of_battle_reports_under_its_own_names(LevelType kind, string finish, string idKey, string? secondName)
    {
        using var game = new TestGame(passed: 12);
        // The plain challenge has a fixed id, while the daily kinds take whichever level their
        // schedule names now.
        var id = kind == LevelType.Challenge ? 1001 : Utils.Game.GetLevelSpecialTime(kind)!.LevelID;
        var reports = new Reports();

        game.Wait(Utils.Game.RequestEnterFight(id));
        game.WaitForBattle();
        game.EndBattle();

        // Both sides are turned into text, so the id may be written as a number or as a string. A
        // missing key becomes empty text and fails.
        Assert.Equal($"{id}", $"{JsonNode.Parse(reports.Data(finish).Single())![idKey]}");
        string[] second = secondName == null ? [] : [$"{secondName}_enter", $"{secondName}_success", $"{secondName}_finish"];
        // The underscore keeps DailyPetIsland_level_finish from counting under DailyPet, which has
        // no second set of names and so expects an empty list.
        Assert.Equal(second, reports.Names("second").Where(name => name.StartsWith($"{kind}_")));
        Assert.All(reports.Data($"{secondName}_finish", "second"), static data => Assert.NotNull(JsonNode.Parse(data)!["time"]));
    }

    [Theory]
    [InlineData(310101, "equipment")]
    [InlineData(410101, "holyRelic")]
    public void A_piece_is_reported_when_it_comes_and_when_it_is_put_on(int id, string name)
    {
        using var game = new TestGame(passed: 12);
        var reports = new Reports();

        game.Wear(id);

        // The two reasons say that equipment was gained and then put on, and relics use the same
        // words.
        Assert.Equal(["获得装备", "穿戴装备"], reports.Data(name).Select(static data => (string)JsonNode.Parse(data)!["reason"]!));
    }

    [Fact]
    public void Milestones_come_once_and_those_of_the_first_day_not_after_it()
    {
        using var game = new TestGame();
        var reports = new Reports();
        // 0.035 holds three whole cents: three times the repeating event and the marks 0.01 to
        // 0.03. The remaining 0.005 is kept.
        game.Global.Milestone_AccAdRevenue(0.035);
        // 479 seconds are one short of eight minutes and report nothing; 480 reach the mark. In
        // the same way the first film is silent and the second reports.
        game.Global.Milestone_NewUserLivingTime(479);
        game.Global.Milestone_NewUserLivingTime(480);
        game.Global.Milestone_NewUserAdCount();
        game.Global.Milestone_NewUserAdCount();
        string[] sent =
        [
            "acc_ADrevenueNew001", "acc_ADrevenueNew001", "acc_ADrevenueNew001",
            "acc_ADrevenue0.01", "acc_ADrevenue0.02", "acc_ADrevenue0.03",
            "newuser24_level1_livingTime8min", "acc_newuser24_adcount2",
        ];
        Assert.Equal(sent, reports.Names("milestone"));

        game.Settle();
        game.Restart();
        // The eight-minute mark was reported before the restart and must not come again.
        game.Global.Milestone_NewUserLivingTime(481);
        // 0.005 and 0.006 make 0.011, so the repeating event comes once more after the restart.
        game.Global.Milestone_AccAdRevenue(0.006); // with what was left over, one more cent
        game.NextDay();
        game.NextDay();
        game.Global.Milestone_NewUserAdCount();
        game.Global.Milestone_NewUserLevel(6);
        Assert.Equal([.. sent, "acc_ADrevenueNew001"], reports.Names("milestone"));
    }

    [Theory]
    [InlineData(10, CardBoxType.LimitS, OpenBoxType.Gem, "XianShi_S_Baoxiang", """[{"item_id":203001,"item_num":2680}]""")]
    [InlineData(1, CardBoxType.Gold, OpenBoxType.Ads, "AdvancedBox", """[{"item_id":210001,"item_num":1}]""")]
    [InlineData(1, CardBoxType.Silver, OpenBoxType.Ads, "NormalBox", "[]")]
    public void A_draw_names_its_chest_and_its_cost(int count, CardBoxType box, OpenBoxType paidWith, string chest, string cost)
    {
        using var game = WithBridge(out var reports);

        // The key and the prize are the same in every case, so the expected chest and cost can
        // differ only by count, box and way of payment.
        ClientEntry.Global.MDEvent_DrawCard(count, Const.GoldKeyID, box, paidWith, [Const.GoldID]);

        var draw = JsonNode.Parse(reports.Data("draw_card").Single())!;
        Assert.Equal((chest, cost), ((string)draw["lottery_id"]!, draw["item_use"]!.ToJsonString()));
    }

    [Fact]
    public void Lines_are_json_whatever_they_hold_and_say_nothing_of_a_letters_words()
    {
        using var game = WithBridge(out var reports);

        // A pair with an empty name is dropped and an empty value becomes "0". Quotes and line
        // breaks are escaped, but Chinese letters stay readable. The call without pairs below
        // still gives a valid object.
        SendAnalyticsEvent("odd", ("", "dropped"), ("empty", ""), ("text", "\"邮箱\"\n"));
        SendAnalyticsEvent("odd");
        ClientEntry.Global.MDEvent_Mail(new mail { Title = "Private", Content = "Private", Attachs = { ["204001"] = 7 }, SendTime = 60 });

        Assert.Equal(["""{"empty":"0","text":"\"邮箱\"\n"}""", """{"test":1}"""], reports.Data("odd"));
        Assert.Contains("""{"item_id":204001,"item_num":7,""", reports.Data("get_email_reward").Single());
        Assert.DoesNotContain("Private", reports.Text);
    }

    [Fact]
    public void The_file_stays_small_and_keeps_its_newest_lines_whole()
    {
        using var game = new TestScreens();
        var (file, reports) = (new AnalyticsFile(ClientEntry.DataFolder, limit: 1000), new Reports());

        for (var i = 0; i < 100; i++)
            file.Write("primary", $"{i}", "{}");

        // A line cut in half would not parse as a number here. The kept numbers must run without a
        // gap up to 99: if 20 are left, they are 80 to 99.
        var kept = reports.Names("primary").ConvertAll(int.Parse);
        Assert.InRange(reports.Text.Length, 400, 1000);
        Assert.Equal(Enumerable.Range(100 - kept.Count, kept.Count), kept);
    }

    /// <summary>
    /// Init points the channel's events at a bridge that writes to the data folder, so it has to
    /// come before anything is sent. The caller owns the returned screens and disposes of them.
    /// </summary>
    private static TestScreens WithBridge(out Reports reports)
    {
        var game = new TestScreens();
        Init(new SDKDesktop(SDKReceive.Instance!, ClientEntry.DataFolder));
        reports = new Reports();
        return game;
    }
}
