/*
 * Takes the client through its start and its changes of scene, by switching procedures and letting
 * the stage run until the wanted one is reached. Several failure tests hide a file with
 * PatchedContent, wait for ProcedureLoadingView to fail and look for the name in its message. They
 * then bring the file back and click retry, after which the same step has to succeed. Launch
 * begins with the first procedure but without a server; other tests enter at
 * ProcedureLoadTableLanguage instead.
 */
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Tests.Framework;

public sealed class StartUpTests
{
    [Fact]
    public void The_game_comes_up_to_its_title()
    {
        using var client = new TestClient();
        // Has to be saved before the launch, which takes the language from there.
        Utils.Setting.SetString(Const.LocalSettingKey.Language, "Japanese");

        Launch();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);
        client.Stage.Run(seconds: 1);

        Assert.False(ProcedureLoadingView.Instance.IsVisible());
        Assert.NotNull(SceneMenu.Instance);
        Assert.NotNull(SceneMenu.Instance.ArtScene);
        Assert.NotNull(Utils.Table.Load<DRLevel>(1));
        // The dictionary and the stage's own texts each keep a language, and both have to change.
        Assert.Equal((Language.Japanese, "ja"), (ClientEntry.Localization.Language, client.Stage.Texts.Language));
        Assert.NotEqual(0, ClientEntry.Localization.DictionaryCount);
        Assert.Empty(client.Errors);
    }

    [Theory]
    [InlineData("German", "English")]
    [InlineData("Klingon", "English")]
    [InlineData("2", "English")] // a number is no name
    [InlineData("Thai", "Thai")]
    public void A_language_that_the_game_does_not_speak_becomes_English(string saved, string expected)
    {
        using var client = new TestClient();
        Utils.Setting.SetString(Const.LocalSettingKey.Language, saved);

        Launch();

        // No step has to run: the language is settled as soon as the launch state is entered.
        Assert.Equal(expected, ClientEntry.Localization.Language.ToString());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_missing_file_is_named_and_the_start_can_be_tried_again(bool isForbidden)
    {
        // Declared before the client, so that it is disposed after it and the files stay while the
        // client lives.
        using var content = new PatchedContent("Index/Tables/Level.txt");
        if (isForbidden)
            content.Forbid();
        using var client = new TestClient(content.Folder);
        Launch();
        client.RunUntil(() => ProcedureLoadingView.Instance.HasFailed);
        Assert.Contains("Level.txt", ProcedureLoadingView.Instance.errorText.Text);

        // The file must be back before the click, as the retry loads it again.
        content.BringBack();
        ProcedureLoadingView.Instance.retryBtn.Click();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);
    }

    [Fact]
    public void A_server_that_cannot_start_is_explained_and_can_be_tried_again()
    {
        using var client = new TestClient();
        // A folder under the name of the database keeps the server from opening it.
        var obstacle = Directory.CreateDirectory(Path.Combine(ClientEntry.DataFolder, "gloamfield.db"));
        // Not by Launch, whose server address would keep the client from starting a server at all.
        ClientEntry.Procedure.ChangeState<ProcedureLaunch>();
        client.RunUntil(() => ProcedureLoadingView.Instance.HasFailed);
        Assert.StartsWith(Utils.Text.GetLanguageText("Tips_ServerCannotStart"), ProcedureLoadingView.Instance.errorText.Text);

        obstacle.Delete();
        ProcedureLoadingView.Instance.retryBtn.Click();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);
    }

    [Fact]
    public void A_missing_scene_is_named_and_can_be_tried_again()
    {
        using var content = new PatchedContent("Index/CodeReferencePrefab/Scenes/ArtScenes/SceneMain.xml");
        using var client = new TestClient(content.Folder);
        ClientEntry.Procedure.ChangeState<ProcedureLoadTableLanguage>();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);
        ClientEntry.Global.EnterGame();
        client.RunUntil(() => ProcedureLoadingView.Instance.HasFailed);
        Assert.Contains("SceneMain", ProcedureLoadingView.Instance.errorText.Text);

        content.BringBack();
        ProcedureLoadingView.Instance.retryBtn.Click();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMain);
        Assert.NotNull(SceneMain.Instance);
    }

    [Theory]
    [InlineData("UIMenu")]
    [InlineData("UIMain")]
    [InlineData("UIBattle")]
    public void A_scene_whose_screen_does_not_open_says_so_and_can_be_tried_again(string screen)
    {
        using var content = new PatchedContent($"Index/CodeReferencePrefab/UI/View/{screen}/{screen}.xml");
        using var client = new TestClient(content.Folder);
        ClientEntry.Procedure.ChangeState<ProcedureLoadTableLanguage>();
        // The procedure is reached even when its screen fails, so UIMenu needs no further step,
        // while the others have to be asked for.
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);
        ClientEntry.Global.beginPlot = true;
        if (screen == "UIMain")
            ClientEntry.Global.EnterGame();
        else if (screen == "UIBattle")
            Utils.Game.EnterLevel(Utils.Table.Load<DRLevel>(1)!);
        client.RunUntil(() => ProcedureLoadingView.Instance.HasFailed);
        // A second more shows that the message stays and is not hidden by the rest of the scene's
        // start.
        client.Stage.Run(seconds: 1);
        Assert.True(ProcedureLoadingView.Instance.IsVisible());
        Assert.Contains(screen, ProcedureLoadingView.Instance.errorText.Text);
        Assert.False(SceneBase.Instance!.IsShown); // no battle is fought behind the message

        content.BringBack();
        ProcedureLoadingView.Instance.retryBtn.Click();
        client.RunUntil(() => Utils.UI.IsOpen($"{Const.Path.UIRoot}{screen}/{screen}"));
    }

    [Fact]
    public void A_battle_in_a_level_that_is_not_there_says_so()
    {
        using var client = new TestClient();
        (StandaloneGame.Instance!.Standalone, StandaloneGame.Instance.StandaloneLevelID) = (true, 99);
        Launch();
        client.RunUntil(() => ProcedureLoadingView.Instance.HasFailed);
        // There is no level 99, so the message has to give the number that was asked for.
        Assert.Contains("99", ProcedureLoadingView.Instance.errorText.Text);
    }

    [Fact]
    public void Without_a_server_one_battle_follows_another()
    {
        using var client = new TestClient();
        StandaloneGame.Instance!.Standalone = true;
        Launch();
        Fight();

        ClientEntry.Global.EnterGame();
        client.RunUntil(() => Utils.UI.IsOpen(Const.Path.PrefabUI.UIBeginingPlot));
        UIBeginingPlot.EnterBattleFight();
        Fight();

        ClientEntry.Global.EnterGame();
        // The procedure alone is not enough, because BattlePage is clicked on the open UIMain
        // below.
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMain && UIMain.Current != null);
        client.Wait(ClientEntry.Global.RpcServerInfo(false)); // whatever asks a server there does not hold up the next battle
        client.Stage.Run(seconds: 60);
        UIMain.Current!.BattlePage.OnClickBattle();
        Fight();

        // Each battle has to count its time from zero: of the three seconds run here, up to two
        // may pass before the fight begins.
        void Fight()
        {
            client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureBattle);
            client.Stage.Run(seconds: 3);
            Assert.InRange(Client.Battles.Battle.Instance.FightTime, 1, 3);
        }
    }

    [Theory]
    [InlineData("Index/TableReference/Entity/Hero/Pip.xml")]
    [InlineData("Skeletons/Pip.xml")]
    public void A_battle_whose_hero_does_not_load_says_so_and_can_be_tried_again(string file)
    {
        using var content = new PatchedContent(file);
        using var client = new TestClient(content.Folder);
        ClientEntry.Procedure.ChangeState<ProcedureLoadTableLanguage>();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);
        Utils.Game.EnterLevel(Utils.Table.Load<DRLevel>(1)!);
        client.RunUntil(() => ProcedureLoadingView.Instance.HasFailed);
        // Expects the path without its ending, such as Skeletons/Pip.
        Assert.Contains(Path.ChangeExtension(file, null), ProcedureLoadingView.Instance.errorText.Text);

        content.BringBack();
        ProcedureLoadingView.Instance.retryBtn.Click();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureBattle);
        Assert.NotNull(Client.Battles.Battle.Instance.controlHero);
    }

    [Fact]
    public void A_change_of_mind_while_a_scene_loads_leads_to_the_last_wish()
    {
        using var client = new TestClient();
        ClientEntry.Procedure.ChangeState<ProcedureLoadTableLanguage>();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is ProcedureMenu);

        Utils.Game.EnterLevel(Utils.Table.Load<DRLevel>(1)!);
        // Long enough for the load to begin, and the test relies on its being too short for it to
        // end.
        client.Stage.Run(seconds: 0.2f);
        ClientEntry.Global.EnterGame();
        client.RunUntil(() => ClientEntry.Procedure.CurrentProcedure is not ProcedureLoadScene);
        // Leaves time for the first load to come in late and bring up its battle, if it were still
        // able to.
        client.Stage.Run(seconds: 2);

        Assert.IsType<ProcedureMain>(ClientEntry.Procedure.CurrentProcedure);
        Assert.False(Client.Battles.Battle.IsValid());
        Assert.False(ProcedureLoadingView.Instance.IsVisible());
        Assert.Empty(client.Errors);
    }

    /// <summary>
    /// Starts the game as its program does, but without a server of its own, which would still be busy at the end of a test.
    /// </summary>
    private static void Launch()
    {
        StandaloneGame.Instance!.ServerAddress = "127.0.0.1";
        ClientEntry.Procedure.ChangeState<ProcedureLaunch>();
    }

    /// <summary>The game's content, all but one file.</summary>
    private sealed class PatchedContent : IDisposable
    {
        private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-content-");
        private readonly string _source;
        private readonly string _target;

        public PatchedContent(string missing)
        {
            // Made only to learn where the content lies; the links made below lead to that folder
            // and outlast this client.
            using var whole = new TestClient();
            _source = Path.Combine(whole.Stage.Content.Folder, missing);
            _target = Path.Combine(_folder.FullName, missing);
            Link(whole.Stage.Content.Folder, _folder.FullName, missing.Split('/'));
        }

        public string Folder => _folder.FullName;

        /// <summary>Nobody may read a folder as a file, not even the machine's owner.</summary>
        public void Forbid() => Directory.CreateDirectory(_target);

        public void BringBack()
        {
            // Forbid may have put a folder here, and the link can't be made while it stands.
            if (Directory.Exists(_target))
                Directory.Delete(_target);
            File.CreateSymbolicLink(_target, _source);
        }

        /// <summary>
        /// Takes the links away and leaves what they lead to.
        /// </summary>
        public void Dispose() => _folder.Delete(recursive: true);

        /// <summary>
        /// Makes real folders only along the way to the missing file and links everything beside
        /// it. For Index/Tables/Level.txt, Index and Tables are made anew, and the rest of each is
        /// linked. A linked Index would not do: what Forbid and BringBack create would end up in
        /// the real content.
        /// </summary>
        private static void Link(string source, string target, ReadOnlySpan<string> missing)
        {
            Directory.CreateDirectory(target);
            foreach (var entry in Directory.EnumerateFileSystemEntries(source))
            {
                var name = Path.GetFileName(entry);
                // With one name left, the matching entry is the missing file itself, and neither
                // branch takes it.
                if (name != missing[0])
                    File.CreateSymbolicLink(Path.Combine(target, name), entry);
                else if (missing.Length > 1)
                    Link(entry, Path.Combine(target, name), missing[1..]);
            }
        }
    }
}
