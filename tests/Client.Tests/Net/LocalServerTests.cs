/*
 * Checks the server that the game runs for itself: its public documents, its way past a proxy, and
 * what becomes of a player whose key, save, battle or records are missing or damaged. Most tests
 * follow one pattern: play a little, quit, change files in the data folder, start again and see
 * what the player gets. Files are changed only after Quit, while the game does not use them.
 * TestGame with passed: 1 begins at level 2, so a 2 at the end means the old player is back.
 */
using System.Net;
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Server.Levels;
using Gloamfield.Shared.Schema;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.Tests.Net;

public class LocalServerTests
{
    /// <summary>
    /// Ways in which the server's record can part from the battle that was saved: an older save put
    /// back, another run begun, or the run already settled.
    /// </summary>
    public enum Since { Restored, BegunElsewhere, EndedElsewhere }

    [Fact]
    public void The_public_documents_lead_to_it()
    {
        using var game = new TestClient();
        StandaloneGame.Instance!.Init();
        // The documents can be fetched only once the local server has started, which Init does not
        // wait for.
        game.RunUntil(() => ClientEntry.LocalServer.Started.IsCompletedSuccessfully);
        var (state, announcement) = ("", "");

        game.Stage.Begin(() => Utils.GetWebJson(GameConstants.serverStateUrl, (_, text) => state = text));
        game.Stage.Begin(() => Utils.GetWebJson(GameConstants.announcementUrl, (_, text) => announcement = text));
        game.RunUntil(() => state != "" && announcement != "");

        var server = ClientEntry.Global.GetServerStateData(state)!;
        Assert.Equal((GameConstants.ServerHost, GameConstants.ServerPort, 0), (server.Ip, server.Port, server.MaintainEndTime));
        ClientEntry.Global.GetAnnouncementJsonData(announcement);
        Assert.StartsWith("Welcome", ClientEntry.Global.CurAnnouncement!.EN);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{\"DeviceId_key\":")]
    public void A_game_that_has_lost_its_key_gets_its_player_back(string? credentials)
    {
        using var game = new TestGame(passed: 1);
        var (player, file) = (game.Global.User!.Id, Path.Combine(ClientEntry.DataFolder, "credentials.json"));

        game.Quit();
        File.Delete(file);
        // The earlier copy has to go too, or the key could be read from there.
        File.Delete(file + ".before");
        // Null leaves the file missing; an empty text and a JSON cut off after the key's name
        // stand for a damaged one.
        if (credentials != null)
            File.WriteAllText(file, credentials);
        game.StartAgain();
        // Complaints about the key are allowed but not required, so they are taken out without
        // being counted.
        game.Errors.RemoveAll(static error => error.Contains("credentials.json"));
        game.WaitFor<UIMain>();

        Assert.Equal((player, 2), (game.Global.User!.Id, game.Global.LevelNow));
    }

    [Fact]
    public void It_is_reached_directly_also_where_the_web_is_behind_a_proxy()
    {
        var proxy = HttpClient.DefaultProxy;
        // The proxy holds for the whole process, so it has to be put back even when the test
        // fails.
        HttpClient.DefaultProxy = new ProxyForAll();
        try
        {
            using var game = new TestGame();
            game.WaitUntil(() => game.Global._connection!.Socket!.IsConnected);
        }
        finally
        {
            HttpClient.DefaultProxy = proxy;
        }
    }

    [Fact]
    public void A_battle_and_a_spared_film_wait_for_their_owner_while_another_account_is_played()
    {
        using var game = new TestGame(passed: 1);
        var file = Path.Combine(ClientEntry.DataFolder, "gloamfield.db");
        game.ClickStart();
        game.WaitUntil(() => game.Global.HasFightData);
        game.Global.saveData.sparedFilms.Add(SDKDefine.AdType_Energy);

        // Without the database and its copy the game begins with a new account, which must see
        // neither the first one's battle nor its film.
        Assert.Equal((false, 0), KeptAfter(() =>
        {
            File.Move(file, file + ".first");
            File.Delete(file + ".last-good");
        }));
        // The first account's database replaces the second's, and both things have to be there
        // again.
        Assert.Equal((true, 1), KeptAfter(() => File.Move(file + ".first", file, overwrite: true)));

        (bool Battle, int Films) KeptAfter(Action change)
        {
            game.Quit();
            change();
            game.StartAgain();
            game.WaitUntil(() => game.Global.IsInitGame, atMost: 600);
            return (game.Global.HasFightData, Film.SparedAt(SDKDefine.AdType_Energy));
        }
    }

