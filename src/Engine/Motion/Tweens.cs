using System.Numerics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Motion;

/// <summary>
/// Starts all that changes evenly over time and needs nobody to look after it: places, sizes, colours, any number. A tween begins
/// where its thing stands at its first step, and ends with the thing.
/// </summary>
public sealed class Tweens
{
    private readonly Clock _clock;
    private readonly Log _log;
    private readonly SynchronizationContext _context;
    private readonly List<TweenState> _running = [];
    private readonly Stack<TweenState> _resting = new();

    internal Tweens(Clock clock, Log log, SynchronizationContext context)
    {
        _clock = clock;
        _log = log;
        _context = context;
    }

    public Tween Move(Transform transform, Vector2 to, float seconds) =>
        Start(TweenProperty.Position, transform, transform.Object, TweenProperty.Pack(to), seconds);

    /// <summary>Moves a body in the steps of the physics, where walls can hold it: for knocks and pulls.</summary>
    public Tween Move(Body body, Vector2 to, float seconds) =>
        Start(TweenProperty.BodyPosition, body, body, TweenProperty.Pack(to), seconds);

    /// <summary>Moves within the parent.</summary>
    public Tween MoveLocal(Transform transform, Vector2 to, float seconds) =>
        Start(TweenProperty.LocalPosition, transform, transform.Object, TweenProperty.Pack(to), seconds);

    /// <summary>Moves at an even speed along a smooth curve from where it is through all points.</summary>
    public Tween MoveAlong(Transform transform, ReadOnlySpan<Vector2> points, float seconds)
    {
        var tween = Start(TweenProperty.Position, transform, transform.Object, default, seconds);
        (tween.State!.Path ??= new SmoothPath()).SetPoints(points);
        tween.State.FollowsPath = true;
        return tween.Ease(Ease.Linear);
    }

    /// <summary>Turns within the parent to an angle in degrees, through all numbers between: 720 is two turns from 0.</summary>
    public Tween Rotate(Transform transform, float to, float seconds) =>
        Start(TweenProperty.Rotation, transform, transform.Object, new Vector4(to), seconds);

    public Tween Scale(Transform transform, float to, float seconds) => Scale(transform, new Vector2(to), seconds);

    public Tween Scale(Transform transform, Vector2 to, float seconds) =>
        Start(TweenProperty.Scale, transform, transform.Object, TweenProperty.Pack(to), seconds);

    /// <summary>Swells by so much and settles at the old size.</summary>
    public Tween PunchScale(Transform transform, Vector2 by, float seconds)
    {
        var tween = Scale(transform, by, seconds);
        tween.State!.IsRelative = true;
        return tween.Ease(Ease.Punch);
    }

    public Tween Tint(ITinted thing, Color to, float seconds) =>
        Start(TweenProperty.Tint, thing, thing as IMortal, TweenProperty.Pack(to), seconds);

    /// <summary>Changes the alpha of its tint and leaves the rest alone.</summary>
    public Tween Fade(ITinted thing, float to, float seconds) =>
        Start(TweenProperty.TintAlpha, thing, thing as IMortal, new Vector4(to), seconds);

    public Tween Fade(IFaded thing, float to, float seconds) =>
        Start(TweenProperty.Alpha, thing, thing as IMortal, new Vector4(to), seconds);

    /// <summary>Any number: it goes to <paramref name="apply"/> at each step.</summary>
    public Tween Value(float from, float to, float seconds, Action<float> apply) =>
        Value(apply, from, to, seconds, static (apply, value) => apply(value));

    /// <summary>The same for a number of something, without garbage: the call can be a static one.</summary>
    public Tween Value<T>(T about, float from, float to, float seconds, Action<T, float> apply) where T : class
    {
        var tween = Start(TweenProperty.Call<T>.Instance, about, about as IMortal, new Vector4(to), seconds);
        tween.State!.Apply = apply;
        tween.State.SetFrom(new Vector4(from));
        return tween;
    }

    // Several together

