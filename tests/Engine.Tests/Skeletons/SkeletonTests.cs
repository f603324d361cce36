/*
 * Checks skeleton animation on a small figure of body, arm and hand, from reading its data to the
 * places and pictures of its parts. The constructor loads the figure, puts it on the stage and
 * sends its events to the list of notes. Tests start clips, let the stage run for a while and then
 * look at PlaceOf, PictureOf or the notes. Callbacks for the end of a clip often write to the same
 * list, so that the order between events and ends can be compared. The last tests take faulty data
 * and a single curve without the figure.
 */
using System.Numerics;
using Gloamfield.Engine.Skeletons;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Tests.Skeletons;

public sealed class SkeletonTests : IDisposable
{
    /// <summary>
    /// Places are in picture points with y downwards, 100 to a unit, counted from the ground point.
    /// The arm turns about (40, 90) + (10, 10) = (50, 100), which is (0, 1) in the world; the hand
    /// at (50, 150) is at (0, 0.5). The arm comes before the body that carries it, so the order of
    /// parts is not that of carrying.
    /// </summary>
    private const string Body =
        """
        <SkeletonData pictures="toy" unit="100" ground="50,200">
          <Part name="arm" on="body" at="40,90" pivot="10,10" />
          <Part name="body" at="0,100" pivot="50,100" />
          <Part name="hand" picture="none" on="arm" at="50,150" />
          <Attachment name="sword" picture="props/sword" grip="0.5,1" />
          <Skin name="winter" pictures="toy/winter" />
          <Clip name="run" seconds="0.5" loops="true">
            <Row part="body" move="0,0 100,0" />
            <Row part="arm" turn="20" />
            <Event name="step" at="0" />
            <Event name="step" at="0.25" />
          </Clip>
          <Clip name="strike" seconds="0.2">
            <Row part="arm" turn="0 -90@0.1:outQuad -90" show="arm arm-bent@0.1" />
            <Event name="hit" at="0.1" />
          </Clip>
          <Clip name="run-strike" like="strike" over="run" />
        </SkeletonData>
        """;

    private const string Pictures =
        """
        toy/arm 0 0 0 20 70 units=100
        toy/arm-bent 0 0 0 20 70 units=100
        toy/body 0 0 0 100 100 units=100
        toy/winter/body 0 0 0 100 100 units=100
        props/sword 0 0 0 10 50 units=100
        """;

    private readonly TestStage _test = new(("Toy.xml", Body), ("Pictures/index.txt", Pictures));
    private readonly Skeleton _toy;
    private readonly List<string> _notes = [];

    public SkeletonTests()
    {
        _toy = new Skeleton { Data = Stage.Content.Data<SkeletonData>("Toy") };
        new Engine.Scenes.SceneObject(Stage, "Toy").Add(_toy);
        _toy.Happened += Note;
    }

    private Stage Stage => _test.Stage;

    [Fact]
    public void Parts_follow_the_ones_that_carry_them()
    {
        AssertNear(new Vector2(0, 1), _toy.PlaceOf("arm"));
        AssertNear(new Vector2(0, 0.5f), _toy.PlaceOf("hand"));

        _toy.Play("strike");
        Stage.Run(seconds: 0.2f);
        // The hand hangs 0.5 below the arm's pivot, and the turn of -90 degrees brings it level
        // with it.
        AssertNear(new Vector2(0.5f, 1), _toy.PlaceOf("hand")); // the arm has turned forwards

        _toy.FlipX = true;
        _toy.Transform.Position = new Vector2(10, 0);
        // Mirrored, the 0.5 in front becomes 0.5 behind, so 10 - 0.5 = 9.5.
        AssertNear(new Vector2(9.5f, 1), _toy.PlaceOf("hand"));
    }

