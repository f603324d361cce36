/*
 * Checks the reserve's helpers and some shared utilities one by one, from word search, files and
 * listeners to sound, geometry and table cells. TrialStage provides the stage, the client with its
 * error list, and Make and Write, which turn markup into objects or asset files. Time passes
 * through Stage.Run alone, so timed effects are checked right after the seconds they need.
 */
using Gloamfield.Client.Battles.View.Decoration;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Reserve;
using Gloamfield.Reserve.Files;
using Gloamfield.Reserve.Helpers;
using Gloamfield.Reserve.Services;
using Gloamfield.Reserve.Sound;
using Gloamfield.Reserve.Web;
using Gloamfield.Reserve.Words;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class HelperTests : TrialStage
{
    [Fact]
    public void Both_tries_find_every_word_that_a_plain_search_finds()
    {
        // A fixed seed gives the same words in each run, so a failure can be repeated.
        var dice = new Random(3);
        for (var round = 0; round < 100; round++)
        {
            // Four letters and lengths of 1 to 3 make words that often overlap or begin one
            // another, the hard case for a trie. Distinct is needed because the flat trie is
            // checked by a word's index, which a duplicate would make ambiguous.
            var words = Enumerable.Range(0, 8).Select(_ => dice.GetString("abc萝", dice.Next(1, 4))).Distinct().ToList();
            var text = dice.GetString("abc萝", 12);
            var (hashed, flat) = (new HashTrie(), new DoubleArrayTrie());
            hashed.Build(words);
            flat.Build(words);

            // The plain search sets the order that both tries must keep: by start, and at the same
            // start the shorter word first.
            var plain = Enumerable.Range(0, text.Length)
                .SelectMany(start => words.Where(word => text.AsSpan(start).StartsWith(word)).OrderBy(word => word.Length)).ToList();
            // End is the last letter of the word and not the one after it, hence the + 1.
            Assert.Equal(plain, hashed.FindAll(text).Select(found => text[found.Start..(found.End + 1)]));
            Assert.Equal(plain.Select(word => words.IndexOf(word)), flat.FindAll(text));
            Assert.Equal(hashed.Replace(text, '*'), flat.Replace(text, '*'));
        }
    }

    [Fact]
    public void A_file_that_cannot_be_moved_stays_where_it_was()
    {
        var storage = FactoryStorage.createStorage("Data", Folder);
        // The third file makes new/b a folder, so the file old/b cannot take that name.
        foreach (var file in new[] { "old/deep/a", "old/b", "new/b/in-the-way" })
            File.WriteAllText(storage.GetUsablePathFor(file, createIfNotExisting: true), file);

        Assert.False(FileSafety.RecursiveMove(storage.GetUsablePathFor("old"), storage.GetUsablePathFor("new")));

        // The move does not stop at the obstacle: a has moved and its emptied folder is gone,
        // while old/b is where it was.
        Assert.True(storage.Exists(@"new\deep\a") && storage.Exists("old/b") && !storage.ExistsDirectory("old/deep"));
        Assert.Throws<ArgumentException>(() => storage.DeleteDirectory("../"));
        // a/bc begins with the text a/b but does not lie in that folder, so comparing text alone
        // would be wrong.
        Assert.Throws<ArgumentException>(() => FileSafety.GetRelativePath("a/bc", "a/b"));
    }

    [Fact]
    public void Listeners_end_when_they_are_done_or_their_owner_is_gone()
    {
        var (owner, heard) = (Make("<Object><ObjectColider /></Object>").Components[0], new List<string>());
        owner.SetGlobalDataChangeCall<AccountUserData>(() => heard.Add("owner"));
        // The callback ends once it returns true. In round 1 the list grows to 2 and it stays; in
        // round 2 the owner is gone, the list grows to 3 and it ends; round 3 adds nothing.
        ClientEntry.SimpleEventCallback.RegistCallback(GlobalDataUpdatedEventArgs.EventId, this, _ =>
        {
            heard.Add("twice");
            return heard.Count > 2;
        }, isOnceClear: true);

        for (var id = 1u; id <= 3; id++)
        {
            ClientEntry.Global.AccountUserData.RoleId = id;
            Stage.Run(seconds: 0.2f);
            owner.Object.DestroyNow();
        }

        Assert.Equal(["owner", "twice", "twice"], heard);
    }

    /// <summary>
    /// The wait counts from the next step: 0 frames run in step 1, and 2 frames in step 3.
    /// </summary>
    [Theory]
    [InlineData(0u, 1)]
    [InlineData(2u, 3)]
    public void A_call_can_wait_for_steps_even_while_the_game_stands_still(uint frames, long step)
    {
        var calls = new List<long>();
        // Pausing stops game time but not StepCount, which the call goes by.
        Stage.Clock.Pause();
        ClientEntry.Scheduler!.SchedulerFrame(this, _ => calls.Add(Stage.Clock.StepCount), frames);

        Stage.Run(seconds: 1);

        Assert.Equal([step], calls);
    }

    [Fact]
    public void A_backdrop_dims_and_comes_back_twice_as_fast()
    {
        var scene = Make("<Object><ArtScene /><Sprite Tint='#c8640080' /></Object>");

        scene.Get<ArtScene>()!.SetObjectLuminance(0.5f, 1);
        Stage.Run(seconds: 1.1f);
        // The tint #c8640080 is 200, 100, 0 with alpha 128. Half the luminance halves the colours
        // and leaves the alpha alone.
        Assert.Equal(new Color(100, 50, 0, 128), scene.Get<Sprite>()!.Tint);
        scene.Get<ArtScene>()!.ResetObjectLuminanceToDefault();
        // Dimming was given 1 second; the way back must be done in half of that, so 0.55 seconds
        // are enough.
        Stage.Run(seconds: 0.55f);

        Assert.Equal(new Color(200, 100, 0, 128), scene.Get<Sprite>()!.Tint);
    }

    [Fact]
    public void Music_that_is_asked_for_while_loading_waits_for_its_end()
    {
        ClientEntry.DataTable.Create("Audio")!.Fill(Utils.Table.EditorLoadTableText("Audio.txt"));
        var sound = ClientEntry.LogicSound;
        sound.OnDataTableLoaded();
        var (title, main) = (Utils.Table.Load<DRAudio>(1001)!.Key, Utils.Table.Load<DRAudio>(1002)!.Key);
        sound.SetGlobalVolume(TableDefine.Audio.Type.Sound, 0.7f, save: false);

        Utils.Sound.PlayLoadingBGM(title);
        sound.Play(main);
        // While the loading music plays, the request for main is only remembered and sound effects
        // are at 0. Stopping it starts main and brings back the 0.7 set above.
        Assert.Equal((title, 0f), (sound.CurrentMusic, sound.GetGlobalVolume(TableDefine.Audio.Type.Sound)));
        Utils.Sound.StopLoadingBGM();

        Assert.Equal((main, 0.7f), (sound.CurrentMusic, sound.GetGlobalVolume(TableDefine.Audio.Type.Sound)));
    }

    [Fact]
    public void A_pick_finds_the_foremost_thing_of_its_kind()
    {
        // The three circles overlap. The last one is of another kind and must be passed over, and
        // of the two that match, the second is in front.
        var field = Make("""
            <Object> <Camera />
              <Object position="0,0.5"><CircleCollider radius="1" /><ObjectColider ObjectColiderType="BattleActorHit" /></Object>
              <Object position="0,0"><CircleCollider radius="1" /><ObjectColider ObjectColiderType="BattleActorHit" /></Object>
              <Object position="0,-0.5"><CircleCollider radius="1" /><ObjectColider ObjectColiderType="ActorHitInUI" /></Object>
            </Object>
            """);
        Stage.Run(seconds: 0.1f);

        var picked = RayHit.GetRayObjectColider(field.Get<Camera>()!, Vector2.Zero, ObjectColider.ColiderType.BattleActorHit);

        Assert.Same(field.Children[1], picked?.Object);
    }

    [Fact]
    public void Only_registered_functions_can_be_called_by_name()
    {
        ReflectionTools.Register(Utils.Text.RichTextColor);

        Assert.Equal("<color=red>a</color>", ReflectionTools.Call<string>("Values", "RichTextColor", "a", "red"));
        // NoBreakingSpace was never registered, so the call gives null and logs an error and does
        // not throw.
        Assert.Null(ReflectionTools.Call<string>("Values", "NoBreakingSpace", "a b"));
        Assert.Equal(["method NoBreakingSpace does not exist!"], Client.Errors);
    }

    [Fact]
    public void Geometry_holds_at_its_edges()
    {
        Vector2[] notched = [new(0, 0), new(4, 0), new(4, 4), new(2, 1), new(0, 4)];
        var timer = new DeltaTimer(1);

        // Angles are rounded to steps of 45 degrees: (9, -1) lies at about 354 and becomes 0, not
        // 360.
        Assert.Equal(
            [0f, 315, 180], new Vector2[] { new(9, -1), new(1, -1), new(-1, 0) }.Select(to => Utils.Math.GetEngineDirection(default, to)));
        // The point (2, 3) is within the outer bounds but in the notch above (2, 1), so it is
        // outside.
        Assert.Equal([true, false], new Vector2[] { new(1, 1), new(2, 3) }.Select(point => Utils.Math.IsPointInPolygon(point, notched)));
        Assert.True(Utils.Math.LinePlaneIntersection(out var hit, Vector3.Zero, new Vector3(2, 0, 2), Vector3.UnitZ, new Vector3(0, 0, 3)));
        Assert.Equal(new Vector3(3, 0, 3), hit);
        // These lines are neither parallel nor do they meet: one runs along x at z 0, the other
        // along y at z 1.
        Assert.False(Utils.Math.LineLineIntersection(out _, Vector3.Zero, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY));
        // At 0.5 the first four points weigh 1/8, 3/8, 3/8 and 1/8: x is 1.5 + 1.5 + 0.25 and y is
        // 1.5 + 0.125. The fifth point is not used.
        Assert.Equal(new Vector2(3.25f, 1.625f), Bezier.CubicBezier(notched, 0.5f));
        // The tick that fills the full second answers false, and the next one starts a new second.
        Assert.Equal([true, false, true], new[] { 0.5f, 0.5f, 0.1f }.Select(timer.Tick));
    }

    [Theory]
    [InlineData("Thu, 01 Jan 1970 00:00:10 GMT", true)]
    [InlineData("Thu, 01 Jan 1970 08:00:10 GMT+0800", true)]
    [InlineData("soon", false)]
    public void A_date_from_the_web_is_read_in_any_zone(string text, bool isDate)
    {
        // 08:00:10 at +0800 is 00:00:10 in UTC, so both dates give the same moment. Unreadable
        // text gives MinValue and one logged error.
        Assert.Equal(isDate ? DateTime.UnixEpoch.AddSeconds(10) : DateTime.MinValue, Utils.TimeHelp.FormattingGMT(text));
        Assert.Equal(isDate ? 0 : 1, Client.Errors.Count);
    }

    [Fact]
    public void A_key_without_weight_is_never_drawn()
    {
        Assert.Equal(7, Utils.RandomWeight(new Dictionary<int, int> { [3] = 0, [7] = 2, [9] = 0 }));
        // With no weight at all there is nothing to draw, and -1 says so.
        Assert.Equal(-1, Utils.RandomWeight(new Dictionary<int, int> { [3] = 0 }));
    }

    [Fact]
    public void An_asset_comes_only_to_an_owner_who_is_there_and_as_none_when_it_is_missing()
    {
        var (name, gone, came) = (Write("<Object />"), Make("<Object />"), new List<bool>());
        gone.DestroyNow();

        foreach (var (path, owner) in new (string, object)[] { (name, this), (name, gone), (name + "Not", this) })
            ClientEntry.DataLoader.LoadData(path, asset => came.Add(asset != null), owner);

        // Three loads give two answers: the destroyed owner is not called, and the missing asset
        // comes as null with an error.
        Assert.Equal([true, false], came);
        Assert.StartsWith("  LoadData failed:", Assert.Single(Client.Errors));
    }

    [Fact]
    public void A_small_save_is_taken_over_from_the_settings_until_it_has_a_file()
    {
        ClientEntry.Setting.SetString("SaveData", """{"PlayerName":"Old"}""");
        ClientEntry.Storage.LoadGame();
        Assert.Equal("Old", ClientEntry.Storage.Data.PlayerName);

        ClientEntry.Storage.Data.PlayerName = "New";
        ClientEntry.Storage.SaveGame();
        // The settings were given Old and the file holds New, so this load shows that the file
        // comes first.
        ClientEntry.Storage.LoadGame();
        Assert.Equal("New", ClientEntry.Storage.Data.PlayerName);
    }

    [Fact]
    public void Rare_kinds_of_cell_are_read()
    {
        var letter = Utils.Table.EditorLoadTableFormString<DRMail>("#\t7\n\t7\t1\tHi\tText\t5,2\t4000000000;1\t\t\t3\r\n", 7)!;

        // 4,000,000,000 is too large for an int, so these cells have to be read as long.
        Assert.Equal([4_000_000_000, 1], letter.Time);
        Assert.Equal([3], letter.Version);
        // Missing parts of a vector become 0, and 1.5 is read as 15,000, in ten-thousandths.
        Assert.Equal((new Vector4(1, 2, 0, 0), 15_000), (GameDataRowBase.vectorParse("1,2"), GameDataRowBase.bintParse("1.5")));
        Assert.Throws<FormatException>(() => DataTableExtension.ParseVector2("1,x"));
        Assert.NotEmpty(Utils.Table.EditorLoadLanguage());
    }
}
