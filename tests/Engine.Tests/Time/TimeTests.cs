/*
 * Checks the stage's clock, its routines and its handling of awaited work by running a stage
 * without a window. A single Worker component, added in the constructor, counts physics steps and
 * owns the routines that the tests start. Time moves just when a test calls Stage.Step or
 * Stage.Run, so the results do not depend on how fast the machine is, except where a test waits
 * for another thread.
 */
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Tests.Time;

public sealed class TimeTests : IDisposable
{
    private readonly TestStage _test = new();
    private readonly Worker _worker;

    public TimeTests() => _worker = _test.Add<Worker>();

    private Stage Stage => _test.Stage;

    [Theory]
    [InlineData(1f, 60, 50)]
    [InlineData(0f, 0, 0)]
    [InlineData(2f, 120, 100)]
    public void Game_time_and_physics_follow_the_scale(float scale, int sixtieths, int physicsSteps)
    {
        // The scale changes how much game time passes in one real second: at 2 it is 120 sixtieths
        // and 100 physics steps, at 0 neither moves. Real time stays at 1.
        Stage.Clock.Scale = scale;

        Stage.Run(seconds: 1);

        Assert.Equal(sixtieths / 60.0, Stage.Clock.GameTime, 3);
        Assert.Equal(1, Stage.Clock.RealTime, 3);
        Assert.Equal(physicsSteps, _worker.PhysicsSteps);
    }

    [Fact]
    public void Routines_wait_for_what_they_name()
    {
        var notes = new List<string>();
        var first = _worker.StartRoutine(First());
        _worker.StartRoutine(Second());
        // With game time standing still, First hangs in its half second while Second's real wait
        // runs out.
        Stage.Clock.Scale = 0;
        Stage.Run(seconds: 1);
        Assert.Equal(["begun", "real"], notes);

        Stage.Clock.Scale = 1;
        // 0.4 seconds of game time are short of the 0.5 awaited; the next 0.2 pass it, and Second,
        // which waits for First to finish, follows within the same run.
        Stage.Run(seconds: 0.4f);
        Assert.Equal(["begun", "real"], notes);
        Stage.Run(seconds: 0.2f);
        Assert.Equal(["begun", "real", "game", "other"], notes);

        IEnumerator<Wait> First()
        {
            notes.Add("begun");
            yield return Wait.Seconds(0.5f);
            notes.Add("game");
        }

        IEnumerator<Wait> Second()
        {
            yield return Wait.RealSeconds(0.5f);
            notes.Add("real");
            yield return Wait.For(first);
            notes.Add("other");
        }
    }

    [Fact]
    public void Routines_end_with_their_object()
    {
        var turns = 0;
        var routine = _worker.StartRoutine(Endless());
        Stage.Step();
        _worker.Object.Active = false;
        Stage.Step();

        Assert.True(routine.IsFinished);
        // One turn comes from starting the routine and one from the first step; the step after the
        // switch-off adds none.
        Assert.Equal(2, turns);

        IEnumerator<Wait> Endless()
        {
            while (true)
            {
                turns++;
                yield return Wait.NextStep;
            }
        }
    }

    [Fact]
    public void A_routine_that_switches_its_object_off_at_once_ends_too()
    {
        var turns = 0;
        var routine = _worker.StartRoutine(Work());
        Stage.Step();

        Assert.True(routine.IsFinished);
        Assert.Equal(1, turns);

        IEnumerator<Wait> Work()
        {
            // Switching off does not interrupt code that is already running: it goes on to its
            // next yield, which makes the one turn counted.
            _worker.Object.Active = false;
            while (true)
            {
                turns++;
                yield return Wait.NextStep;
            }
        }
    }

    [Fact]
    public void Awaited_work_comes_back_between_steps()
    {
        var home = Environment.CurrentManagedThreadId;
        var cameBackOn = 0;
        using var done = new ManualResetEventSlim();
        Stage.Begin(async () =>
        {
            // The gate holds the work on another thread until the test opens it, so the step
            // before that cannot see it finished.
            await Task.Run(done.Wait);
            cameBackOn = Environment.CurrentManagedThreadId;
            throw new InvalidOperationException("reported");
        });
        Stage.Step();
        Assert.Equal(0, cameBackOn);

        done.Set();
        // The other thread needs an unknown time, so steps are repeated for up to 60,000 × 2 ms,
        // about two minutes, before the test gives up.
        for (var i = 0; i < 60_000 && cameBackOn == 0; i++)
        {
            Thread.Sleep(2);
            Stage.Step();
        }

        // What follows the await has to run inside Step on the test's own thread, and its
        // exception ends up in the error log instead of being thrown out of Step.
        Assert.Equal(home, cameBackOn);
        Assert.Contains(_test.Errors, error => error.Contains("reported"));
    }

    public void Dispose() => _test.Dispose();

    private sealed class Worker : Component
    {
        public int PhysicsSteps { get; private set; }

        protected internal override void OnPhysicsStep(float seconds) => PhysicsSteps++;
    }
}
