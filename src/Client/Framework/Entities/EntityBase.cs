/*
 * Ties two optional updates to the showing of an entity. OnShow registers the one-second update
 * with the scheduler and OnHide cancels it, while the update of every frame is passed on from
 * OnUpdate. Subclasses that override these three must call the base, or the updates are lost or
 * outlive the showing.
 */
using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Framework;

/// <summary>Base of scenes and of everything in them that the game shows and hides.</summary>
public abstract class EntityBase : EntityLogic, IUpdate
{
    private SchedulerHandle _onUpdate1SHandle;

    public virtual bool IsEnableUpdate1S() => false;

    public virtual bool IsEnableUpdateEveryFrame() => false;

    public virtual void OnUpdate1S(float elapseSeconds) { }

    public virtual void OnUpdateEveryFrame(float elapseSeconds) { }

    protected internal override void OnShow(object? userData)
    {
        if (IsEnableUpdate1S())
            _onUpdate1SHandle = ClientEntry.Scheduler!.SchedulerEveryFrame(1, this, OnUpdate1S, immediately: true, unscaleTime: false);
    }

    protected internal override void OnHide(bool isShutdown, object? userData) => ClientEntry.Scheduler?.Unscheduler(_onUpdate1SHandle);

    protected internal override void OnUpdate(float elapseSeconds, float realElapseSeconds)
    {
        // Asked anew at each step, so the answer may change while the entity is shown.
        if (IsEnableUpdateEveryFrame())
            OnUpdateEveryFrame(elapseSeconds);
    }
}
