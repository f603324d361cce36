/*
 * Runs timers and component updates on the stage of a TestClient and counts the calls. Stage.Run
 * moves the clock on in steps of a sixtieth of a second, so the expected counts follow from the
 * seconds given. Timers are set with the test as their owner, or by a component, whose end also
 * ends its timers.
 */
using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Tests.Framework;

public sealed class SchedulerTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly List<float> _calls = [];

    private static SchedulerComponent Scheduler => ClientEntry.Scheduler!;

    [Theory]
    [InlineData(0.5f, 1u, false, 1)]
    [InlineData(0.5f, Callback.InvalidTimes, false, 4)]
    [InlineData(0.5f, Callback.InvalidTimes, true, 5)]
    [InlineData(0.5f, 3u, false, 3)]
    [InlineData(0f, Callback.InvalidTimes, false, 125)]
    public void Timers_run_as_often_as_asked(float interval, uint times, bool immediately, int expected)
    {
        // In 125 steps an interval of half a second ends four times, plus one run at the start if
        // asked; an interval of zero runs at each step.
        Scheduler.SchedulerTrigger(interval, this, _calls.Add, times, immediately);

        _client.Stage.Run(seconds: 125 / 60f); // a little more than two seconds: each run may come a step late

        Assert.Equal(expected, _calls.Count);
        // The run at the start counts here too, so it also has to report at least the interval.
        Assert.All(_calls, elapsed => Assert.True(elapsed >= interval));
    }

    [Fact]
    public void Real_time_goes_on_while_the_game_stands_still()
    {
        _client.Stage.Clock.Scale = 0;
        // Without a count a timer runs once, so a single 2 is expected, and no 1 while the scale
        // is zero.
        Scheduler.SchedulerTrigger(0.1f, this, _ => _calls.Add(1));
        Scheduler.SchedulerTrigger(0.1f, this, _ => _calls.Add(2), unscaleTime: true);

        _client.Stage.Run(seconds: 1);

        Assert.Equal([2], _calls);
    }

    [Fact]
    public void A_failing_timer_harms_no_other()
    {
        Scheduler.SchedulerTrigger(0.1f, this, _ => throw new InvalidOperationException("on purpose"), times: 2);
        Scheduler.SchedulerTrigger(0.1f, this, _calls.Add, times: 3);

        _client.Stage.Run(seconds: 1);

        Assert.Equal(3, _calls.Count);
        // The failing timer is called again after its first exception, and both are logged.
        Assert.Equal(2, _client.Errors.Count);
    }

    [Fact]
    public void An_old_handle_never_cancels_a_later_timer()
    {
        var old = Scheduler.SchedulerTrigger(0, this, _ => { });
        // The first timer has to be over before the second is set, so that its handle is dead when
        // used to cancel.
        _client.Stage.Run(seconds: 0.1f);
        Scheduler.SchedulerTrigger(0, this, _calls.Add);
        Assert.False(old.IsLive);

        Scheduler.Unscheduler(old);
        _client.Stage.Run(seconds: 0.1f);

        Assert.Single(_calls);
    }

    [Fact]
    public void Components_hear_nothing_while_switched_off_and_nothing_after_their_end()
    {
        var ticking = _client.Add<Ticking>();
        _client.Stage.Run(seconds: 0.5f);
        // The update for each second comes within the first half second already, not after a whole
        // one.
        Assert.Equal((1, 30), (ticking.Seconds, ticking.Frames));

        ticking.Object.Active = false;
        _client.Stage.Run(seconds: 1);
        Assert.Equal((1, 30), (ticking.Seconds, ticking.Frames));

        ticking.Object.Active = true;
        ticking.SchedulerTrigger(0.1f, _calls.Add);
        ticking.Object.Destroy();
        _client.Stage.Run(seconds: 1);
        Assert.Empty(_calls);
        Assert.Empty(_client.Errors);
    }

    public void Dispose() => _client.Dispose();

    private sealed class Ticking : ComponentBase
    {
        public int Seconds { get; private set; }

        public int Frames { get; private set; }

        public override bool IsEnableUpdate1S() => true;

        public override bool IsEnableUpdateEveryFrame() => true;

        public override void OnUpdate1S(float elapseSeconds) => Seconds++;

        public override void OnUpdateEveryFrame(float elapseSeconds) => Frames++;
    }
}