    [Fact]
    public void Clips_call_at_their_events_and_ends()
    {
        _toy.Play("run", done: Note);
        Stage.Run(seconds: 0.95f);
        // The clip lasts 0.5 seconds, so events fall at 0, 0.25, 0.5 and 0.75. A looping clip
        // tells its end at each round, and at 0.5 the end comes before the first event of the next
        // round.
        Assert.Equal(["step", "step", "run", "step", "step"], _notes);

        _notes.Clear();
        _toy.Play("strike", done: name => Note(name + " done"));
        _toy.Queue("run");
        // The strike is over at 0.2, and the remaining 0.02 seconds belong to the queued run,
        // whose first event is at 0.
        Stage.Run(seconds: 0.22f);
        Assert.Equal(["hit", "strike done", "step"], _notes);
        Assert.Equal("run", _toy.Playing);

        _notes.Clear();
        _toy.Play("strike", done: Note);
        _toy.Play("strike");
        Stage.Run(seconds: 1);
        Assert.Equal(["hit"], _notes); // who was replaced is not told, and what ended stays ended
    }

    [Fact]
    public void A_fast_clip_leaves_nothing_out()
    {
        _toy.Speed = 100;
        _toy.Play("run", done: Note);
        Stage.Step(); // 1.67 seconds
        // Ends fall at 0.5, 1 and 1.5. Events come every 0.25 seconds from 0 to 1.5, which makes
        // seven; the one at 1.75 is not reached.
        Assert.Equal(3, _notes.Count(note => note == "run"));
        Assert.Equal(7, _notes.Count(note => note == "step"));

        _toy.Speed = 0;
        var time = _toy.Time;
        Stage.Run(seconds: 1);
        Assert.Equal(time, _toy.Time);
    }

    [Fact]
    public void Striking_on_the_run_keeps_the_stride()
    {
        _toy.Play("run");
        Stage.Run(seconds: 0.1f);
        _toy.Play("run-strike", done: _ => _toy.Play("run"));
        Stage.Run(seconds: 0.3f);

        Assert.Equal("run", _toy.Playing);
        // The strike takes 0.2 of the 0.3 seconds, yet the run stands at 0.1 + 0.3 = 0.4, since it
        // went on underneath. Begun afresh it would be at 0.1.
        Assert.Equal(0.4f, _toy.Time, 2);
    }

    [Fact]
    public void A_clip_over_another_moves_its_own_parts_only()
    {
        _toy.Play("run");
        _toy.PlayOver("strike", done: Note);
        Stage.Run(seconds: 0.16f);

        // The run moves the body forward by up to 1 unit, which shows that it still plays beneath
        // the strike.
        Assert.True(_toy.PlaceOf("body").X > 0.5f);
        AssertNear(_toy.PlaceOf("arm") + new Vector2(0.5f, 0), _toy.PlaceOf("hand"));
        Stage.Run(seconds: 0.3f);
        Assert.Contains("strike", _notes);
        // After 0.46 seconds the strike is over, and the run's turn of 20 degrees holds the hand
        // behind the arm again.
        Assert.True(_toy.PlaceOf("hand").X < _toy.PlaceOf("arm").X); // it has run on with its own arm
    }

    [Fact]
    public void No_limb_leaps_when_the_clip_changes()
    {
        _toy.Play("strike");
        Stage.Run(seconds: 0.2f);
        var last = _toy.PlaceOf("hand");
        _toy.Play("run");
        for (var i = 0; i < 20; i++)
        {
            Stage.Step();
            var now = _toy.PlaceOf("hand");
            // From -90 to 20 degrees the hand, 0.5 from its pivot, would jump about 0.8 units if
            // the new pose were shown at once. The limit forces the change to be spread over
            // several steps.
            Assert.InRange(Vector2.Distance(last, now), 0, 0.15f);
            last = now;
        }
    }

