/*
 * Tries the reserve's device code and its small trial scenes. The device tests hand a Phone, which
 * records what it is told, to the Android classes in place of a real activity. The scene tests let
 * Make write and start a template, drive it by time, keys, clicks or sliders, and then read its
 * state or its log. Component names, object names and logged texts are matched as written, so
 * their odd spellings must stay in step with the code they name.
 */
using Gloamfield.Engine.Input;
using Gloamfield.Reserve.Devices;
using Gloamfield.Reserve.Helpers;
using Gloamfield.Reserve.Timelines;
using Gloamfield.Reserve.Trials;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class TrialTests : TrialStage
{
    [Fact]
    public void A_phone_saves_photos_in_its_gallery_and_nowhere_else()
    {
        var phone = new Phone(Path.Combine(Folder, "Pictures"));
        var android = new PlatformAndroid(phone);

        android.SavePhoto("win.png", [1, 2, 3]);
        // The same name again replaces the first photo; Scanned holds the path that the gallery
        // was told of last.
        android.SavePhoto("win.png", [4]);

        Assert.Equal([4], File.ReadAllBytes(phone.Scanned));
        Assert.Throws<ArgumentException>(() => android.SavePhoto("../save.json", [0]));
        // The version is the hexadecimal text of 0x30002. CpuName throws, which becomes an empty
        // name and the one logged error.
        Assert.Equal(("30002", ""), (android.GetOpenGLVersion(), android.GetCpuName()));
        Assert.Single(Client.Errors);
        Assert.IsNotType<PlatformAndroid>(FactoryPlatform.getPlatform());
    }

    [Theory]
    [InlineData(StandaloneGame.PlatformType.Google, "LoadRewardVideo(AdType_TryPet)")]
    [InlineData(StandaloneGame.PlatformType.OtherStore,
        """InitPlayTimeLimit(me) LoadRewardVideo() OtherStoreMaidian(#won,{"level":"3","#":"0"}) ExtraMaidian(won,{"level":"3"})""")]
    public void Each_store_hears_of_its_own_things_on_a_phone(StandaloneGame.PlatformType store, string calls)
    {
        var phone = new Phone(Folder);
        var bridge = new SDKAndroid(phone);
        // Set before the calls, since the store decides what reaches the phone: Google hears just
        // of the video, the other store also of the time limit and the event.
        StandaloneGame.Instance!.platfrom = store;
        ClientEntry.Setting.SetString("UserIdentifierKey", "me");
        ChannelLogic.Init(bridge);

        ChannelLogic.BeginAntiAddiction();
        bridge.PlayVideo(SDKDefine.AdType_TryPet);
        ChannelLogic.ExtraEvent("won", ("level", "3"));

        Assert.Equal(calls, string.Join(' ', phone.Calls));
    }

    [Fact]
    public void On_iOS_nobody_waits_in_vain()
    {
        var answers = new List<bool>();
        StandaloneGame.Instance!.platfrom = StandaloneGame.PlatformType.IOS;
        ChannelLogic.InitAndroid();

        ChannelLogic.AppleLogin(account => answers.Add(account.sucess));
        ChannelLogic.GetVPNState(answers.Add);

        // Both callbacks have to come, with false, and at once: nothing runs the stage between the
        // calls and this check.
        Assert.Equal([false, false], answers);
    }

    [Fact]
    public void A_clip_holds_its_object_elsewhere_while_it_runs()
    {
        var timeline = Make("<Object><Timeline /><TestPlayableAsset Start='1' pos='3,4' /><Object name='go' /></Object>").Get<Timeline>()!;
        var go = timeline.Object.Find("go")!.Transform;

        timeline.Play();
        // The clip starts at 1 second, so 1.5 lies within it; at 2.5 it is over and the object is
        // back at its old place.
        Stage.Run(seconds: 1.5f);
        Assert.Equal((new Vector2(3, 4), false), (go.Position, Utils.Engine.TimelineIsPlayEnd(timeline)));
        Stage.Run(seconds: 1);

        Assert.Equal((Vector2.Zero, true), (go.Position, Utils.Engine.TimelineIsPlayEnd(timeline)));
        // A pause is reported before the first play, as the clip is not yet active when the graph
        // starts.
        Assert.Equal(
            ["OnGraphStart++++++++", "OnBehaviourPause-------------", "OnBehaviourPlay....", "OnBehaviourPause....", "OnGraphStop---"],
            Logged);
    }

    [Fact]
    public void The_load_begins_anew_with_each_press()
    {
        var load = Make("<Object><Test loopData='true' loopOverlap='true' /><Object name='Perfab' /><Object name='root' /></Object>")
            .Get<Test>()!;

        for (var press = 0; press < 2; press++)
        {
            Stage.Input.Press(Key.C);
            Stage.Input.Release(Key.C);
            // After half a second the second press comes in the middle of the first load, which
            // must start over; the four seconds then give the new one time to fill the root.
            Stage.Run(seconds: press == 0 ? 0.5f : 4);
        }

        load.cache[199][0].Object.Active = false;
        Stage.Step();

        Assert.Equal((230, 2, 1), (load.root.Children.Count, load.cache[200].Count, load.cache[199].Count));
    }

    [Fact]
    public void The_pool_trial_uses_its_bars_again_and_needs_a_root()
    {
        var trial = Make("<Object><PoolTest /><Object name='m_ItemTemplate' /><Object name='m_HPBarInstanceRoot' /></Object>")
            .Get<PoolTest>()!;
        var bar = trial.CreateHPBarItem();
        trial.Release(bar);
        Assert.Same(bar, trial.CreateHPBarItem());

        // Without the root the trial complains as soon as Make lets it start; the first template,
        // which has one, adds no error.
        Make("<Object><PoolTest /><Object name='m_ItemTemplate' /></Object>");
        Assert.Equal(["You must set HP bar instance root first."], Client.Errors);
    }

    /// <summary>
    /// (1, 2) and (2, 1) are equally far off, about 2.24, so the angle decides between them: 27 and
    /// 63 degrees from straight up. (0, 3.1) lies in the right direction but too far away.
    /// </summary>
    [Theory]
    [InlineData(nameof(DrawRectangDetect), -4, 1.9f, true)] // to the left
    [InlineData(nameof(DrawRectangDetect), -4.1f, 0, false)]
    [InlineData(nameof(DrawRectangDetect), 1, 0, false)]
    [InlineData(nameof(SectorDetect), 1, 2, true)] // upwards
    [InlineData(nameof(SectorDetect), 2, 1, false)]
    [InlineData(nameof(SectorDetect), 0, 3.1f, false)]
    public void A_painted_range_tells_who_stands_within_it(string range, float x, float y, bool isHit)
    {
        var outline = Make($"<Object><{range} /><Object name='attacked' position='{x},{y}' /></Object>").Get<RangeOutline>()!;

        outline.Try(isShown: true);

        Assert.Equal(isHit, Logged.Exists(static line => line.EndsWith("(hit)")));
    }

    [Fact]
    public void The_save_demo_keeps_its_count_in_a_file_of_its_own()
    {
        var demo = Make("""
            <UiRect>
              <Canvas /> <Demo />
              <UiRect name="count"><Button /><UiRect name="countLabel"><Label /></UiRect></UiRect>
              <UiRect name="yourName"><TextInput /><UiRect name="Text"><Label /></UiRect></UiRect>
              <UiRect name="save"><Button /></UiRect> <UiRect name="load"><Button /></UiRect>
            </UiRect>
            """).Get<Demo>()!;

        // Counts to 1, saves, counts to 2 and loads, so the label has to fall back to 1.
        foreach (var button in new[] { demo.count, demo.save, demo.count, demo.load })
            button.Click();

        Assert.Equal("Click Count: 1", demo.countLabel.Text);
        Assert.Empty(Directory.GetFiles(ClientEntry.DataFolder, "gameData*"));
        Assert.Contains("Saved Succesfully: [DemoData] Click Count: 1, Your Name: Enter Your Name", Logged);
    }

    [Fact]
    public void A_thrown_ball_lands_where_its_last_marker_lies()
    {
        var preview = Make("""
            <Object>
              <ThrowPreview /> <Object><Object name="DirectionBall" position="1,0" /></Object> <Object name="TrackBallTransform" />
              <Bar name="angle"><Slider Max="360" /><UiRect name="Fill" /></Bar>
              <Bar name="force"><Slider Max="500" Value="200" /><UiRect name="Fill" /></Bar>
            </Object>
            """).Get<ThrowPreview>()!;

        // Half a turn points the throw away from the ball at (1, 0) and to the left, hence the
        // negative range for x at the end.
        preview.angle.Value = 180;
        Stage.FindByName("LogicRoot")!.Active = false; // its covers would take the click
        Stage.Input.Mouse.MoveTo(new Vector2(300, 500));
        Stage.Input.Mouse.Press();
        Stage.Input.Mouse.Release();
        // The flight must be over by then, as the resting place is compared exactly with the last
        // marker.
        Stage.Run(seconds: 2);

        Assert.InRange(preview.Transform.Position.X, -3.4f, -3.1f);
        Assert.Equal(preview.Markers[^1].Transform.Position, preview.Transform.Position);
    }

    private sealed class Phone(string pictures) : IAndroidActivity
    {
        public string Scanned { get; private set; } = "";

        public int GlEsVersion => 0x30002;

        public string CpuName => throw new InvalidOperationException("no such class");

        public int BatteryPercent => 50;

        public string PicturesFolder => pictures;

        public string PackageName => "gloamfield";

        public List<string> Calls { get; } = [];

        /// <summary>
        /// Keeps the calls as text in their order; without arguments the brackets stay empty, as in
        /// LoadRewardVideo().
        /// </summary>
        public void Call(string method, params string[] arguments) => Calls.Add($"{method}({string.Join(',', arguments)})");

        public void ScanFile(string path) => Scanned = path;
    }
}
