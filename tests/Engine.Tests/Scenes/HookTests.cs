/*
 * Checks the life of components and scene objects: the order of the hooks, failures in them, and
 * objects that are made, destroyed or moved to another parent along the way. Tests build objects
 * on a TestStage, run it step by step and compare what small components at the end of the class
 * have noted. Those components each do one thing, such as noting, throwing or calling back, so
 * that a test can cause a situation in the middle of a step.
 */
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Scenes;

public sealed class HookTests : IDisposable
{
    private readonly TestStage _test = new();

    [Fact]
    public void Hooks_come_in_their_order()
    {
        // Under a parent that is off, the child does not even hear "woken" when the stage steps.
        var parent = new SceneObject(_test.Stage, "Parent") { Active = false };
        var recorder = new SceneObject(_test.Stage, "Child", parent).Add<Recorder>();
        _test.Stage.Step();
        Assert.Empty(recorder.Heard);

        parent.Active = true;
        _test.Stage.Step();
        parent.Active = false;
        _test.Stage.Step();
        parent.Active = true;
        // Destroy only marks the object; it lives on until the next step, which still updates it
        // and then takes it away. DestroyNow, used further down, does not wait.
        recorder.Object.Destroy();
        Assert.True(recorder.IsAlive());
        _test.Stage.Step();

        Assert.False(recorder.IsAlive());
        Assert.False(recorder.Object.IsAlive());
        // "woken" and "started" come once in a life, so switching on again gives just "enabled"
        // before the next update.
        Assert.Equal("woken enabled started updated late disabled enabled updated late disabled destroyed",
            string.Join(' ', recorder.Heard));
    }

    [Fact]
    public void What_is_made_while_others_start_is_started_before_its_first_update()
    {
        var maker = _test.Add<Maker>("Maker");

        // A single step has to carry the new component through all five hooks, though it was added
        // while that step was starting others.
        _test.Stage.Step();

        Assert.Equal(["woken", "enabled", "started", "updated", "late"], maker.Made!.Heard);
    }

    [Fact]
    public void One_failure_stops_nobody_else()
    {
        _test.Add<Failing>("Bad");
        var good = _test.Add<Recorder>("Good");

        _test.Stage.Step();
        _test.Stage.Step();

        // The failing component is not switched off after its first throw: it fails in both steps,
        // which gives the two errors, and the other is updated both times.
        Assert.Equal(2, good.Heard.Count(heard => heard == "updated"));
        Assert.Equal(2, _test.Errors.Count);
        Assert.Contains("Failing of Bad", _test.Errors[0]);
    }

