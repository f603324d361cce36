/*
 * Runs tweens on a test stage and checks where they bring an object and when their callbacks
 * sound. Most tests start tweens on the transform of one shared object, let the stage run for a
 * while and compare its place, turn or size. Callbacks write into a list of notes stamped with
 * game time, so a single comparison covers both order and timing. The rest covers pooled handles,
 * owners, awaiting, physics bodies, errors and garbage.
 */
using System.Numerics;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Motion;

public sealed class TweenTests : IDisposable
{
    private readonly TestStage _test = new();
    private readonly SceneObject _thing;
    private readonly List<string> _notes = [];

    /// <summary>
    /// The field initializers have run by now, so the stage already exists. xUnit builds a new
    /// instance for each test, which gives each one an untouched object.
    /// </summary>
    public TweenTests() => _thing = new SceneObject(Stage, "Thing");

    private Stage Stage => _test.Stage;

    private Tweens Tweens => Stage.Tweens;

    private Transform Place => _thing.Transform;

    [Fact]
    public void Every_ease_leads_from_start_to_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 4);
            // A punch swings out and comes back, so it ends at 0 where the others end at 1.
            Assert.Equal(ease == Ease.Punch ? 0 : 1, ease.At(1), 4);
            // Looks at neighbouring hundredths of the way; a difference of 0.25 or more counts as
            // a leap. Hold is exempt from this check but not from the ones on its two ends.
            for (var i = 0; i < 100; i++)
                Assert.True(ease == Ease.Hold || MathF.Abs(ease.At((i + 1) / 100f) - ease.At(i / 100f)) < 0.25f, $"{ease} leaps at {i} %");
        }

        // The back eases leave the range from 0 to 1: one shoots past the end before it settles,
        // the other draws back before it sets out.
        Assert.True(Ease.OutBack.At(0.6f) > 1.05f);
        Assert.True(Ease.InBack.At(0.4f) < -0.05f);
    }

    [Theory]
    [InlineData(1f, false, 5f)]
    [InlineData(0.5f, false, 2.5f)]
    [InlineData(0f, false, 0f)]
    [InlineData(0f, true, 5f)]
    public void Moves_in_game_time_or_in_real_time(float gameSpeed, bool isReal, float reached)
    {
        // Half a second of a one-second way of 10 gives 5 at full speed and 2.5 at half speed. In
        // real time the scale has no say, so 5 is reached even with the clock standing still.
        Stage.Clock.Scale = gameSpeed;
        var tween = Tweens.Move(Place, new Vector2(10, 0), seconds: 1).Ease(Ease.Linear);
        if (isReal)
            tween.InRealTime();

        Stage.Run(seconds: 0.5f);

        Assert.Equal(reached, Place.Position.X, 3);
    }

    [Fact]
    public void A_tween_takes_nothing_over_from_the_last_one()
    {
        // Game time stands still, so the first tween arrives only because it runs in real time. If
        // the second took that setting over, it would reach 20 instead of staying at 10.
        Stage.Clock.Scale = 0;
        Tweens.Move(Place, new Vector2(10, 0), seconds: 0.1f).InRealTime();
        Stage.Run(seconds: 0.2f);

        Tweens.Move(Place, new Vector2(20, 0), seconds: 0.1f);
        Stage.Run(seconds: 0.2f);

        Assert.Equal(10, Place.Position.X);
    }

    [Fact]
    public void A_sequence_plays_its_parts_one_after_another_and_side_by_side()
    {
        // The parts follow on one clock: the first move ends at 0.5 and the second at 1.0. Beside
        // the second, the scaling waits from 0.5 to 0.6 and ends at 0.8. The pause then lasts
        // until 1.5, where the call and the end of the whole sequence fall together, in that
        // order.
        Tweens.Sequence(
            Tweens.MoveLocal(Place, new Vector2(10, 0), 0.5f).Ease(Ease.Linear),
            Tweens.Together(
                Tweens.MoveLocal(Place, new Vector2(10, 20), 0.5f).Ease(Ease.Linear),
                Tweens.Scale(Place, 3, 0.2f).Delay(0.1f).OnDone(() => Note("large"))),
            Tweens.Pause(0.5f),
            Tweens.Call(() => Note("called"))).OnDone(() => Note("done"));

        Stage.Run(seconds: 0.25f);
        Assert.Equal(new Vector2(5, 0), Place.LocalPosition);
        // Now at 0.75, halfway through the second move, so Y is half of 20.
        Stage.Run(seconds: 0.5f);
        Assert.Equal(10, Place.LocalPosition.Y, 3);
        Stage.Run(seconds: 1);

        Assert.Equal(["large at 0.80", "called at 1.50", "done at 1.50"], _notes);
        Assert.Equal(new Vector2(10, 20), Place.LocalPosition);
        Assert.Equal(3, Place.LocalScale.X);
    }

    [Fact]
    public void Loops_begin_anew_and_call_each_time()
    {
        // A round lasts 0.2 and two rounds end at 0.4. The callback hangs on the inner turn, not
        // on the loop, and therefore sounds once a round.
        Tweens.Sequence(
            Tweens.Rotate(Place, 15, 0.1f).Ease(Ease.Linear),
            Tweens.Rotate(Place, -15, 0.1f).Ease(Ease.Linear).OnDone(() => Note("shaken"))).Loop(2);

        Stage.Run(seconds: 0.25f);
        // At 0.25 the second round is halfway through its first turn. 7.5 lies between 0 and 15,
        // so the round began from the first start value; going on from -15 would give 0 here.
        Assert.Equal(7.5f, Place.LocalRotation, 2);
        Stage.Run(seconds: 0.25f);

        Assert.Equal(-15, Place.LocalRotation, 3);
        Assert.Equal(["shaken at 0.20", "shaken at 0.40"], _notes);
    }

    [Fact]
    public void Back_and_forth_goes_on_until_it_is_killed()
    {
        // One way takes 1 second, from 1 over 2 to 4, and the way back runs through the same
        // values in reverse. Eight samples half a second apart see two full trips.
        var pulse = Tweens.Sequence(
            Tweens.Scale(Place, 2, 0.5f).Ease(Ease.Linear),
            Tweens.Scale(Place, 4, 0.5f).Ease(Ease.Linear)).BackAndForth();

        var seen = new List<float>();
        for (var i = 0; i < 8; i++)
        {
            Stage.Run(seconds: 0.5f);
            seen.Add(MathF.Round(Place.LocalScale.X, 2));
        }

        Assert.Equal([2, 4, 2, 1, 2, 4, 2, 1], seen);
        pulse.Kill();
        // Still running, it would be at 2 after this half second.
        Stage.Run(seconds: 0.5f);
        Assert.Equal(1, Place.LocalScale.X, 2);
    }

    [Fact]
    public void A_killed_tween_calls_nothing_more_unless_it_is_completed()
    {
        var dropped = Tweens.Value(0, 1, 1, _ => Note("step")).OnDone(() => Note("dropped"));
        var completed = Tweens.MoveLocal(Place, Vector2.One, 1).OnDone(() => Note("completed"));

        // Neither tween has seen a step yet. A plain kill leaves out both the step callback and
        // the end callback, while a completing kill sets the end value and calls at once, hence
        // the time 0.00.
        dropped.Kill();
        completed.Kill(complete: true);
        Stage.Run(seconds: 2);

        Assert.Equal(["completed at 0.00"], _notes);
        Assert.Equal(Vector2.One, Place.LocalPosition);
    }

    [Fact]
    public void An_old_handle_does_nothing_to_the_tween_that_took_its_place()
    {
        var old = Tweens.Scale(Place, 2, 0.1f);
        // The state object is used again for the next tween, which the check for the same instance
        // makes sure of. Without that reuse the rest of the test would prove nothing.
        var state = old.State;
        Stage.Run(seconds: 0.2f);
        var next = Tweens.Scale(Place, 3, 0.1f);
        Assert.Same(state, next.State);

        // Each of these calls would show if it reached the new tween: killed, paused or delayed by
        // 5 seconds, it could not be at 3 after 0.2 seconds.
        old.Kill();
        old.Pause();
        old.Delay(5);
        Stage.Run(seconds: 0.2f);

        Assert.Equal(3, Place.LocalScale.X);
        Assert.False(old.IsRunning);
    }

    [Fact]
    public void Tweens_end_with_what_they_change_or_with_their_owner()
    {
        var owner = _test.Add<Owner>();
        var coins = new[] { new SceneObject(Stage, "Coin"), new SceneObject(Stage, "Coin") };
        Tweens.Scale(Place, 2, 1).OnDone(() => Note("thing"));
        // A pause changes no object, so it has to be tied to an owner by hand to end with one.
        Tweens.Pause(1).OwnedBy(owner).OnDone(() => Note("owner"));
        // The call itself touches nothing of the destroyed object, yet it must not sound, because
        // the sequence it belongs to ends as a whole.
        Tweens.Sequence(Tweens.Scale(Place, 2, 1), Tweens.Call(() => Note("sequence")));
        Tweens.Together(Tweens.Scale(coins[0].Transform, 2, 1), Tweens.Scale(coins[1].Transform, 2, 1)).OnDone(() => Note("coins"));

        Stage.Run(seconds: 0.5f);
        _thing.Destroy();
        owner.Destroy();
        coins[0].Destroy();
        Stage.Run(seconds: 1);

        Assert.Equal(["coins at 1.00"], _notes); // one coin is still there
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void An_owner_kills_its_tweens_all_or_by_name()
    {
        // The tweens are started on the transform but killed through its object. With a name only
        // the match ends, so the turn still reaches 90; without a name the later turn ends too.
        Tweens.Scale(Place, 2, 0.1f).Named("scale");
        Tweens.Rotate(Place, 90, 0.1f);
        Tweens.Kill(_thing, "scale");
        Stage.Run(seconds: 0.2f);
        Assert.Equal(1, Place.LocalScale.X);
        Assert.Equal(90, Place.LocalRotation);

        Tweens.Rotate(Place, 0, 0.1f);
        Tweens.Kill(_thing);
        Stage.Run(seconds: 0.2f);
        Assert.Equal(90, Place.LocalRotation);
    }

    [Fact]
    public void A_kept_sequence_is_played_again_from_where_it_first_began()
    {
        // Keeping the sequence leaves its handle usable after the end, which the rewind and the
        // restart below depend on.
        var hop = Tweens.Sequence(
            Tweens.MoveLocal(Place, new Vector2(0, 9), 0.2f),
            Tweens.MoveLocal(Place, new Vector2(5, 0), 0.2f)).Keep().OnDone(() => Note("hop"));
        Stage.Run(seconds: 1);
        Assert.Equal(new Vector2(5, 0), Place.LocalPosition);

        // Rewinding goes back to the start and does not play: a full second later the object is
        // still at zero and no second note has been written.
        hop.Rewind();
        Stage.Run(seconds: 1);
        Assert.Equal(Vector2.Zero, Place.LocalPosition);

        // It is 2.00 now, so the first leg ends at 2.20 with Y at 9 and the second note comes at
        // 2.40.
        hop.Restart();
        Stage.Run(seconds: 0.2f);
        Assert.Equal(9, Place.LocalPosition.Y, 3);
        Stage.Run(seconds: 1);
        Assert.Equal(["hop at 0.40", "hop at 2.40"], _notes);
    }

    [Fact]
    public void Work_goes_on_after_an_awaited_tween_but_not_after_a_killed_one()
    {
        var killed = Tweens.Pause(0.2f);
        Stage.Begin(() => Await(Tweens.Scale(Place, 2, 0.2f), "first"));
        Stage.Begin(() => Await(killed, "second"));
        Stage.Run(seconds: 0.1f);
        // The kill falls between two steps, at 0.10. The waiting code hears of it in the next
        // step, at 7/60 of a second, which is written as 0.12.
        killed.Kill();
        Stage.Run(seconds: 0.5f);

        Assert.Equal(["second cancelled at 0.12", "first at 0.20"], _notes);
        Assert.Empty(_test.Errors);

        async Task Await(Tween tween, string name)
        {
            try
            {
                await tween.WhenDone;
                Note(name);
            }
            catch (OperationCanceledException)
            {
                Note(name + " cancelled");
                // Thrown on, so that the task itself ends as cancelled. The stage must not count
                // that as an error, which the check for no errors confirms.
                throw;
            }
        }
    }

    [Fact]
    public void A_path_passes_through_its_points_at_an_even_speed()
    {
        // The two parts are about 1.4 and 9.1 long. Giving each the same time would make the
        // second several times faster, so time has to be shared out by length.
        Tweens.MoveAlong(Place, [new Vector2(1, 1), new Vector2(10, 0)], 1);
        var (last, nearest) = (Vector2.Zero, float.MaxValue);
        var steps = new List<float>();
        // Sixty steps make up the one second, so the last one lands on the end. A step more would
        // add a distance of zero and spoil the smallest value.
        for (var i = 0; i < 60; i++)
        {
            Stage.Step();
            steps.Add(Vector2.Distance(Place.Position, last));
            nearest = MathF.Min(nearest, Vector2.Distance(Place.Position, new Vector2(1, 1)));
            last = Place.Position;
        }

        Assert.Equal(new Vector2(10, 0), last);
        // A step covers about 0.17, so the nearest sample is at most about half of that from the
        // point, even on an exact path.
        Assert.True(nearest < 0.1f, $"missed the point by {nearest}");
        Assert.True(steps.Max() < steps.Min() * 1.1f, $"from {steps.Min()} to {steps.Max()} a step");
    }

    [Fact]
    public void A_knocked_body_is_held_by_walls()
    {
        // The wall's near side is at 3 - 0.5 = 2.5, so a circle of radius 0.5 is held at 2. The
        // free body passes above the wall, which reaches only to Y 2, and shows that the same
        // tween does arrive.
        var wall = new SceneObject(Stage, "Wall") { Transform = { LocalPosition = new Vector2(3, 0) } };
        wall.Add(new BoxCollider { Size = new Vector2(1, 4) });
        var body = _thing.Add<Body>();
        _thing.Add(new CircleCollider { Radius = 0.5f });
        var free = new SceneObject(Stage, "Free") { Transform = { LocalPosition = new Vector2(0, 9) } }.Add<Body>();

        Tweens.Move(body, new Vector2(5, 0), 0.2f);
        Tweens.Move(free, new Vector2(5, 9), 0.2f);
        Stage.Run(seconds: 0.5f);

        Assert.InRange(Place.Position.X, 1.5f, 2.05f);
        Assert.Equal(5, free.Transform.Position.X, 3);
    }

    [Fact]
    public void A_punch_settles_at_the_old_size()
    {
        Place.LocalScale = new Vector2(2, 1);
        Tweens.PunchScale(Place, new Vector2(0.4f), 0.6f);
        Stage.Run(seconds: 0.2f);
        // A third of the way through, the punch stands at its full 0.4 above the old 2. The size
        // at the end is compared without tolerance, so no remainder may be left.
        Assert.Equal(2.4f, Place.LocalScale.X, 2);
        Stage.Run(seconds: 0.5f);
        Assert.Equal(new Vector2(2, 1), Place.LocalScale);
    }

    [Fact]
    public void A_failing_call_ends_its_own_tween_only()
    {
        Tweens.Value(0, 1, 1, _ => throw new InvalidOperationException("broken"));
        Tweens.Scale(Place, 2, 0.1f);
        Stage.Run(seconds: 0.2f);

        // The callback would run on each step of the 0.2 seconds, so a single error means that the
        // first throw ended its tween.
        Assert.Single(_test.Errors);
        Assert.Equal(2, Place.LocalScale.X);
    }

    [Fact]
    public void Starting_and_moving_makes_no_garbage_once_warm()
    {
        void Pop()
        {
            // The static lambdas capture nothing and get the object handed in as an argument, so
            // starting the tweens allocates no closures that would count as garbage.
            var both = Tweens.Together(Tweens.MoveLocal(Place, Vector2.One, 0.3f), Tweens.Value(_thing, 0, 1, 0.3f, static (_, _) => { }));
            Tweens.Sequence(Tweens.Scale(Place, 1, 0.1f), both).OnDone(_thing, static _ => { });
            Tweens.MoveAlong(Place, [Vector2.One, Vector2.Zero], 0.2f);
            Stage.Step();
        }

        // The longest of these runs for 0.4 seconds, or 24 steps. After 200 rounds as many end as
        // begin, and the pools have stopped growing before the measuring starts.
        for (var i = 0; i < 200; i++)
            Pop();

        Assert.Equal(0, Garbage.Of(200, Pop));
    }

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// The invariant culture keeps the decimal point, so the expected texts match on any machine.
    /// Game time stands still while the clock's scale is 0.
    /// </summary>
    private void Note(string what) => _notes.Add(FormattableString.Invariant($"{what} at {Stage.Clock.GameTime:0.00}"));

    private sealed class Owner : Component;
}
