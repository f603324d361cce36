using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Physics;

/// <summary>What physics keeps for one scene object with colliders or a body: it hears when that object moves or changes.</summary>
internal sealed class PhysicsObject : ITransformWatcher
{
    private readonly SceneObject _object;
    private readonly List<Collider> _colliders = [];
    private bool _hasMoved;

    private PhysicsObject(SceneObject thing)
    {
        _object = thing;
        thing.Transform.Watcher = this;
        thing.Changed += Refresh;
    }

    public static PhysicsObject Of(SceneObject thing) => thing.Transform.Watcher as PhysicsObject ?? new PhysicsObject(thing);

    /// <summary>A body came or went: everything below looks again whom it belongs to.</summary>
    public static void RefreshBelow(SceneObject thing)
    {
        Of(thing).Refresh();
        foreach (var child in thing.Children)
            RefreshChildren(child);

        static void RefreshChildren(SceneObject child)
        {
            (child.Transform.Watcher as PhysicsObject)?.Refresh();
            foreach (var grandchild in child.Children)
                RefreshChildren(grandchild);
        }
    }

    public void Add(Collider collider)
    {
        _colliders.Add(collider);
        collider.Join(FindBody());
    }

    public void Remove(Collider collider) => _colliders.Remove(collider);

    public void OnMoved()
    {
        if (_hasMoved)
            return;
        _hasMoved = true;
        _object.Stage.Physics.NoteMoved(this);
    }

    /// <summary>
    /// Takes over where the transform stands. A transform reports a move only when it has been read since the last one: so it is
    /// read here whenever a collider needs it, and a collider that is switched on counts as moved.
    /// </summary>
    public void Follow(ShapeTable shapes, Grid grid)
    {
        _hasMoved = false;
        foreach (var collider in _colliders)
        {
            if (collider.Life == 0)
                continue;
            ref readonly var world = ref _object.Transform.World;
            for (var piece = 0; piece < collider.Places.Length; piece++)
            {
                var place = collider.Places[piece];
                shapes.Wake(place);
                ref var shape = ref shapes[place];
                collider.Fit(piece, world, ref shape);
                shape.Measure(slack: 0);
                grid.Check(place, ref shape);
            }
        }
    }

    private void Refresh()
    {
        var body = FindBody();
        foreach (var collider in _colliders)
            collider.Join(body);
        if (body?.Object != _object)
            return;
        foreach (var collider in body.Colliders) // those below are heard here, too
        {
            if (collider.Object != _object)
                collider.Refresh();
        }
    }

    private Body? FindBody()
    {
        for (var here = _object; here != null; here = here.Parent)
        {
            if (here.Get<Body>() is { IsDestroyed: false } body)
                return body;
        }

        return null;
    }
}
