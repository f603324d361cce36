using System.Numerics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Physics;

public enum BodyKind : byte
{
    /// <summary>Stands still unless its transform is moved.</summary>
    Static,

    /// <summary>Moves as told; nothing pushes it.</summary>
    Kinematic,

    /// <summary>Moves as told and is held and pushed by what is solid.</summary>
    Dynamic,
}

/// <summary>
/// Moves its object and with it all colliders on the object and below. Colliders without a body are scenery. There are no forces:
/// a body keeps its velocity until somebody changes it, whatever stands in its way.
/// </summary>
public sealed class Body : Component
{
    private BodyKind _kind = BodyKind.Dynamic;
    private bool _simulated = true;
    private float _mass = 1;
    private float _elbow;
    private Vector2 _velocity;
    private Vector2? _target;

    public BodyKind Kind
    {
        get => _kind;
        set
        {
            if (_kind == value)
                return;
            _kind = value;
            Refresh();
        }
    }

    /// <summary>Off, the body stands still and its colliders are as if switched off.</summary>
    public bool Simulated
    {
        get => _simulated;
        set
        {
            if (_simulated == value)
                return;
            _simulated = value;
            Refresh();
        }
    }

    /// <summary>Who yields when two dynamic bodies press on each other: the lighter one, by the share of the other's mass.</summary>
    public float Mass
    {
        get => _mass;
        set
        {
            if (_mass == value)
                return;
            _mass = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "a body needs a mass above 0");
            Refresh();
        }
    }

    /// <summary>
    /// Room between its colliders and those of others that want some, too, so that a crowd stays loose. It holds off nobody else, and
    /// what comes into it doesn't touch.
    /// </summary>
    public float Elbow
    {
        get => _elbow;
        set
        {
            if (_elbow == value)
                return;
            _elbow = value;
            Refresh();
        }
    }

    /// <summary>In units per second.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = Checked(value);
    }

    /// <summary>In degrees per second, counter-clockwise.</summary>
    public float AngularVelocity { get; set; }

    /// <summary>Takes the body there in the next physics step, in place of its velocity. Walls hold a dynamic one on its way.</summary>
    public void MoveTo(Vector2 position) => _target = Checked(position);

    /// <summary>Its place in the <see cref="BodyTable"/> while it is simulated.</summary>
    internal int Number { get; set; }

    internal List<Collider> Colliders { get; } = [];

    internal bool IsSimulated => _simulated && IsWorking;

    protected internal override void OnWoken() => PhysicsObject.RefreshBelow(Object);

    protected internal override void OnEnabled() => Refresh();

    protected internal override void OnDisabled()
    {
        _target = null;
        Refresh();
    }

    protected internal override void OnDestroyed() => PhysicsObject.RefreshBelow(Object);

    /// <summary>How far it wants to move in this step.</summary>
    internal Vector2 TakeWay(float seconds)
    {
        if (_target is not { } target)
            return _velocity * seconds;
        _target = null;
        return target - Transform.Position;
    }

    // A direction divided by its length of 0 is endless, and would spread to all that the body touches.
    private static Vector2 Checked(Vector2 value) =>
        float.IsFinite(value.X + value.Y)
            ? value
            : throw new ArgumentOutOfRangeException(nameof(value), value, "a body can't move like this");

    private void Refresh()
    {
        if (IsSimulated || Number != BodyTable.Ground)
            Stage.Physics.Refresh(this);
    }
}
