using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Framework;

/// <summary>An entity with timers that end when it is hidden: the next showing must not inherit them.</summary>
public abstract class LogicEntityBase : EntityBase
{
    private readonly CallbackQueue _schedulerCallback = new();

    public SchedulerHandle SchedulerTrigger(float interval, Action<float> callback, uint times = 1, bool immediately = false) =>
        _schedulerCallback.Add(interval, this, callback, times, immediately);

    public void UnschedulerTrigger(SchedulerHandle handle) => _schedulerCallback.Remove(handle);

    /// <summary>Cancels all timers.</summary>
    public void UnschedulerAll() => _schedulerCallback.RemoveAll();

    protected internal override void OnHide(bool isShutdown, object? userData)
    {
        base.OnHide(isShutdown, userData);
        UnschedulerAll();
    }
}