    /// <summary>One after another.</summary>
    public Tween Sequence(params ReadOnlySpan<Tween> parts)
    {
        var whole = Take();
        foreach (var part in parts)
            whole.Add(Require(part), begin: whole.Duration);
        return new Tween(whole);
    }

    /// <summary>Side by side; the last one to end ends the whole.</summary>
    public Tween Together(params ReadOnlySpan<Tween> parts)
    {
        var whole = Take();
        foreach (var part in parts)
            whole.Add(Require(part), begin: 0);
        return new Tween(whole);
    }

    /// <summary>
    /// Does nothing for so long: a gap in a sequence, or with <see cref="Tween.OnDone(Action)"/> a call to be made later.
    /// </summary>
    public Tween Pause(float seconds)
    {
        var state = Take();
        state.Duration = seconds;
        return new Tween(state);
    }

    /// <summary>A call in a sequence.</summary>
    public Tween Call(Action call) => Pause(0).OnDone(call);

    /// <summary>Kills all tweens that change this object or component, or that it owns; with a name only those called so.</summary>
    public void Kill(IMortal owner, string? name = null, bool complete = false)
    {
        for (var i = _running.Count - 1; i >= 0; i--)
            Kill(_running[i], owner, name, complete);
    }

    internal void Step()
    {
        var count = _running.Count; // what is started by a call now moves from the next step on
        for (var i = 0; i < count; i++)
        {
            if (_running[i] is { IsDead: false, IsPart: false } state)
                Advance(state);
        }

        Sweep();
    }

    private static TweenState Require(Tween part) =>
        part.State ?? throw new ArgumentException("a tween that has ended can't be part of another");

    private static void Kill(TweenState state, IMortal owner, string? name, bool complete)
    {
        if (state.IsDead)
            return;
        if (state.BelongsTo(owner) && (name == null || state.Name == name))
        {
            new Tween(state).Kill(complete);
            return;
        }

        foreach (var part in state.Parts)
            Kill(part, owner, name, complete);
    }

    private Tween Start(TweenProperty property, object target, IMortal? subject, Vector4 to, float seconds)
    {
        var state = Take();
        state.Property = property;
        state.Target = target;
        state.Subject = subject;
        state.To = to;
        state.Duration = seconds;
        return new Tween(state);
    }

    private TweenState Take()
    {
        var state = _resting.TryPop(out var rested) ? rested : new TweenState();
        _running.Add(state);
        return state;
    }

    private void Advance(TweenState state)
    {
        try
        {
            if (state.IsOrphan())
            {
                state.Die(isKilled: true);
                return;
            }

            var seconds = state.IsReal ? _clock.RealDelta : _clock.GameDelta;
            if (state.IsPaused || state.IsAtEnd || seconds == 0)
                return;
            state.Advance(seconds);
            if (!state.IsAtEnd || state.IsDead)
                return;
            ResumeAwaiting(state);
            if (!state.IsKept)
                state.Die(isKilled: false);
        }
        catch (Exception fault)
        {
            _log.Error($"A tween of {state.Owner ?? state.Subject} failed and was ended", fault);
            if (!state.IsDead)
                state.Die(isKilled: true);
        }
    }

    /// <summary>Takes out the dead, and those that a sequence now looks after.</summary>
    private void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < _running.Count; i++)
        {
            var state = _running[i];
            if (state.IsPart)
                continue;
            if (state.IsDead)
                Rest(state);
            else
                _running[kept++] = state;
        }

        _running.RemoveRange(kept, _running.Count - kept);
    }

    private void Rest(TweenState state)
    {
        ResumeAwaiting(state);
        foreach (var part in state.Parts)
            Rest(part);
        state.Clear();
        _resting.Push(state);
    }

    private void ResumeAwaiting(TweenState state)
    {
        if (state.Awaiting is not { } awaiting)
            return;
        state.Awaiting = null;
        _context.Post(static awaiting => ((Action)awaiting!)(), awaiting);
    }
}