    [Theory]
    [InlineData(Since.Restored)]
    [InlineData(Since.BegunElsewhere)]
    [InlineData(Since.EndedElsewhere)]
    public void A_saved_battle_that_the_server_would_not_pay_for_is_not_offered(Since then)
    {
        using var game = new TestGame(passed: 1);
        var file = Path.Combine(ClientEntry.DataFolder, "gloamfield.db");
        game.ClickStart();
        game.WaitUntil(() => game.Global.HasFightData);
        // A second run of the same level takes the place of the saved one, so comparing levels
        // would not be enough to tell them apart.
        if (then == Since.BegunElsewhere) // the same level
            game.ChangePlayer(static player => Runs.Start(player, player.Tables.Row<DRLevel>(2)));
        if (then == Since.EndedElsewhere)
        {
            // Settles the run with its own seed, so the server accepts it and has no battle left
            // to pay for.
            game.ChangePlayer(static player =>
                Runs.Settle(player, new ArgLevelSettle { Seed = player.Get<Run>().Seed, LevelNow = 2 }, LevelType.Normal));
        }

        game.Quit();
        if (then == Since.Restored)
            File.Copy(file + ".last-good", file, overwrite: true);

        game.StartAgain();
        var message = game.WaitFor<UIMessageBox>(atMost: 600);

        // The message has only one button, since there is nothing for the player to choose.
        Assert.Equal(("Resume_Forfeited", false), (message.DisplayData.content, message.CancelBtn.Object.Active));
        game.Click(message.OkBtn);
        // A further start shows that the battle has been given up for good and does not come back.
        game.Restart();
        Assert.False(game.Global.HasFightData);
    }

    /// <summary>
    /// One record is no JSON at all; the other is valid but holds null where a value is expected.
    /// </summary>
    [Theory]
    [InlineData("not a record")]
    [InlineData("""{"FuncIds":null}""")]
    public void A_record_of_the_games_own_that_cannot_be_read_is_logged_and_keeps_nobody_out(string record)
    {
        using var game = new TestGame(passed: 1);
        game.ChangePlayer(player => player.Objects.Write("user", "ClientFunction", record));
        game.Quit();

        game.StartAgain();
        game.WaitUntil(() => game.Global.IsInitGame, atMost: 600);

        // RemoveAll returns how many it took out, so this demands exactly one log entry and clears
        // it as well.
        Assert.Equal(1, game.Errors.RemoveAll(static error => error.Contains("user/ClientFunction")));
        Assert.Equal(2, game.Global.LevelNow);
    }

    [Fact]
    public void A_rule_that_fails_asks_nobody_to_make_room_on_the_disk()
    {
        using var game = new TestGame();

        game.Global.PopServerErrorMsg((int)err.SystemError, nameof(err.SystemError));

        Assert.Equal("Tips_SystemError", game.Tips[^1]);
    }

    /// <summary>
    /// With the last good copy the player returns to level 2; without it the game begins anew at
    /// level 1.
    /// </summary>
    [Theory]
    [InlineData(true, "Tips_SaveRestored", 2)]
    [InlineData(false, "Tips_SaveDamaged", 1)]
    public void The_player_is_told_what_became_of_a_damaged_save(bool hasCopy, string told, int level)
    {
        using var game = new TestGame(passed: 1);
        var file = Path.Combine(ClientEntry.DataFolder, "gloamfield.db");

        game.Quit();
        File.WriteAllText(file, "This was a game once.");
        if (!hasCopy)
            File.Delete(file + ".last-good");
        game.StartAgain();
        var message = game.WaitFor<UIMessageBox>();
        // Five more seconds before the check, so that a message replaced by a later one would be
        // noticed.
        game.Run(seconds: 5);

        Assert.Equal(told, message.DisplayData.content);
        Assert.Equal(1, game.Errors.RemoveAll(static error => error.Contains("is damaged")));
        game.Click(message.OkBtn);
        game.WaitUntil(() => game.Global.IsInitGame, atMost: 600);
        Assert.Equal(level, game.Global.LevelNow);
    }

    /// <summary>As with http_proxy set and no_proxy forgotten. Nobody listens there.</summary>
    private sealed class ProxyForAll : IWebProxy
    {
        public ICredentials? Credentials { get; set; }

        public Uri GetProxy(Uri destination) => new("http://127.0.0.1:9");

        /// <summary>
        /// No host is exempt, not even loopback, so a request that heeds the proxy fails.
        /// </summary>
        public bool IsBypassed(Uri host) => false;
    }
}
