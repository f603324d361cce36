using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Scenes;

/// <summary>A thing in a scene: a name, a place in the hierarchy, a switch and the components that make it what it is.</summary>
public sealed class SceneObject : IMortal
{
    private readonly List<Component> _components = [];
    private bool _active = true;
    private int _layer;

    /// <param name="transform">Another kind of transform than the plain one.</param>
    public SceneObject(Stage stage, string name, SceneObject? parent = null, Transform? transform = null)
        : this(stage, name, parent, transform, isAwake: true)
    {
    }

    /// <param name="isAwake">Off for objects that are still being put together: <see cref="Wake"/> ends that.</param>
    internal SceneObject(Stage stage, string name, SceneObject? parent, Transform? transform, bool isAwake)
    {
        Stage = stage;
        Name = name;
        Transform = transform ?? new Transform();
        Transform.Object = this;
        IsAwake = isAwake;
        Parent = parent;
        if (parent == null)
            stage.RootList.Add(this);
        else
            parent.ChildList.Add(this);
        IsActiveInScene = isAwake && (parent?.IsActiveInScene ?? true);
        Transform.MarkMoved();
        Transform.OnParentChanged();
    }

    /// <summary>It is gone, whether it was ever active or not.</summary>
    public event Action? Destroyed;

    public Stage Stage { get; }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>0 to 31: what meets what in physics, and what a query looks for.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            if (_layer == value)
                return;
            _layer = value is >= 0 and < 32 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "layers go from 0 to 31");
            Changed?.Invoke();
        }
    }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => ChildList;

    public IReadOnlyList<Component> Components => _components;

    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsDestroyed)
                return;
            _active = value;
            RefreshActive();
        }
    }

    /// <summary>Switched on, like everything above it.</summary>
    public bool IsActiveInScene { get; private set; }

    /// <summary>What this object was made from, if it came from a template: it can be made again.</summary>
    public Template? Template { get; internal set; }

    internal List<SceneObject> ChildList { get; } = [];

    internal List<Component> ComponentList => _components;

    /// <summary>The layer or the components have changed, or which objects are above.</summary>
    internal event Action? Changed;

    private bool IsAwake { get; set; }

    // Components

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        Attach(component);
        if (IsActiveInScene)
        {
            component.Wake();
            component.RefreshWorking();
        }

        return component;
    }

    /// <summary>The first component of a class or interface, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first one here or below, depth first.</summary>
    public T? GetBelow<T>(bool evenInactive = false) where T : class
    {
        if (!evenInactive && !_active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in ChildList)
        {
            if (child.GetBelow<T>(evenInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Adds all here and below to <paramref name="found"/>, depth first.</summary>
    public void GetAllBelow<T>(List<T> found, bool evenInactive = false) where T : class
    {
        if (!evenInactive && !_active)
            return;
        foreach (var component in _components)
        {
            if (component is T match)
                found.Add(match);
        }

        foreach (var child in ChildList)
            child.GetAllBelow(found, evenInactive);
    }

    /// <summary>The first one here or above.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var here = this; here != null; here = here.Parent)
        {
            if (here.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    // Hierarchy

    /// <summary>A child by name, or further down by a path such as "Panel/Title".</summary>
    public SceneObject? Find(string path)
    {
        var here = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            SceneObject? next = null;
            foreach (var child in here.ChildList)
            {
                if (!name.SequenceEqual(child.Name))
                    continue;
                next = child;
                break;
            }

            if (next == null)
                return null;
            here = next;
        }

        return here;
    }

    /// <summary>Moves this object, with all below it, under another parent or to the top.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{this} can't become a part of itself");
        }

        var (position, rotation) = (Transform.Position, Transform.Rotation);
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        Transform.MarkMoved();
        Transform.OnParentChanged();
        SpreadChange();
        if (keepWorldPlace)
        {
            Transform.Position = position;
            Transform.Rotation = rotation;
        }

        RefreshActive();
    }

    /// <summary>Makes it the last of its siblings: on a screen, the one that covers them.</summary>
    public void BringToFront()
    {
        Siblings.Remove(this);
        Siblings.Add(this);
        Transform.OnParentChanged();
    }

    /// <summary>Destroys the object, with all below it, at the end of the step.</summary>
    public void Destroy() => Stage.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        _active = false;
        RefreshActive();
        DestroyTree();
        Siblings.Remove(this);
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";

    internal void Attach(Component component)
    {
        if (component.Object is not null)
            throw new InvalidOperationException($"{component} already belongs to an object");
        component.Object = this;
        component.Hooks = HookSet.For(component.GetType());
        _components.Add(component);
        Changed?.Invoke();
    }

    internal void Forget(Component component)
    {
        _components.Remove(component);
        Changed?.Invoke();
    }

    /// <summary>Sets the switch of an object that is still being put together.</summary>
    internal void PresetActive(bool active) => _active = active;

    /// <summary>The object is complete, with all below it: it joins the scene.</summary>
    internal void Wake()
    {
        MarkAwake();
        RefreshActive();
    }

    private List<SceneObject> Siblings => Parent?.ChildList ?? Stage.RootList;

    private void MarkAwake()
    {
        IsAwake = true;
        foreach (var child in ChildList)
            child.MarkAwake();
    }

    private void RefreshActive()
    {
        var active = IsAwake && _active && (Parent?.IsActiveInScene ?? true);
        if (active == IsActiveInScene)
            return;
        SpreadActive(active);
        if (active)
            WakeTree();
        SwitchTree();
    }

    private void SpreadActive(bool active)
    {
        IsActiveInScene = active;
        foreach (var child in ChildList)
        {
            if (child._active && child.IsActiveInScene != active)
                child.SpreadActive(active);
        }
    }

    private void SpreadChange()
    {
        Changed?.Invoke();
        foreach (var child in ChildList)
            child.SpreadChange();
    }

    // Hooks may add, move and remove components and objects: these walks go by index and look again each time.

    private void WakeTree()
    {
        for (var i = 0; i < _components.Count && IsActiveInScene; i++)
            _components[i].Wake();
        for (var i = 0; i < ChildList.Count; i++)
        {
            if (ChildList[i].IsActiveInScene)
                ChildList[i].WakeTree();
        }
    }

    private void SwitchTree()
    {
        for (var i = 0; i < _components.Count; i++)
        {
            var component = _components[i];
            if (!IsActiveInScene)
                component.StopRoutines();
            component.RefreshWorking();
        }

        for (var i = 0; i < ChildList.Count; i++)
            ChildList[i].SwitchTree();
    }

    private void DestroyTree()
    {
        while (ChildList is [.., var child]) // its hooks may destroy others
        {
            ChildList.RemoveAt(ChildList.Count - 1);
            child.DestroyTree();
        }

        for (var i = _components.Count - 1; i >= 0; i--)
            _components[i].DestroyNow();
        IsDestroyed = true;
        Destroyed?.Invoke();
    }
}
