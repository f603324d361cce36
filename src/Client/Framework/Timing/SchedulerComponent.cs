namespace Gloamfield.Client.Framework;

/// <summary>All timed work of the client: repeating timers and delayed calls.</summary>
public sealed partial class SchedulerComponent : IClientComponent
{
    private readonly List<Callback> _live = [];
    private readonly List<Callback> _new = [];
    private readonly Stack<Callback> _spare = new();
    private uint _handleCount = 1;

    /// <summary>Calls <paramref name="callback"/> with the seconds since its last call, as long as its owner exists.</summary>
    /// <param name="times"><see cref="Callback.InvalidTimes"/> for ever.</param>
    /// <param name="immediately">The first call comes at the next step instead of after one interval.</param>
    public SchedulerHandle SchedulerTrigger(
        float interval, object owner, Action<float> callback, uint times = 1, bool immediately = false, bool unscaleTime = false)
    {
        var entry = Take(owner, callback);
        entry.Interval = interval;
        entry.Times = times;
        entry.CurTime = immediately ? interval : 0;
        entry.UseUnscaleTime = unscaleTime;
        return new SchedulerHandle(entry);
    }

    public SchedulerHandle SchedulerEveryFrame(float interval, object owner, Action<float> callback, bool immediately, bool unscaleTime) =>
        SchedulerTrigger(interval, owner, callback, Callback.InvalidTimes, immediately, unscaleTime);

    public void Unscheduler(SchedulerHandle handle)
    {
        if (handle.IsLive)
            handle.Entry!.IsDelete = true;
    }

    protected override void OnUpdated(float seconds)
    {
        // Callbacks may add and cancel timers: what is new waits for the next pass, what is cancelled is only marked.
        _live.AddRange(_new);
        _new.Clear();
        var realSeconds = Stage.Clock.RealDelta;
        foreach (var entry in _live)
        {
            if (!entry.IsDelete && entry.IsDue(entry.UseUnscaleTime ? realSeconds : seconds))
                Run(entry);
        }

        RemoveFinished();
    }

    private Callback Take(object owner, Action<float> callback)
    {
        var entry = _spare.TryPop(out var spare) ? spare : new Callback();
        entry.Begin(_handleCount++, owner, callback);
        _new.Add(entry);
        return entry;
    }

    private void Run(Callback entry)
    {
        if (!CommonLib.ObjectIsValid(entry.Owner))
        {
            entry.IsDelete = true;
            return;
        }

        var elapsed = entry.CurTime;
        entry.CurTime = 0;
        if (entry.Times != Callback.InvalidTimes && --entry.Times == 0)
            entry.IsDelete = true;
        try
        {
            entry.Action(elapsed);
        }
        catch (Exception fault)
        {
            Stage.Log.Error($"A timer of {entry.Owner} failed", fault);
        }
    }

    private void RemoveFinished()
    {
        var kept = 0;
        for (var i = 0; i < _live.Count; i++)
        {
            var entry = _live[i];
            if (entry.IsDelete)
            {
                entry.Clear();
                _spare.Push(entry);
            }
            else
            {
                _live[kept++] = entry;
            }
        }

        _live.RemoveRange(kept, _live.Count - kept);
    }
}
