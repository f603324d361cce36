namespace Gloamfield.Engine.Scenes;

/// <summary>A component's places in the lists of those that are called each step; 0 is none.</summary>
internal struct HookSlots
{
    public int Start, Update, LateUpdate, PhysicsStep;
    public bool IsStarted;
}

/// <summary>The working components of a stage, listed by the hooks that they have.</summary>
internal sealed class HookLists(Log log)
{
    private readonly List _starts = new();
    private readonly List _updates = new();
    private readonly List _lateUpdates = new();
    private readonly List _physicsSteps = new();

    public void Add(Component component)
    {
        var hooks = component.Hooks;
        ref var slots = ref component.Slots;
        if (hooks.Starts && !slots.IsStarted)
            slots.Start = _starts.Add(component);
        if (hooks.Updates)
            slots.Update = _updates.Add(component);
        if (hooks.LateUpdates)
            slots.LateUpdate = _lateUpdates.Add(component);
        if (hooks.StepsPhysics)
            slots.PhysicsStep = _physicsSteps.Add(component);
    }

    public void Remove(Component component)
    {
        ref var slots = ref component.Slots;
        _starts.Remove(ref slots.Start);
        _updates.Remove(ref slots.Update);
        _lateUpdates.Remove(ref slots.LateUpdate);
        _physicsSteps.Remove(ref slots.PhysicsStep);
    }

    /// <summary>Also starts what is made meanwhile, since that has its first update in this step.</summary>
    public void Start()
    {
        while (!_starts.IsEmpty)
        {
            _starts.Call(0, log, static (component, _) =>
            {
                component.Slots.IsStarted = true;
                component.OnStarted();
            });
            _starts.RemoveStarted();
            _starts.Close(static (component, slot) => component.Slots.Start = slot);
        }
    }

    public void Update(float seconds)
    {
        _updates.Call(seconds, log, static (component, seconds) => component.OnUpdated(seconds));
        _updates.Close(static (component, slot) => component.Slots.Update = slot);
    }

    public void LateUpdate(float seconds)
    {
        _lateUpdates.Call(seconds, log, static (component, seconds) => component.OnLateUpdated(seconds));
        _lateUpdates.Close(static (component, slot) => component.Slots.LateUpdate = slot);
    }

    public void StepPhysics(float seconds)
    {
        _physicsSteps.Call(seconds, log, static (component, seconds) => component.OnPhysicsStep(seconds));
        _physicsSteps.Close(static (component, slot) => component.Slots.PhysicsStep = slot);
    }

    /// <summary>
    /// Components in the order in which they began to work. Whoever leaves while the list is called leaves a gap, closed afterwards;
    /// whoever comes is called from the next step on.
    /// </summary>
    private sealed class List
    {
        private Component?[] _members = new Component?[64];
        private int _count = 1; // place 0 stays empty: it means "not listed"
        private int _gaps;

        public bool IsEmpty => _count == 1;

        public int Add(Component component)
        {
            if (_count == _members.Length)
                Array.Resize(ref _members, _count * 2);
            _members[_count] = component;
            return _count++;
        }

        public void Remove(ref int slot)
        {
            if (slot == 0)
                return;
            _members[slot] = null;
            _gaps++;
            slot = 0;
        }

        public void Call(float seconds, Log log, Action<Component, float> hook)
        {
            var end = _count;
            for (var i = 1; i < end;)
            {
                try // outside the inner loop: a guard for each call would cost more than most hooks
                {
                    for (; i < end; i++)
                    {
                        if (_members[i] is { } member)
                            hook(member, seconds);
                    }
                }
                catch (Exception fault)
                {
                    log.Error($"{_members[i]?.ToString() ?? "A component"} failed in a step", fault);
                    i++;
                }
            }
        }

        /// <summary>What began to work while the others were started stays.</summary>
        public void RemoveStarted()
        {
            for (var i = 1; i < _count; i++)
            {
                if (_members[i] is { Slots.IsStarted: true } member)
                    Remove(ref member.Slots.Start);
            }
        }

        public void Close(Action<Component, int> moved)
        {
            if (_gaps == 0)
                return;
            var kept = 1;
            for (var i = 1; i < _count; i++)
            {
                if (_members[i] is not { } member)
                    continue;
                if (i != kept)
                {
                    _members[kept] = member;
                    moved(member, kept);
                }

                kept++;
            }

            Array.Clear(_members, kept, _count - kept);
            _count = kept;
            _gaps = 0;
        }
    }
}
