namespace Gloamfield.Engine.Motion;

/// <summary>
/// A hold on something that changes over time, made by <see cref="Tweens"/>. It moves from the next step on; all that says how is
/// set right after it was made. Once it has ended or was killed, holding it is harmless: every call does nothing.
/// </summary>
public readonly struct Tween
{
    private readonly TweenState? _state;
    private readonly int _version;

    internal Tween(TweenState state)
    {
        _state = state;
        _version = state.Version;
    }

    /// <summary>Neither at its end nor killed; pauses count as running.</summary>
    public bool IsRunning => State is { IsAtEnd: false };

    /// <summary>Ended before its time: whoever waits for it waits for nothing.</summary>
    internal bool WasKilled => _state != null && _state.KilledVersion == _version;

    internal TweenState? State => _state != null && _state.Version == _version ? _state : null;

    // How it moves

    public Tween Ease(Ease ease)
    {
        if (State is { } state)
            state.Ease = ease;
        return this;
    }

    /// <summary>Waits before it moves, and reads where it begins only then.</summary>
    public Tween Delay(float seconds)
    {
        if (State is { } state)
            state.Delay = seconds;
        return this;
    }

    /// <summary>Goes on while the game stands still, at the same speed always.</summary>
    public Tween InRealTime()
    {
        if (State is { } state)
            state.IsReal = true;
        return this;
    }

    /// <summary>Plays so many times, each from the start; for ever without a number.</summary>
    public Tween Loop(int times = TweenState.Endless)
    {
        if (State is { } state)
            state.Loops = Math.Max(1, times);
        return this;
    }

    /// <summary>Goes there and back so many times; for ever without a number.</summary>
    public Tween BackAndForth(int times = TweenState.Endless)
    {
        if (State is { } state)
        {
            state.TurnsBack = true;
            state.Loops = times == TweenState.Endless ? times : Math.Max(1, times) * 2;
        }

        return this;
    }

    /// <summary>Dies with this object or component, besides with what it changes.</summary>
    public Tween OwnedBy(IMortal owner)
    {
        if (State is { } state)
            state.Owner = owner;
        return this;
    }

    /// <summary>A name by which its owner can kill it.</summary>
    public Tween Named(string name)
    {
        if (State is { } state)
            state.Name = name;
        return this;
    }

    /// <summary>Stays when it has ended, to be started again, until it is killed or its owner goes.</summary>
    public Tween Keep()
    {
        if (State is { } state)
            state.IsKept = true;
        return this;
    }

    /// <summary>Called after each step that moved it.</summary>
    public Tween OnStep(Action call)
    {
        if (State is { } state)
            state.OnStep = Callback.To(call);
        return this;
    }

    /// <summary>Called when it has reached its end, after all loops.</summary>
    public Tween OnDone(Action call)
    {
        if (State is { } state)
            state.OnDone = Callback.To(call);
        return this;
    }

    /// <summary>The same without garbage: <paramref name="about"/> comes along, so the call can be a static one.</summary>
    public Tween OnDone<T>(T about, Action<T> call) where T : class
    {
        if (State is { } state)
            state.OnDone = Callback.To(about, call);
        return this;
    }

    // What happens to it

    public void Pause()
    {
        if (State is { } state)
            state.IsPaused = true;
    }

    public void Resume()
    {
        if (State is { } state)
            state.IsPaused = false;
    }

    /// <summary>Puts everything back to how it was when it began, and stays there.</summary>
    public void Rewind()
    {
        State?.GoToStart();
        Pause();
    }

    public void Restart()
    {
        State?.GoToStart();
        Resume();
    }

    /// <summary>Ends it. It calls nothing more, unless it is completed: then it jumps to its end first, if it has one.</summary>
    public void Kill(bool complete = false)
    {
        if (complete && State is { IsAtEnd: false, Loops: < TweenState.Endless } state)
            state.GoToEnd();
        State?.Die(isKilled: !complete);
    }

    /// <summary>To be awaited. Work that waits for a tween that is killed is cancelled.</summary>
    public TweenEnd WhenDone => new(this); // not the tween itself: the compiler would ask to await every one that is started
}
