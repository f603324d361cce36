/*
 * Covers the launch options, the store for settings and the log that can be switched on.
 * LaunchOptions lays the command line over a JSON file and puts the result into StandaloneGame.
 * SettingStore keeps its values in settings.json, and the tests make a new store each time they
 * want to see what is on disk.
 */
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests.Framework;

public sealed class SettingsTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-test-");

    [Fact]
    public void The_command_line_overrules_the_file()
    {
        using var client = new TestClient();
        var file = Path.Combine(_folder.FullName, "settings.json");
        File.WriteAllText(file, """{ "GM": true, "StandaloneLevelID": 2, "TestLevelBuffID": [3, 4] }""");
        var options = new LaunchOptions(file, ["--Standalone", "--standaloneLevelId", "5", "--shot", "a.png"]);

        // Taken out first, because ApplyTo refuses a name it does not know, as NoSuch shows below.
        Assert.Equal("a.png", options.Take("shot"));
        options.ApplyTo(StandaloneGame.Instance!);

        var game = StandaloneGame.Instance!;
        // GM comes from the file alone, Standalone needs no value to be true, and level 5 from the
        // command line beats the 2 in the file, whatever the case of its letters.
        Assert.Equal((true, true, 5), (game.GM, game.Standalone, game.StandaloneLevelID));
        Assert.Equal([3, 4], game.TestLevelBuffID);
        Assert.Contains("NoSuch", ComplaintAbout("--NoSuch"));
        Assert.Contains("many", ComplaintAbout("--StandaloneLevelID", "many"));

        string ComplaintAbout(params string[] arguments) =>
            Assert.Throws<FormatException>(() => new LaunchOptions(null, arguments).ApplyTo(game)).Message;
    }

    [Fact]
    public void What_was_saved_is_there_next_time_and_a_broken_file_is_set_aside()
    {
        var store = new SettingStore(_folder.FullName, new Log());
        store.SetFloat("Music", 0.3f);
        store.Save();
        // Set after the save, so it must not reach the next store.
        store.SetFloat("Music", 0.9f);
        Assert.Equal(0.3f, new SettingStore(_folder.FullName, new Log()).GetFloat("Music"));

        File.WriteAllText(Path.Combine(_folder.FullName, "settings.json"), "{ \"Mus");
        Assert.False(new SettingStore(_folder.FullName, new Log()).HasSetting("Music"));
        Assert.Single(_folder.GetFiles("*.broken"));
    }

    [Fact]
    public void A_null_counts_as_not_set_and_a_failed_save_is_logged_and_leaves_the_old_file()
    {
        var file = Path.Combine(_folder.FullName, "settings.json");
        File.WriteAllText(file, """{ "Language": null, "Music": "0.5" }""");
        Directory.CreateDirectory(file + ".new"); // nothing can be written there
        var (log, logged) = (new Log(), "");
        log.Written += (_, text, _) => logged += text;
        var store = new SettingStore(_folder.FullName, log);
        Assert.Equal("English", store.GetString("Language", "English"));

        store.SetFloat("Music", 1);
        store.Save();

        // The old 0.5 is still there, and it counts as a number although the file holds it as
        // text.
        Assert.Equal(0.5f, new SettingStore(_folder.FullName, log).GetFloat("Music"));
        Assert.Contains("can't be written", logged);
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "2 of 3")]
    public void What_goes_well_is_logged_only_when_the_build_asks_for_it(bool debugLog, string expected)
    {
        using var client = new TestClient();
        var written = "";
        client.Stage.Log.Written += (_, text, _) => written += text;
        // Set after the client has started, so the switch has to be looked at when something is
        // logged.
        StandaloneGame.Instance!.DebugLog = debugLog;

        Client.Util.Utils.Debugger.LogFormat("{0} of {1}", 2, 3);

        Assert.Equal(expected, written);
    }

    public void Dispose() => _folder.Delete(recursive: true);
}
