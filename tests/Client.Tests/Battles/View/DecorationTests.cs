/*
 * Tests scenery and effects on a bare stage, without a battle. Objects are built from short markup
 * by the Make and Write helpers of TrialStage, the stage is run for a number of seconds, and
 * positions, tints, clips or log lines are checked. Puppet supplies a small skeleton with two
 * clips of half a second each, and Mover puts it on a path of three marks.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View.Decoration;
using Gloamfield.Client.Tests.Reserve;
using Gloamfield.Engine;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Tests.Battles.View;

public sealed class DecorationTests : TrialStage
{
    /// <summary>
    /// The inner text is the skeleton's data, which Write stores; what Write returns goes into the
    /// Data attribute. It has one skin, winter, and no other.
    /// </summary>
    private string Puppet => $"""
        <Skeleton Data="{Write("""
            <SkeletonData pictures="toy" unit="100">
              <Part name="body" at="0,0" />
              <Skin name="winter" pictures="toy/winter" />
              <Clip name="walk" seconds="0.5" /> <Clip name="idle" seconds="0.5" />
            </SkeletonData>
            """)}" /> <SkeletalAnimation />
        """;

    [Theory]
    [InlineData("", 3, 2)] // three marks of 2 s each: half the way
    [InlineData("", 7.5f, 1)] // from the start again
    [InlineData("loopCount='2'", 20, 4)]
    [InlineData("loopCount='2' loopType='Yoyo'", 7.5f, 3)]
    [InlineData("loopCount='3' loopType='Yoyo'", 20, 4)]
    [InlineData("closedLoop='true' WaitTime='1,3'", 6.5f, 2)] // straight back, without a rest
    [InlineData("closedLoop='true'", 10, 2)]
    [InlineData("WaitTime='2,2' loopCount='1'", 7.5f, 4)]
    [InlineData("WaitTime='2,2' loopCount='1'", 9.5f, 3)]
    [InlineData("WaitTime='2,2' loopCount='1'", 17.5f, 1)]
    public void A_mover_follows_its_marks(string settings, float seconds, float x)
    {
        // One way over the marks at 0, 2 and 4 takes 6 s. In the rows with rests of 2 s the mover
        // arrives at 6 s, leaves at 8 s and is at 3 after 9.5 s. It is home at 14 s, leaves at 16
        // s and is at 1 after 17.5 s.
        var mover = Mover(settings);

        Stage.Run(seconds);

        Assert.Equal(x, mover.Transform.Position.X, 0.12f);
        Assert.Empty(Client.Errors);
    }

    [Fact]
    public void A_walker_walks_and_idles_by_turns()
    {
        var puppet = Mover("WaitTime='1,3' MoveAnimName='walk' IdleAnimName='idle'").GetBelow<Skeleton>()!;
        var changes = new List<string>();
        var states = puppet.Object.Add<AnimatorState>();
        states.EnterStateCallBack = clip => changes.Add(clip == AnimatorState.HashOf("walk") ? "walk" : "idle");
        states.ExitStateCallBack = _ => changes.Add("-");

        // A way takes 6 s and a rest at most 3 s, so the second walk has begun by 10 s and is not
        // yet over.
        Stage.Run(seconds: 10);

        Assert.Equal(["walk", "-", "idle", "-", "walk"], changes);
    }

    [Fact]
    public void A_slider_waits_a_second_slides_and_jumps_back()
    {
        var thing = Make("<Object position='5,5'><SceneTweenObject tweenType='Loop' Dir='vertical' range='2' /></Object>").Transform;

        // The runs add up to 0.9, 2.5 and 3.5 s. After a second of rest the thing rises one unit a
        // second, reaches 7 at 3 s, jumps back to 5 and starts again without a rest, so it is at
        // 5.5 half a second later.
        foreach (var (seconds, y) in new[] { (0.9f, 5f), (1.6f, 6.5f), (1, 5.5f) })
        {
            Stage.Run(seconds);
            Assert.Equal(5, thing.Position.X);
            Assert.Equal(y, thing.Position.Y, 0.08f);
        }
    }

    [Fact]
    public void Scenery_is_tinted_seen_through_and_dissolved()
    {
        var place = Make("""
            <Object>
              <ColorChange /> <ObjectTransparent EnterAlpha="0.4" /> <DissolveChange />
              <Object name="sprites"> <Object><Sprite Tint="#ff0000" /></Object> <Object><Sprite /></Object> </Object>
            </Object>
            """);
        var (red, gone) = (place.Get<ColorChange>()!.sprites![0], place.Get<ColorChange>()!.sprites![1]);

        place.Get<ObjectTransparent>()!.ChangeAlpha(enter: true);
        // An alpha of 0.4 gives 0.4 * 255 = 102 and leaves the red as it was. Night, further down,
        // replaces the whole tint with grey.
        Assert.Equal(new Color(255, 0, 0, 102), red.Tint);
        place.Get<ObjectTransparent>()!.ChangeAlpha(enter: false);
        Assert.Equal(new Color(255, 0, 0), red.Tint);
        place.Get<ColorChange>()!.Change(TableDefine.TimeType.Night);
        Assert.Equal(new Color(128, 128, 128), red.Tint);

        // The destroyed sprite must be passed over without an error and keep its dissolve of 0.
        gone.Object.DestroyNow();
        place.Get<DissolveChange>()!.UpdateDissolvePower(1);
        Assert.Equal((1, 0), (red.Dissolve, gone.Dissolve));
    }

    [Fact]
    public void Only_the_last_clip_played_once_reports_its_end_and_only_once()
    {
        var puppet = Make($"<Object>{Puppet}</Object>").Get<SkeletalAnimation>()!;
        var ends = new List<string>();

        // The second Play replaces the first at once, so "walk" never reports. "idle" ends after
        // half a second, well within the run, and the looped clip has no callback.
        puppet.Play("walk", ends.Add);
        puppet.Play("idle", ends.Add);
        Stage.Run(seconds: 1);
        puppet.PlayLoop("walk");
        Stage.Run(seconds: 2);
        puppet.ChangeSkin("winter");
        // The data has no such skin, so winter has to stay on.
        puppet.ChangeSkin("summer");

        Assert.Equal(["idle"], ends);
        Assert.Equal(("walk", "winter"), (puppet.AnimationName, puppet.skeletal!.Skin));
    }

    [Fact]
    public void Without_a_puppet_the_log_names_the_owner()
    {
        // The component sits on a nameless child, so the name in the log has to come from the
        // parent.
        Make("<Object name='Mill'><Object><SkeletalAnimation /></Object></Object>").GetBelow<SkeletalAnimation>()!.Play("turn");

        Assert.Equal(["Mill - Skeletal Null"], Client.Errors);
    }

    [Fact]
    public void An_effect_hears_who_stays_in_a_part_of_it()
    {
        var cloud = Client.Add<Cloud>();
        // The collider belongs to a child of the cloud. SubCollisionEvent has to pass the contact
        // on to the effect, which has no collider of its own here.
        Stage.Content.Template(Write("""
            <Object layer="Weapon"><Body kind="Kinematic" /><CircleCollider radius="1" trigger="true" /><SubCollisionEvent /></Object>
            """)).Create(cloud.Object);
        var enemy = Make("<Object layer='Enemy'><Body /><CircleCollider radius='1' /></Object>");

        Stage.Run(seconds: 0.2f);

        Assert.Same(enemy, cloud.Within?.Object);
    }

    /// <summary>
    /// The settings go in as attributes of SceneMotionObject, beside a PerTime of 2 that is the
    /// same for all callers.
    /// </summary>
    private SceneObject Mover(string settings) => Make($"""
        <Object>
          <SceneMotionObject PerTime="2" {settings} />
          <Object name="pathNodes"> <Object /> <Object position="2,0" /> <Object position="4,0" /> </Object>
          <Object name="skeletalCtrl">{Puppet}</Object>
        </Object>
        """);

    private sealed class Cloud : Effect
    {
        public Collider? Within { get; private set; }

        public override void SubTriggerStay2D(Collider other) => Within = other;
    }
}
