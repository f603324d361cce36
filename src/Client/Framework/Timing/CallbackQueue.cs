using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Framework;

/// <summary>The timers of one owner, which it can cancel all at once.</summary>
public sealed class CallbackQueue
{
    private readonly List<SchedulerHandle> _list = [];

    public SchedulerHandle Add(float interval, object owner, Action<float> callback, uint times = 1, bool immediately = false)
    {
        if (ClientEntry.Scheduler is not { } scheduler)
            return default;
        if (_list.Count == _list.Capacity)
            _list.RemoveAll(static handle => !handle.IsLive); // one-shot timers come by the hundred and end by themselves
        var added = scheduler.SchedulerTrigger(interval, owner, callback, times, immediately);
        _list.Add(added);
        return added;
    }

    public void Remove(SchedulerHandle handle)
    {
        ClientEntry.Scheduler?.Unscheduler(handle);
        _list.Remove(handle);
    }

    public void RemoveAll()
    {
        foreach (var handle in _list)
            ClientEntry.Scheduler?.Unscheduler(handle);
        _list.Clear();
    }
}