    [Fact]
    public void Parts_show_what_is_put_there()
    {
        Assert.Null(_toy.PictureOf("hand"));
        _toy.Attach("hand", "sword");
        Assert.Equal("props/sword", _toy.PictureOf("hand")!.Name);
        _toy.Attach("hand", null);
        Assert.Null(_toy.PictureOf("hand"));

        _toy.Skin = "winter";
        // The winter skin has a picture for the body only, so the arm falls back to the usual one.
        Assert.Equal(["toy/winter/body", "toy/arm"], [_toy.PictureOf("body")!.Name, _toy.PictureOf("arm")!.Name]);

        _toy.Play("strike");
        // The row shows the bent arm from 0.1 seconds on.
        Stage.Run(seconds: 0.15f);
        Assert.Equal("toy/arm-bent", _toy.PictureOf("arm")!.Name);
    }

    [Fact]
    public void Moving_makes_no_garbage_once_warm()
    {
        // Made once and kept, since a lambda written inside Move could allocate at each call. Note
        // is unsubscribed for a like reason: its list would grow.
        Action<string> again = _ => _toy.Play("run-strike");
        _toy.Happened -= Note;
        _toy.Play("run-strike", done: again);
        for (var i = 0; i < 100; i++)
            Move();

        Assert.Equal(0, Garbage.Of(500, Move));

        void Move()
        {
            Stage.Step();
            _toy.PlaceOf("hand");
            // Changing clips now and then brings the blending and the end callbacks into the
            // measurement too.
            if (Stage.Clock.StepCount % 20 == 0)
                _toy.Play("strike", done: again);
        }
    }

    [Theory]
    [InlineData("<Clip name='a' seconds='1'><Row part='leg' turn='1' /></Clip>", "no part \"leg\"")]
    [InlineData("<Clip name='a' seconds='1' over='b' />", "no clip \"b\"")]
    [InlineData("<Clip name='a'><Row part='body' turn='1' /></Clip>", "without seconds")]
    [InlineData("<Clip name='a' like='b' /><Clip name='b' like='a' />", "build on each other")]
    [InlineData("<Clip name='a' seconds='1'><Row part='body' turn='1@0.5 2@0.2' /></Clip>", "comes after")]
    [InlineData("<Clip name='a' seconds='1'><Row part='body' turn='1:fast' /></Clip>", "nobody knows the ease")]
    public void Mistakes_are_told_when_the_file_is_read(string clips, string reason)
    {
        // A stage of its own, holding nothing but the faulty file. The message must give both the
        // reason and the file.
        using var test = new TestStage(("Bad.xml", $"<SkeletonData><Part name='body' />{clips}</SkeletonData>"));
        var fault = Assert.Throws<ContentException>(() => test.Stage.Content.Check("Bad"));
        Assert.Contains(reason, fault.Message);
        Assert.Contains("Bad.xml", fault.Message);
    }

    [Fact]
    public void The_way_through_keys_is_smooth_and_stays_between_them()
    {
        var curve = new Curve([.. new[] { "0", "10", "10", "-5" }.Select(PoseKey.Parse)], seconds: 1, loops: true);
        // Starts just before the end of the round, so the first comparison checks the seam between
        // the last key and the first.
        var last = curve.At(0.995f).X;
        for (var i = 0; i < 200; i++)
        {
            var now = curve.At(i / 200f).X;
            Assert.InRange(now, -5.01f, 10.01f);
            // The steepest way, from 10 down to -5, takes 50 samples, 0.3 each on average. The
            // limit of 0.6 leaves room for easing but not for a jump.
            Assert.InRange(now - last, -0.6f, 0.6f);
            last = now;
        }

        // Four keys in a loop of one second lie 0.25 apart, and the last quarter leads back to the
        // first key.
        Assert.Equal(10, curve.At(0.25f).X, 3);
        Assert.Equal(-5, curve.At(0.75f).X, 3);
    }

    public void Dispose() => _test.Dispose();

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.InRange(Vector2.Distance(expected, actual), 0, 0.001f);

    private void Note(string what) => _notes.Add(what);
}
