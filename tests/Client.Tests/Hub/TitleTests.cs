/*
 * Writes the documents that a server would give, about announcements and its own state, and
 * follows the title screen until the game is entered or refused. Publish puts a document in place
 * and WaitForEntry waits for the main procedure. The later tests cover the ways to come in: as a
 * guest after a logout, and on iOS with an answer about the account that is late, negative or
 * refused.
 */
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Net;
using Gloamfield.Client.Tests.Platform;
using static Gloamfield.Client.State.GlobalComponent;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>The way from the title into the game, with what the server's documents may say.</summary>
public sealed class TitleTests
{
    private const string ServerState = "serverState.json";

    [Theory]
    [InlineData(AnnouncementType.ClickPop, null, false)]
    [InlineData(AnnouncementType.EveryTime, 0, true)]
    [InlineData(AnnouncementType.Day, null, true)]
    [InlineData(AnnouncementType.Day, 0, false)]
    [InlineData(AnnouncementType.Day, 48, true)] // the same day of another month
    public void An_announcement_shows_itself_by_its_type_and_is_read_first(AnnouncementType type, int? monthsAgo, bool shows)
    {
        using var game = TestGame.NewPlayer();
        // Three dollar signs mean that only triple braces are filled in, so single and double ones
        // stay part of the JSON.
        Publish("announcement.json", $$$"""{"a": {"Version": [0, 99], "Type": {{{(int)type}}}, "CN": "", "EN": "Hello"}}""");
        // Without a number nothing is stored, as if no announcement had ever been shown. With 0 it
        // was shown today, which keeps the daily one away but not the one for every time.
        if (monthsAgo is { } months)
        {
            var shown = Utils.TimeHelp.MachineNow.AddMonths(-months).ToUnixTimeSeconds();
            Utils.Setting.SetString(Const.LocalSettingKey.LastAnnouncementTime, $"{shown}");
        }

        // Waits until the announcement has been read; before that, a missing notice would prove
        // nothing.
        game.WaitUntil(() => game.Global.CurAnnouncement != null, atMost: 600);
        Assert.Equal(shows, game.Top is UINotice);
        if (shows)
        {
            // The title must not enter by itself while the notice is open, so it is still there
            // after five seconds.
            game.Run(5);
            Assert.Equal("Hello", game.WaitFor<UINotice>().noticeLabel.Text);
            game.Back();
        }

        WaitForEntry(game);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(30, false)] // a player waits only so long for it
    public void The_title_waits_for_an_announcement_before_it_enters_by_itself(float seconds, bool shows)
    {
        using var game = new TestGame(passed: 1);
        Publish("announcement.json", """{"a": {"Version": [0, 99], "Type": 2, "CN": "", "EN": "Hello"}}""");
        // Holds back the answer about announcements until it is released below, so seconds sets
        // how late it comes: 2 is still in time, 30 is not.
        using var line = new BadLine(GameConstants.ServerPort) { HoldsAnswersTo = "/announcement" };
        // The game must be pointed at the line before it restarts, or it would ask the server
        // directly.
        GameConstants.UseOnly(new Uri($"http://127.0.0.1:{line.Port}"));

        ClientEntry.initController.Front.Restart();
        game.WaitUntil(() => game.Top is UIMenu, atMost: 600); // it may still be behind the loading view
        game.Run(seconds);
        line.HoldsAnswersTo = null;

        if (shows)
        {
            Assert.Equal("Hello", game.WaitFor<UINotice>().noticeLabel.Text);
            game.Back();
        }

        WaitForEntry(game);
        // The time is stored only when the announcement was shown; a missed one must leave no
        // trace.
        Assert.Equal(shows, Utils.Setting.HasSetting(Const.LocalSettingKey.LastAnnouncementTime)); // else it comes with the next start
    }

