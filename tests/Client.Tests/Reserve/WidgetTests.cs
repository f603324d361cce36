/*
 * Checks widgets, lists, puppets and sound by building small scenes from markup, moving time on
 * with Stage.Run or Stage.Step, and reading the state that results. OnCanvas puts the markup under
 * a canvas, and Touch then plays a finger on it with the mouse; parts that need no canvas are
 * built with Make alone. Events are noted by name in _heard, so one comparison covers their order,
 * their number and the absence of others. Many checks fall in the middle of an animation, so a
 * change to a duration can break them.
 */
using Gloamfield.Engine.Skeletons;
using Gloamfield.Reserve.Field;
using Gloamfield.Reserve.Sound;
using Gloamfield.Reserve.Trials;
using Gloamfield.Reserve.Widgets;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class WidgetTests : TrialStage
{
    /// <summary>
    /// The test framework makes a new instance for each test case, so this starts out empty every
    /// time.
    /// </summary>
    private readonly List<string> _heard = [];

    /// <summary>
    /// The two still touches differ only in time: 0.2 s is too short for a long touch and 1.2 s is
    /// enough, and both still end in a click. A drag takes the place of both: in the last case
    /// neither "long" nor "click" is heard, although the touch lasts 1.2 s.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.2f, "begin end click")]
    [InlineData(0, 0, 1.2f, "begin long end click")]
    [InlineData(5, 1, 0.2f, "begin move end click")] // across its direction
    [InlineData(1, 30, 1.2f, "begin drag end")]
    public void A_gesture_is_told_by_its_way_and_its_time(float x, float y, float seconds, string told)
    {
        var touch = OnCanvas("<UiRect size='100'><UITouchDelegate _enableLongTouch='true' /></UiRect>").GetBelow<UITouchDelegate>()!;
        touch.TouchBegin += (_, _) => _heard.Add("begin");
        touch.LongTouchBegin += (_, _) => _heard.Add("long");
        touch.DragBegin += (_, _) => _heard.Add("drag");
        touch.TouchMove += _ => _heard.Add("move");
        touch.TouchEnd += _ => _heard.Add("end");
        touch.Click += (_, _) => _heard.Add("click");

        // This touch begins outside the rectangle, which reaches 50 to each side, so it must add
        // nothing to what is heard.
        Touch(new Vector2(200, 0), Vector2.Zero); // it only ends there
        Touch(Vector2.Zero, new Vector2(x, y), seconds);

        Assert.Equal(told, string.Join(' ', _heard));
    }

    [Fact]
    public void A_click_passes_through_covers_to_the_one_thing_behind_them()
    {
        // The last one made lies on top. The click reaches 3 and 2, which let it through, and
        // stops at button 1, so button 0 hears nothing.
        string[] kinds = ["Button", "Button", "UIClickPass", "UIClickPass"];
        var canvas = OnCanvas(string.Concat(kinds.Select((kind, i) => $"<UiRect name='{i}' size='99'><{kind} /></UiRect>")));
        foreach (var part in canvas.Children)
            part.Get<Touchable>()!.Clicked += () => _heard.Add(part.Name);

        Touch(Vector2.Zero, Vector2.Zero);

        Assert.Equal(["3", "2", "1"], _heard);
    }

    [Fact]
    public void A_group_keeps_one_toggle_on_unless_a_row_is_set_by_force()
    {
        const string row = "<UiRect size='50'><UIToggleEx /><UiRect name='graphic' size='9'><Image /></UiRect></UiRect>";
        var group = OnCanvas($"<UiRect><UIToggleGroupEx />{row}{row}</UiRect>").GetBelow<UIToggleGroupEx>()!;
        var (first, second) = (group.Object.Children[0].Get<UIToggleEx>()!, group.Object.Children[1].Get<UIToggleEx>()!);
        first.Changed += isOn => _heard.Add($"first {isOn}");
        // Refused without a word: first is the only toggle that is on, and the group would be left
        // with none.
        first.SetIsOnWithoutNotify(false);
        Assert.Equal([first], group.ActiveToggles());

        // Turning second on turns first off, again without a call to Changed. The run that follows
        // gives the graphics time to fade to 0 and 255.
        second.SetIsOnWithoutNotify(true);
        Stage.Run(seconds: 0.2f);
        Assert.Equal([second], group.ActiveToggles());
        Assert.Equal((0, 255), (first.graphic!.Tint.A, second.graphic!.Tint.A));

        // Force goes past the rule of the group, so both are on at once. SetAllTogglesOff then
        // leaves none on and, as callbacks are asked for, gives the single "first False" that is
        // heard.
        first.ForceSetWithoutNotify(true);
        Assert.Equal([first, second], group.ActiveToggles());
        group.SetAllTogglesOff(sendCallback: true);
        Assert.False(group.AnyTogglesOn());
        Assert.Equal(["first False"], _heard);
    }

    [Fact]
    public void A_drag_is_told_from_its_first_movement()
    {
        var drag = OnCanvas("<UiRect size='100'><UIDragComponent /></UiRect>").GetBelow<UIDragComponent>()!;
        drag.onBeginDrag += _ => _heard.Add("begin");
        drag.onEndDrag += _ => _heard.Add("end");

        // A touch that stays in place gives neither event; the two that are heard come from the
        // second touch, which moves by only 2.
        Touch(Vector2.Zero, Vector2.Zero);
        Touch(Vector2.Zero, new Vector2(2, 0));

        Assert.Equal(["begin", "end"], _heard);
    }

    [Fact]
    public void A_rule_told_over_a_standing_fight_comes_and_leaves_its_picture_to_fade_last()
    {
        var card = OnCanvas("""
            <UiRect size='100' scale='0'>
              <BuffInfoPrefab />
              <UiRect name='buffIcon' size='9' offset='30,0'><Image /></UiRect>
              <UiRect name='ScaleObj'><UiRect name='buffName'><Label /></UiRect><UiRect name='buffDesc'><Label /></UiRect></UiRect>
            </UiRect>
            """).GetBelow<Screens.Battles.Hud.BuffInfoPrefab>()!;
        // The game's clock stands still from here on, so the card's animations must run on real
        // time to get anywhere.
        Stage.Clock.Scale = 0;

        card.StartInBattleAni();
        Stage.Run(seconds: 0.5f);
        card.EndInBattleAni().OnDone(() => _heard.Add("gone"));
        Stage.Run(seconds: 0.5f);
        // Half a second into the ending the texts under ScaleObj have shrunk to nothing, while the
        // card keeps its full size for the sake of the icon, which lies outside ScaleObj. The
        // callback must wait until the icon has faded too.
        Assert.Equal((Vector2.One, Vector2.Zero, 0), (card.Transform.LocalScale, card.ScaleObj!.LocalScale, _heard.Count));
        Stage.Run(seconds: 0.6f);

        Assert.Equal((0, "gone"), (card.buffIcon.Tint.A, Assert.Single(_heard)));
    }

    [Fact]
    public void A_held_button_repeats_faster_and_faster_and_gives_no_click()
    {
        var button = OnCanvas("<UiRect size='100'><UILogicButton soundEventId='' /></UiRect>").GetBelow<UILogicButton>()!;
        var (repeats, began) = (new List<double>(), Stage.Clock.RealTime);
        button.onContinuousLongClick += () => repeats.Add(Stage.Clock.RealTime - began);
        button.onEndLongClick += () => _heard.Add("let go");
        button.Clicked += () => _heard.Add("click");

        // In three seconds the first repeat comes at 1.5 s and the second at about 2.3 s. The
        // other 33 to 48 must then fit into the last 0.7 s, which shows how the pauses shrink. The
        // short touch after it gives the one click.
        Touch(Vector2.Zero, Vector2.Zero, seconds: 3);
        Touch(Vector2.Zero, Vector2.Zero);

        Assert.Equal(1.5, repeats[0], tolerance: 0.05);
        Assert.Equal(0.8, repeats[1] - repeats[0], tolerance: 0.05);
        Assert.InRange(repeats.Count, 35, 50);
        Assert.Equal(["let go", "click"], _heard);
    }

    [Fact]
    public void A_button_by_which_its_list_was_dragged_is_deaf_for_a_moment_and_a_braked_list_does_not_run_on()
    {
        var canvas = OnCanvas("""
            <UiRect size="400"> <ScrollView /> <StopScroll />
              <UiRect name="Content" size="400,2000"><UILogicButton soundEventId="" IsUpdateButonEvent="true" /><ScrollCtrol /></UiRect>
            </UiRect>
            """);
        canvas.GetBelow<UILogicButton>()!.Clicked += () => _heard.Add("click");

        // The brake has to be set before the drag that it is to stop. It does not last: by the end
        // of the test HasInertia is true again.
        StopScroll.instance!.UpdateScroll();
        Touch(Vector2.Zero, new Vector2(0, 100), seconds: 0);
        Assert.False(canvas.GetBelow<ScrollView>()!.IsMoving);
        // This touch comes right after the drag that began on the button, so it is swallowed; 0.6
        // s later the same touch clicks.
        Touch(Vector2.Zero, Vector2.Zero);
        Assert.Empty(_heard);

        Stage.Run(seconds: 0.6f);
        Touch(Vector2.Zero, Vector2.Zero);
        Assert.Equal(["click"], _heard);
        Assert.True(canvas.GetBelow<ScrollView>()!.HasInertia);
    }

    [Fact]
    public void A_numbered_list_fills_only_what_is_in_sight_and_points_at_the_rest()
    {
        var list = OnCanvas("""
            <UiRect size="300,200">
              <ListView /> <AdvancedList m_Direction="Vertical" m_Row="3" />
              <UiRect name="Row" size="100" active="false"><BaseListCell /></UiRect>
              <UiRect name="m_PointingFirstArrow" /> <UiRect name="m_PointingEndArrow" />
            </UiRect>
            """).GetBelow<AdvancedList>()!;
        var filled = new List<int>();

        list.Init(90, (_, index) => filled.Add(index));
        Stage.Run(seconds: 0.1f);
        // Three cells of 100 fit across and two lines fit down, so cells 0 to 5 have to be filled.
        // Up to 11 leaves room for two more lines outside the view, far from all 90.
        Assert.InRange(filled.Max(), 5, 11);
        Assert.Equal((false, true), (list.m_PointingFirstArrow!.Active, list.m_PointingEndArrow!.Active));

        filled.Clear();
        // UpdateCell counts from 1 and the fill callback from 0, so cell 5 is filled as index 4.
        // Cell 80 is out of sight and is not filled.
        list.UpdateCell(5);
        list.UpdateCell(80);
        Assert.Equal([4], filled);
        // Six cells take up just the two lines in sight, so there is nothing left for the end
        // arrow to point at.
        list.UpdateList(6);
        Stage.Run(seconds: 0.1f);
        Assert.False(list.m_PointingEndArrow.Active);
    }

    [Fact]
    public void A_list_that_is_filled_again_while_it_grows_shows_only_the_new_rows()
    {
        var list = Make("<Object><UIListUpdate /><Object name='Root' /><Object name='Perfab' active='false' /></Object>")
            .Get<UIListUpdate>()!;
        list.UpdateList(new int[6]);
        list.Root.Children.ToList().ForEach(row => row.Add<ListCell<int>>()); // found again only if the rows are used again

        list.AsyncUpdateList([1, 2, 3, 4, 5, 6]);
        Stage.Run(seconds: 0.2f);
        // Two or three rows out of six show that the list is still growing when it is filled
        // again. Without this check the test could pass with the growth already over.
        Assert.InRange(list.Root.Children.Count, 2, 3);
        list.UpdateList([7, 8]);
        Stage.Run(seconds: 1);

        // Were the old growth still going on, rows from 1 to 6 would follow 7 and 8 within the
        // second that has passed.
        Assert.Equal([7, 8], list.Root.Children.Select(row => row.Get<ListCell<int>>()!.data));
    }

    [Fact]
    public void The_row_in_the_middle_of_an_endless_list_has_its_own_colour()
    {
        var list = OnCanvas("""
            <UiRect size="100,300">
              <ListView IsEndless="true" />
              <UiRect name="Row" size="100">
                <RecyclerLoopingViewHolder nonSelectedColor="#000000" /> <UiRect name="BackgroundImage"><Image /></UiRect>
              </UiRect>
            </UiRect>
            """).GetBelow<ListView>()!;
        list.Show(6, static (_, _) => { });

        // The view of 300 shows three rows of 100, and the scroll puts the centre of the chosen
        // row at the centre of the view. Going from row 1 to row 2 also shows that a row which
        // leaves the middle turns black again.
        foreach (var middle in new[] { 1, 2 })
        {
            list.ScrollTo(middle, viewShare: 0.5f, rowShare: 0.5f);
            Stage.Run(seconds: 0.3f);
            Assert.Equal([0, 255, 0], Enumerable.Range(middle - 1, 3).Select(row => (int)list.RowAt(row)!.GetBelow<Image>()!.Tint.R));
        }
    }

    [Fact]
    public void A_thing_throbs_only_while_it_is_asked_to()
    {
        var thing = Make("<Object><ScaleObject /></Object>").Get<ScaleObject>()!;
        // The rest size becomes 1 / 4 = 0.25. The throb is not made smaller by it and still
        // reaches 1.5.
        thing.SetReverseScale(4);

        thing.SetScaleTip(true);
        Stage.Run(seconds: 0.15f);
        Assert.Equal(1.5f, thing.Transform.LocalScale.X, 0.02f);
        thing.SetScaleTip(false);
        Stage.Step();

        Assert.Equal(new Vector2(0.25f), thing.Transform.LocalScale);
    }

    [Fact]
    public void Things_appear_one_after_another_and_blink()
    {
        var scene = Make("""
            <Object>
              <RandomActive RandomTime="0.25" /> <ObjectShowHide show="true" ShowTime="0.7" HideTime="0" /> <Object name="TargetObject" />
              <Object name="objList"> <Object active="false" /> <Object active="false" /> </Object>
            </Object>
            """);
        // RandomActive and ObjectShowHide are parts of the scene's object and not children, so the
        // first child is TargetObject and the second is objList.
        SceneObject[] things = [scene.Children[0], .. scene.Children[1].Children];

        Stage.Run(seconds: 0.6f);
        Assert.Equal([true, true, false], things.Select(thing => thing.Active));
        Stage.Run(seconds: 5);
        // With a HideTime of 0 the target does not come back once it has been hidden, while both
        // things in objList stay on.
        Assert.Equal([false, true, true], things.Select(thing => thing.Active));
        scene.Active = false;
        Assert.DoesNotContain(things, thing => thing.Active);
    }

    [Fact]
    public void A_rising_backdrop_never_opens_a_seam()
    {
        var backdrop = Make("<Object><UIBgScroll speed='70' /><Object name='bg1' /><Object name='bg2' position='0,-100' /></Object>")
            .Get<UIBgScroll>()!;

        Stage.Run(seconds: 10.5f);

        // The pictures start 100 apart, with bg2 below. A picture that leaves at the top has to be
        // put back by exact distances: any rounding to a frame would show as a gap other than 100.
        Assert.InRange(backdrop.bg1.Position.Y, 0, 100);
        Assert.Equal(100, backdrop.bg1.Position.Y - backdrop.bg2.Position.Y, 0.01f);
    }

    /// <summary>
    /// The label starts as "x", so an empty result proves that the missing key blanked it and did
    /// not just leave it alone.
    /// </summary>
    [Theory]
    [InlineData("Short", "Not enough")]
    [InlineData("Missing", "")]
    public void Only_a_missing_text_is_left_blank(string key, string shown)
    {
        ClientEntry.Localization.AddRawString("Short", "Not enough");

        var canvas = OnCanvas($"<UiRect><Label Text='x' /><LanguagesText LanguageKey='{key}' _NoEmpty='true' /></UiRect>");

        Assert.Equal(shown, canvas.GetBelow<Label>()!.Text);
    }

    [Fact]
    public void A_puppet_goes_on_to_its_second_clip_and_only_the_last_fade_calls()
    {
        var data = Write(
            "<SkeletonData><Part name='body' /><Clip name='wave' seconds='3' /><Clip name='idle' seconds='1.5' /></SkeletonData>");
        var actor = Make($"<Object><Skeleton Data='{data}' /><UISkeletal /></Object>").Get<UISkeletal>()!;

        actor.PlayForTime("wave", 2, "idle", isLoop: false, syncCurSkeletalTime: false);
        // The second fade replaces the first before it is done, and the callback of the first is
        // dropped with it.
        actor.FadeTo(0.5f, 1, () => _heard.Add("first"));
        actor.FadeTo(0, 1, () => _heard.Add("second"));
        Stage.Run(seconds: 2.2f);

        Assert.Equal("idle", actor.GetCurAction());
        // 0.7 is what remains of 2.2 s after one whole idle clip of 1.5 s. Had idle begun at zero
        // when the 2 s of wave were over, it would be 0.2.
        Assert.Equal(0.7f, actor.Get<Skeleton>()!.Time, 0.05f);
        Assert.Equal(["second"], _heard);
    }

    [Fact]
    public void A_panel_is_pushed_back_onto_the_screen()
    {
        var panel = (UiRect)OnCanvas("<UiRect size='200' offset='350,-700' />").Children[0].Transform;

        Utils.UI.ScreenAdapt(panel, new Vector2(720, 1280));
        Stage.Step();

        // Half the screen less half the panel is the furthest that its centre may lie: 360 - 100 =
        // 260 across and 640 - 100 = 540 down. Both offsets were beyond that.
        Assert.Equal(new Vector2(260, -540), panel.Position);
    }

    [Fact]
    public void A_box_follows_its_rectangle_and_a_backdrop_takes_the_shape_of_its_picture()
    {
        var canvas = OnCanvas("""
            <UiRect size='80,40'><UIBox2dCollider /></UiRect>
            <RatioRect Ratio='5'><Image Picture='items/gold' /><UIBackGroundScale /></RatioRect>
            """);
        var (box, backdrop) = (canvas.GetBelow<UIBox2dCollider>()!, (RatioRect)canvas.Children[1].Transform);

        // The size changes after the box was made from 80 by 40, so the box must keep following
        // and not just measure once.
        box.Rect.Size = new Vector2(30, 60);
        Stage.Run(seconds: 0.1f);

        var picture = backdrop.Object.Get<Image>()!.Picture!.Size;
        Assert.Equal(new Vector2(30, 60), box._Box!.Size);
        // The ratio of 5 from the markup must give way to the picture's own width divided by its
        // height.
        Assert.Equal((true, picture.X / picture.Y), (backdrop.Covers, backdrop.Ratio));
    }

    [Fact]
    public void A_thing_throbs_between_its_sizes_and_comes_to_rest_at_its_own()
    {
        var thing = Make("<Object><ScaleObject Anim='true' /></Object>").Get<ScaleObject>()!;
        var sizes = new List<float>();
        // The stage steps after each sample, so the first size is taken before the throb has
        // moved, and Anim='true' starts it without a call to SetScaleTip.
        for (var step = 0; step < 60; step++, Stage.Step())
            sizes.Add(thing.Transform.LocalScale.X);

        thing.SetReverseScale(4);
        thing.SetScaleTip(false);
        Stage.Step();

        Assert.Equal((1, 1.5, 0.25f), (sizes.Min(), Math.Round(sizes.Max(), 1), thing.Transform.LocalScale.X));
    }

    [Fact]
    public void A_puppet_begins_its_first_clip_anew_when_it_is_shown_again()
    {
        var data = Write("<SkeletonData><Part name='body' /><Clip name='wave' seconds='3' /></SkeletonData>");
        var puppet = Make($"<Object><Skeleton Data='{data}' Clip='wave' /><AutoReplayAnimation /></Object>").Get<Skeleton>()!;
        Stage.Run(seconds: 2);

        // No step lies between hiding, showing and the check, so the clip must go back from 2 s to
        // 0 at the moment of showing.
        puppet.Object.Active = false;
        puppet.Object.Active = true;

        Assert.Equal(("wave", 0), (puppet.Playing, puppet.Time));
    }

    [Fact]
    public void A_breathing_button_fades_with_its_breath_and_has_room_between_its_letters()
    {
        var button = OnCanvas("""
            <UiRect size='100'>
              <UIButtonBreathing /> <UiRect name='buttonImg'><Image /></UiRect>
              <UiRect name='buttonTxt'><Label /><UITextSpacing _textSpacing='4' /></UiRect>
            </UiRect>
            """).GetBelow<UIButtonBreathing>()!;
        var alphas = new List<double>();

        for (var step = 0; step < 90; step++, Stage.Step())
            alphas.Add(Math.Round(button.buttonTxt.Alpha, 1));

        Assert.Equal((0.5, 1, button.buttonTxt.Alpha), (alphas.Min(), alphas.Max(), button.buttonImg.Alpha));
        Assert.Equal(4, button.buttonTxt.Style.Spacing);
    }

    [Fact]
    public void The_trial_of_lists_adds_takes_away_and_begins_anew()
    {
        var trial = OnCanvas("""
            <UiRect size="100,300">
              <RecyclerListEntry /> <ListView /> <RecyclerListAdapter />
              <UiRect name="Row" size="100"><TestSITem /><UiRect name="title"><Label /></UiRect></UiRect>
            </UiRect>
            """).GetBelow<RecyclerListEntry>()!;

        // The query is lazy: each change is made and its row read before the next one, so Sub
        // works on the list that Add has left.
        Assert.Equal(["reset H1", "new H11", "reset H1"], new[] { trial.Refresh, trial.Add, trial.Sub }.Select(SecondRowAfter));

        string SecondRowAfter(Action change)
        {
            change();
            trial.ScrollTo();
            Stage.Run(seconds: 0.5f);
            return trial.Get<ListView>()!.RowAt(1)!.GetBelow<Label>()!.Text;
        }
    }

    [Fact]
    public void A_key_lights_a_puppet_up_for_a_second()
    {
        var data = Write("<SkeletonData><Part name='body' /></SkeletonData>");
        var puppet = Make($"<Object><ObjectColorChange /><Object name='skeletalAnimRD'><Skeleton Data='{data}' /></Object></Object>")
            .GetBelow<Skeleton>()!;

        Stage.Input.Press(Engine.Input.Key.A);
        Stage.Run(seconds: 0.1f);
        Assert.InRange(puppet.Flash, 0.5f, 1);
        Stage.Run(seconds: 1);

        Assert.Equal(0, puppet.Flash);
    }

    [Fact]
    public void A_scenes_own_mix_holds_while_it_is_shown()
    {
        var mixer = Make("<Object active='false'><SoundMixer /></Object>").Get<SoundMixer>()!;
        var music = Stage.Sounds.Group("Music");
        // Set while the object is still inactive, because the mix is taken over when it is shown.
        // Hiding it puts the group back to 1.
        mixer.config.Music = 0.25f;

        mixer.Object.Active = true;
        Assert.Equal(0.25f, music.Mix);
        mixer.Object.Active = false;

        Assert.Equal(1, music.Mix);
    }

    [Fact]
    public void A_puppet_on_the_field_turns_flinches_and_dies()
    {
        var data = Write("<SkeletonData><Part name='body' /><Clip name='sw' seconds='1' /></SkeletonData>");
        var thing = Make($"<Object><Object><Skeleton Data='{data}' /></Object></Object>");
        var puppet = thing.Add<Puppet>();
        // The skeleton is handed over before the first call, since a puppet added from code has no
        // markup to name it.
        var body = puppet.skeleton = thing.GetBelow<Skeleton>()!;

        puppet.Face(right: false);
        puppet.HurtShake();
        puppet.Play(SkeletonBase.ActType.die);
        Stage.Run(seconds: 0.25f);
        Assert.True(puppet.IsPlaying && body.Tint.G < 50);
        Stage.Run(seconds: 1);

        // After the clip of 1 s is over, the tint and the place are back where they began, but the
        // turn stays: facing left is the negative sign of the scale.
        Assert.Equal((false, 255, -0.5f), (puppet.IsPlaying, (int)body.Tint.G, body.Transform.LocalScale.X));
        Assert.Equal(Vector2.Zero, body.Transform.LocalPosition);
    }

    /// <summary>
    /// Gives back the outer object, so the widgets from the markup are its children, in their
    /// order.
    /// </summary>
    private SceneObject OnCanvas(string widgets) => Make($"<UiRect><Canvas Depth='5000' />{widgets}</UiRect>");

    /// <summary>
    /// Holds for the given seconds after the last move, not during it. A goal at a height of 100 or
    /// more is reached in two moves, (0, 50) and (0, 100) for the dragged list; to / 2 lies halfway
    /// only if the touch starts at zero.
    /// </summary>
    private void Touch(Vector2 from, Vector2 to, float seconds = 0.05f)
    {
        var mouse = Stage.Input.Mouse;
        mouse.MoveTo(from);
        mouse.Press();
        Stage.Step();
        foreach (var place in from == to || to.Y < 100 ? [to] : new[] { to / 2, to })
        {
            mouse.MoveTo(place);
            Stage.Step();
        }

        Stage.Run(seconds);
        mouse.Release();
        Stage.Step();
    }

    /// <summary>
    /// Adds nothing, so what is tested is the behaviour of SkeletonBase itself.
    /// </summary>
    private sealed class Puppet : SkeletonBase;
}
