/*
 * Turns the engine's life-cycle hooks into Cpn hooks for subclasses, and ties two optional
 * updates, tweens and timers to the component's life. Waking registers the wanted updates with the
 * scheduler and then calls CpnAwake; destruction ends tweens, updates and timers before it calls
 * CpnDestroy. The engine hooks are sealed, so a subclass can't lose this work by leaving out a
 * base call.
 */
using Gloamfield.Engine.Motion;
using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Framework;

/// <summary>
/// A component with timers of its own. They go on while its object is inactive, but it then hears nothing; everything ends
/// with the object.
/// </summary>
public abstract class ComponentBase : Component, IUpdate
{
    private readonly TweenList _autoKillList = new();
    private readonly CallbackQueue _schedulerCallback = new();
    private SchedulerHandle _update1SHandle;
    private SchedulerHandle _updateEveryFrameHandle;

    public Transform TF => Transform;

    public virtual bool IsEnableUpdate1S() => false;

    public virtual bool IsEnableUpdateEveryFrame() => false;

    public virtual void OnUpdate1S(float elapseSeconds) { }

    public virtual void OnUpdateEveryFrame(float elapseSeconds) { }

    /// <summary>The tween ends with this component.</summary>
    public void AutoKillTweener(Tween tween) => _autoKillList.Add(tween);

    /// <summary>
    /// Timers go into this component's own queue, so Unbind can end them all without knowing their
    /// handles.
    /// </summary>
    public SchedulerHandle SchedulerTrigger(float interval, Action<float> callback, uint times = 1, bool immediately = false) =>
        _schedulerCallback.Add(interval, this, callback, times, immediately);

    public void UnschedulerTrigger(SchedulerHandle callback) => _schedulerCallback.Remove(callback);

    protected virtual void CpnAwake() { }

    protected virtual void CpnStart() { }

    protected virtual void CpnEnable() { }

    protected virtual void CpnDisable() { }

    protected virtual void CpnDestroy() { }

    protected sealed override void OnWoken()
    {
        Bind();
        CpnAwake();
    }

    protected sealed override void OnStarted() => CpnStart();

    protected sealed override void OnEnabled() => CpnEnable();

    protected sealed override void OnDisabled() => CpnDisable();

    protected sealed override void OnDestroyed()
    {
        _autoKillList.KillAll();
        Unbind();
        CpnDestroy();
    }

    private void Bind()
    {
        // Only waking calls this, so a component that wakes without a scheduler gets neither
        // update later on.
        if (ClientEntry.Scheduler is not { } scheduler)
            return;
        // Asked before CpnAwake runs, so the answer must not depend on anything that CpnAwake sets
        // up.
        if (IsEnableUpdate1S())
            _update1SHandle = scheduler.SchedulerEveryFrame(1, this, Update1S, immediately: true, unscaleTime: false);
        if (IsEnableUpdateEveryFrame())
            _updateEveryFrameHandle = scheduler.SchedulerEveryFrame(0, this, UpdateEveryFrame, immediately: true, unscaleTime: false);
    }

    private void Unbind()
    {
        ClientEntry.Scheduler?.Unscheduler(_update1SHandle);
        ClientEntry.Scheduler?.Unscheduler(_updateEveryFrameHandle);
        _schedulerCallback.RemoveAll();
    }

    private void Update1S(float seconds)
    {
        // The registration outlasts a switch-off, so the object is tested at each call; a call
        // that comes while it is inactive is dropped, not kept for later.
        if (Object.IsActiveInScene)
            OnUpdate1S(seconds);
    }

    private void UpdateEveryFrame(float seconds)
    {
        if (Object.IsActiveInScene)
            OnUpdateEveryFrame(seconds);
    }
}