    [Fact]
    public void Objects_may_come_and_go_while_others_are_updated()
    {
        var recorders = Enumerable.Range(0, 20).Select(i => _test.Add<Recorder>($"{i}")).ToArray();
        var killer = _test.Add<Calling>();
        // Takes ten of twenty objects out of the middle of a running update and puts one in. It
        // clears itself, so this happens in the first step only.
        killer.Action = () =>
        {
            foreach (var recorder in recorders.Where((_, i) => i % 2 == 0))
                recorder.Object.DestroyNow();
            _test.Add<Recorder>("New");
            killer.Action = null;
        };

        for (var i = 0; i < 3; i++)
            _test.Stage.Step();

        // The odd ones must be neither skipped nor updated twice as the others vanish around them,
        // so three steps give three updates. The new one starts with the step after its making and
        // gets two.
        Assert.All(recorders.Where((_, i) => i % 2 == 1), recorder => Assert.Equal(3, recorder.Heard.Count(heard => heard == "updated")));
        Assert.Equal(2, _test.Stage.FindByName("New")!.Get<Recorder>()!.Heard.Count(heard => heard == "updated"));
        Assert.Empty(_test.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // at the top, where the end of the stage destroys them
    public void Who_is_destroyed_may_take_neighbours_along(bool haveParent)
    {
        var parent = haveParent ? new SceneObject(_test.Stage, "Parent") : null;
        var things = Enumerable.Range(0, 4).Select(i => new SceneObject(_test.Stage, $"{i}", parent)).ToArray();
        var heard = new List<string>();
        // Noting the name is subscribed first, so a thing is in the list before its later handlers
        // take others along.
        foreach (var thing in things)
            thing.Destroyed += () => heard.Add(thing.Name);
        things[3].Destroyed += things[0].DestroyNow;
        things[3].Destroyed += things[2].DestroyNow;

        if (parent == null)
            _test.Stage.Dispose();
        else
            parent.DestroyNow();

        // Destruction begins with the last, "3", whose handlers take "0" and "2" with it. That
        // leaves "1", and no name may appear twice although the walk has yet to pass the places of
        // the others.
        Assert.Equal(["3", "0", "2", "1"], heard);
    }

    [Fact]
    public void Moving_to_another_parent_keeps_the_place_and_follows_its_switch()
    {
        var home = new SceneObject(_test.Stage, "Home")
        {
            Transform = { LocalPosition = new(10, 0), LocalRotation = 90, LocalScale = new(2) },
        };
        var child = _test.Add<Recorder>("Child").Object;
        child.Transform.Position = new(10, 6);

        child.SetParent(home);

        // From home the child is at (0, 6). Turning back by 90 degrees gives (6, 0), and halving
        // for the scale of 2 gives 3.
        Assert.Equal(3, child.Transform.LocalPosition.X, 4);
        Assert.Equal(10, child.Transform.Position.X, 4);
        Assert.Equal(6, child.Transform.Position.Y, 4);
        Assert.Equal(0, child.Transform.Rotation, 4);
        home.Transform.Position = new(0, 0);
        Assert.Equal(0, child.Transform.Position.X, 4);
        // The child's own switch is not touched; it is off in the scene because its parent is.
        home.Active = false;
        Assert.False(child.IsActiveInScene);
        // A parent below its own child would close a ring, so this is refused.
        Assert.Throws<InvalidOperationException>(() => home.SetParent(child));
    }

    [Fact]
    public void A_thousand_updates_leave_no_garbage()
    {
        for (var i = 0; i < 1000; i++)
            _test.Add<Counting>();
        // Warming up: what is allocated once at the beginning must not count in the measurement.
        for (var i = 0; i < 100; i++)
            _test.Stage.Step();

        Assert.Equal(0, Garbage.Of(100, _test.Stage.Step));
    }

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// Writes down each hook as it is called, so the list is the order of calls. It stays readable
    /// after the component is destroyed.
    /// </summary>
    private sealed class Recorder : Component
    {
        public List<string> Heard { get; } = [];

        protected internal override void OnWoken() => Heard.Add("woken");

        protected internal override void OnEnabled() => Heard.Add("enabled");

        protected internal override void OnStarted() => Heard.Add("started");

        protected internal override void OnUpdated(float seconds) => Heard.Add("updated");

        protected internal override void OnLateUpdated(float seconds) => Heard.Add("late");

        protected internal override void OnDisabled() => Heard.Add("disabled");

        protected internal override void OnDestroyed() => Heard.Add("destroyed");
    }

    private sealed class Maker : Component
    {
        public Recorder? Made { get; private set; }

        protected internal override void OnStarted() => Made = Object.Add<Recorder>();
    }

    private sealed class Failing : Component
    {
        protected internal override void OnUpdated(float seconds) => throw new InvalidOperationException("on purpose");
    }

    private sealed class Calling : Component
    {
        public Action? Action { get; set; }

        /// <summary>
        /// The delegate is read once before the call, so an action may set Action to null while it
        /// runs.
        /// </summary>
        protected internal override void OnUpdated(float seconds) => Action?.Invoke();
    }

    /// <summary>
    /// Adds to a number instead of a list, because a growing list would itself allocate and spoil
    /// the measurement.
    /// </summary>
    private sealed class Counting : Component
    {
        public float Seconds { get; private set; }

        protected internal override void OnUpdated(float seconds) => Seconds += seconds;
    }
}