    [Fact]
    [Opens("UIMenu")]
    public void Maintenance_keeps_the_player_out_and_says_so()
    {
        using var game = TestGame.NewPlayer();
        Publish(ServerState, """{"a": {"Version": [0, 99], "Ip": "127.0.0.1", "Port": 1, "MaintainEndTime": 99999999999}}""");
        var title = game.WaitFor<UIMenu>();
        game.WaitUntil(() => title.curServerState == UIMenu.ServerState.Maintain, atMost: 600);
        // Five seconds show that the title doesn't enter by itself, and the click must then bring
        // one tip and nothing else.
        game.Run(5);
        game.Click(title.play);
        Assert.Equal([Utils.StringKey.ServerMaintenance], game.Tips);
        Assert.Same(title, game.Top);
    }

    [Fact]
    public void Without_a_readable_state_a_click_enters_by_the_address_that_the_game_has()
    {
        using var game = TestGame.NewPlayer();
        // A web page in place of JSON, as a hotel's network may answer, makes the state an Error
        // but must not block the click.
        Publish(ServerState, "<html>Welcome to the hotel</html>");
        var title = game.WaitFor<UIMenu>();
        game.WaitUntil(() => title.curServerState == UIMenu.ServerState.Error, atMost: 600);
        game.Click(title.play);
        WaitForEntry(game);
    }

    [Fact]
    public void After_a_logout_the_player_chooses_how_to_come_in()
    {
        using var game = new TestGame(passed: 1);
        ClientEntry.initController.LoginOut(restart: true);
        game.Click(game.WaitFor<UIAccountLogin>(atMost: 600).guest);
        WaitForEntry(game);
        // The guest comes back to level 2, so the logout has not cost him his progress.
        Assert.Equal(2, game.Global.LevelNow);
        Assert.Equal(LoginType.Visitor, InitController.GetLoginType());
    }

    [Fact]
    public void On_iOS_the_title_enters_once_the_phone_has_said_whether_there_is_an_account()
    {
        using var game = TestGame.NewPlayer("--platfrom", "IOS");
        // This bridge stands in for a phone that gives no answer by itself; the test gives it
        // further down.
        ChannelLogic.Init(new SilentBridge());
        var title = game.WaitFor<UIMenu>();
        game.WaitUntil(() => title.curServerState == UIMenu.ServerState.Normal, atMost: 600);
        // The server is ready, yet the title must still wait, because the phone has not answered.
        // The failed login is answer enough to go on as a visitor.
        game.Run(5);
        Assert.Same(title, game.Top);

        SDKReceive.Instance!.OnIOSLoginFail();

        WaitForEntry(game);
        Assert.Equal(LoginType.Visitor, InitController.GetLoginType());
    }

    [Fact]
    public void A_game_account_that_the_server_refuses_keeps_nobody_out()
    {
        using var game = TestGame.NewPlayer("--platfrom", "IOS");
        ChannelLogic.Init(new SilentBridge());
        var title = game.WaitFor<UIMenu>();
        SDKReceive.Instance!.OnIOSLoginSuc(ConnectedGame.GameCenterProof("ann"));
        // The refusal must have arrived before the click, so that the click is what brings the
        // player in as a visitor.
        game.WaitUntil(() => game.Tips.Contains("Tips_SignInRefused"), atMost: 600);

        game.Click(title.play);

        WaitForEntry(game);
        Assert.Equal(LoginType.Visitor, InitController.GetLoginType());
    }

    /// <summary>
    /// Writes into the game's data folder and replaces a document that is already there. The tests
    /// build their game first and publish afterwards.
    /// </summary>
    private static void Publish(string name, string text) => File.WriteAllText(Path.Combine(ClientEntry.DataFolder, name), text);

    /// <summary>
    /// Goes by the procedure and not by the top window, so it doesn't matter which screens open on
    /// entry.
    /// </summary>
    private static void WaitForEntry(TestGame game) =>
        game.WaitUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMain, atMost: 600);
}
