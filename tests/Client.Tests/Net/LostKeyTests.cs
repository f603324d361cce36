/*
 * Plays several client starts in a row against one server and compares the player's id from start
 * to start. The server and the data folder last for the whole test, while Start builds a new
 * client in _game and EnterAndQuit disposes it after reading the id. Between two starts a test
 * damages or deletes the credentials, so an equal id means that the key was recovered and a
 * different one that a new account began.
 */
using Gloamfield.Client.Net;
using Gloamfield.Server;

namespace Gloamfield.Client.Tests.Net;

/// <summary>On a server for many, credentials.json is all that leads to the player's account.</summary>
public sealed class LostKeyTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-test-");
    /// <summary>
    /// The database lives in memory, so accounts last just as long as this server. It must outlive
    /// the clients, or no id could be met again.
    /// </summary>
    private readonly GameServer _server = GameServer.StartAsync(new ServerOptions { Database = ":memory:" }).GetAwaiter().GetResult();
    private TestClient _game = null!;

    private string Credentials => Path.Combine(_folder.FullName, "credentials.json");

    /// <summary>
    /// Null leaves no file at all, "null" is valid JSON without an object, and the third is JSON
    /// that breaks off in the middle.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("null")]
    [InlineData("{\"DeviceId_key\":")]
    public void The_version_before_takes_the_place_of_a_lost_file(string? left)
    {
        var player = PlayAndQuit();
        File.Delete(Credentials);
        if (left != null)
            File.WriteAllText(Credentials, left);

        Assert.Equal(player, PlayAndQuit());
    }

    [Fact]
    public void Clearing_the_settings_keeps_the_key()
    {
        var player = PlayAndQuit();

        Assert.Equal(player, PlayAndQuit("--DeleteLocalPrefs"));
    }

    [Fact]
    public void Without_any_key_the_player_is_asked_at_each_start_before_a_new_account_begins()
    {
        var player = PlayAndQuit();
        // The pattern takes the earlier versions along with credentials.json, since one of them
        // would bring the old player back.
        foreach (var file in _folder.GetFiles("credentials.*"))
            file.Delete();

        StartAndBeAsked();
        // The first question is left unanswered, so the second start shows that merely being asked
        // creates no account.
        _game.Dispose();
        StartAndBeAsked().OkBtn.Click();

        Assert.NotEqual(player, EnterAndQuit());
    }

    public void Dispose()
    {
        Task.Run(async () => await _server.DisposeAsync()).Wait();
        _folder.Delete(recursive: true);
    }

    private UIMessageBox StartAndBeAsked()
    {
        Start();
        _game.RunUntil(static () => ClientEntry.UIDisplay.GetTopActiveUI() is UIMessageBox);
        _game.Stage.Run(seconds: 1);

        var question = Assert.IsType<UIMessageBox>(ClientEntry.UIDisplay.GetTopActiveUI());
        Assert.Equal(("Tips_KeyLost", null), (question.DisplayData.content, InitController.curAccount));
        return question;
    }

    private void Start(params string[] settings)
    {
        _game = new TestClient(dataFolder: _folder.FullName);
        GameStage.Launch(new LaunchOptions(null, ["--ServerAddress", "127.0.0.1", .. settings]));
        // Waits until the launch has set the host and the document's address, and only then points
        // the client at the test server.
        _game.RunUntil(static () => GameConstants.ServerHost == "127.0.0.1" && GameConstants.serverStateUrl != "");
        GameConstants.UseOnly(new Uri(_server.Url));
    }

    /// <returns>Who he was.</returns>
    private string PlayAndQuit(params string[] settings)
    {
        Start(settings);
        return EnterAndQuit();
    }

    private string EnterAndQuit()
    {
        // Disposes the client that Start left in the field, so another Start is needed before
        // _game is used again.
        using var game = _game;
        game.RunUntil(static () => ClientEntry.Global.IsInitGame);
        return ClientEntry.Global.User!.Id;
    }
}
