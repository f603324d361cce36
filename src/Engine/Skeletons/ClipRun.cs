namespace Gloamfield.Engine.Skeletons;

/// <summary>A clip as it is played: where it is, what comes next and who wants to know.</summary>
internal sealed class ClipRun
{
    private Action<string>? _done;
    private (ClipPlan Clip, bool Loops)? _next;
    private int _changes; // tells whether a call that was made has started something else

    public ClipPlan? Clip { get; private set; }

    public float Time { get; set; }

    /// <summary>The time of the clip below, if this one goes over another.</summary>
    public float TimeBelow { get; private set; }

    public bool Loops { get; private set; }

    public bool IsDone => Clip == null || !Loops && Time >= Clip.Seconds;

    public void Play(ClipPlan clip, bool loops, Action<string>? done)
    {
        // Whoever runs, strikes and runs on keeps his stride.
        var below = Clip?.Over ?? Clip;
        var timeBelow = Clip?.Over != null ? TimeBelow : Time;
        Time = clip == Clip?.Over ? timeBelow : 0;
        TimeBelow = clip.Over != null && clip.Over == below ? timeBelow : 0;
        (Clip, Loops, _done, _next) = (clip, loops, done, null);
        _changes++;
    }

    /// <summary>Plays it when the current one has ended, or at the end of its loop.</summary>
    public void Queue(ClipPlan clip, bool loops)
    {
        if (IsDone)
            Play(clip, loops, null);
        else
            _next = (clip, loops);
    }

    public void Stop()
    {
        (Clip, _done, _next) = (null, null, null);
        _changes++;
    }

    /// <summary>Goes on, and calls for each event on the way and at each end.</summary>
    /// <returns>Whether another clip has taken over.</returns>
    public bool Advance(float seconds, Action<string>? happened)
    {
        if (Clip is not { } clip)
            return false;
        if (clip.Over is { } below)
            TimeBelow = (TimeBelow + seconds) % below.Seconds;

        var changes = _changes;
        while (!IsDone && seconds > 0)
        {
            var from = Time;
            Time = MathF.Min(from + seconds, clip.Seconds);
            seconds -= Time - from;
            var isAtEnd = Time >= clip.Seconds;
            foreach (var happening in clip.Events)
            {
                if (happening.At < from || happening.At >= Time && !isAtEnd)
                    continue;
                happened?.Invoke(happening.Name);
                if (_changes != changes)
                    return true;
            }

            if (!isAtEnd)
                break;
            _done?.Invoke(clip.Name);
            if (_changes != changes)
                return true;
            if (_next is { } next)
            {
                Play(next.Clip, next.Loops, null);
                return true;
            }

            if (Loops)
                Time = 0;
        }

        return false;
    }
}
