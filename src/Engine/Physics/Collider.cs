using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Physics;

/// <summary>
/// A shape that others can touch, block and find. It follows its object's transform, scale included; layer and tag are the
/// object's. A switch off and on again, even between two steps, ends its touches and begins them anew.
/// </summary>
public abstract class Collider : Component
{
    private PhysicsObject? _place;
    private bool _isTrigger;
    private Vector2 _offset;

    private protected Collider()
    {
    }

    /// <summary>Only notices others: it blocks nobody and is not blocked.</summary>
    [Authored("trigger")]
    public bool IsTrigger
    {
        get => _isTrigger;
        set
        {
            if (_isTrigger == value)
                return;
            _isTrigger = value;
            Restart(Places.Length);
        }
    }

    /// <summary>From the object's own place, in its own space.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set
        {
            _offset = value;
            Reshape();
        }
    }

    /// <summary>The body that carries it, on its object or the nearest one above; none for scenery.</summary>
    public Body? Body { get; private set; }

    /// <summary>A new number each time it is switched on, 0 while it is off.</summary>
    internal uint Life { get; set; }

    /// <summary>Where its shapes lie in the <see cref="ShapeTable"/>: one, or each edge of a chain.</summary>
    internal int[] Places { get; private protected set; } = new int[1];

    /// <summary>Sets one of the shapes to where it stands in the world.</summary>
    internal abstract void Fit(int piece, in Matrix3x2 world, ref Shape shape);

    internal void Join(Body? body)
    {
        if (Body != body)
        {
            Body?.Colliders.Remove(this);
            body?.Colliders.Add(this);
            Body = body;
        }

        Refresh();
    }

    internal void Refresh()
    {
        if (IsWorking || Life != 0)
            Stage.Physics.Refresh(this);
    }

    /// <summary>Size or place have changed.</summary>
    internal void Reshape()
    {
        if (Life != 0)
            _place!.OnMoved();
    }

    protected internal override void OnWoken()
    {
        _place = PhysicsObject.Of(Object);
        _place.Add(this);
    }

    protected internal override void OnEnabled() => Refresh();

    protected internal override void OnDisabled() => Refresh();

    protected internal override void OnDestroyed()
    {
        _place!.Remove(this);
        Body?.Colliders.Remove(this);
    }

    /// <summary>Ends all touches; they begin anew in the next step.</summary>
    private protected void Restart(int pieces)
    {
        if (Life != 0)
            Stage.Physics.Remove(this);
        if (Places.Length != pieces)
            Places = new int[pieces];
        Refresh();
    }
}
