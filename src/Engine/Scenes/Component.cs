using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Scenes;

/// <summary>
/// One ability of a scene object. The hooks come in this order: woken (once, when the object is first active), enabled, started
/// (before the first update), updated, late-updated, disabled, destroyed; a physics step has its own rate. Hooks that a class
/// does not override cost nothing.
/// </summary>
public abstract class Component : IMortal
{
    private bool _enabled = true;

    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    public Stage Stage => Object.Stage;

    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch; it works only while its object is active, too.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (Object is not null)
                RefreshWorking();
        }
    }

    /// <summary>Switched on, on an active object.</summary>
    public bool IsWorking { get; private set; }

    internal HookSet Hooks { get; set; } = null!;

    internal HookSlots Slots;

    internal bool HasRoutines { get; private set; }

    private bool IsWoken { get; set; }

    /// <summary>Starts work that goes on across steps; it ends with this component or when its object is switched off.</summary>
    public Routine StartRoutine(IEnumerator<Wait> work)
    {
        HasRoutines = true;
        return Stage.Routines.Start(this, work);
    }

    public void StopRoutines()
    {
        if (HasRoutines)
            Stage.Routines.StopAll(this);
        HasRoutines = false;
    }

    /// <summary>Removes the component at the end of the step.</summary>
    public void Destroy() => Stage.DestroyLater(this);

    public T? Get<T>() where T : class => Object.Get<T>();

    public override string ToString() => Object is null ? GetType().Name : $"{GetType().Name} of {Object}";

    protected internal virtual void OnWoken() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnStarted() { }

    /// <param name="seconds">Game time of this step; 0 while it stands still.</param>
    protected internal virtual void OnUpdated(float seconds) { }

    protected internal virtual void OnLateUpdated(float seconds) { }

    protected internal virtual void OnPhysicsStep(float seconds) { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>For the engine's own lists of components: <see cref="IsWorking"/> has changed.</summary>
    private protected virtual void OnSwitched() { }

    internal void Wake()
    {
        if (IsWoken || IsDestroyed)
            return;
        IsWoken = true;
        Stage.Guard(this, static component => component.OnWoken());
    }

    internal void RefreshWorking()
    {
        var works = _enabled && IsWoken && !IsDestroyed && Object.IsActiveInScene;
        if (works == IsWorking)
            return;
        IsWorking = works;
        if (works)
        {
            Stage.HookLists.Add(this);
            OnSwitched();
            Stage.Guard(this, static component => component.OnEnabled());
        }
        else
        {
            Stage.HookLists.Remove(this);
            OnSwitched();
            Stage.Guard(this, static component => component.OnDisabled());
        }
    }

    internal void DestroyNow()
    {
        if (IsDestroyed)
            return;
        _enabled = false;
        RefreshWorking();
        StopRoutines();
        IsDestroyed = true;
        if (IsWoken)
            Stage.Guard(this, static component => component.OnDestroyed());
        Object.Forget(this);
    }
}
