using System.Numerics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Scenes;

/// <summary>Hears that an object was moved, turned or scaled, by itself or with an object above it.</summary>
public interface ITransformWatcher
{
    /// <summary>Called at the first change after the world placement was last read.</summary>
    void OnMoved();
}

/// <summary>Where an object is, how it is turned and how large it is, within its parent. Angles are degrees, counter-clockwise.</summary>
public class Transform
{
    private Vector2 _localPosition;
    private Vector2 _localScale = Vector2.One;
    private float _localRotation;
    private Matrix3x2 _world = Matrix3x2.Identity;
    private float _worldRotation;
    private Vector2 _worldScale = Vector2.One;
    private bool _isStale = true;

    public SceneObject Object { get; internal set; } = null!;

    /// <summary>One listener, for whoever mirrors the placement elsewhere.</summary>
    public ITransformWatcher? Watcher { get; set; }

    public Transform? Parent => Object.Parent?.Transform;

    [Authored("position")]
    public Vector2 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (value == _localPosition)
                return;
            _localPosition = value;
            MarkMoved();
        }
    }

    [Authored("rotation")]
    public float LocalRotation
    {
        get => _localRotation;
        set
        {
            if (value == _localRotation)
                return;
            _localRotation = value;
            MarkMoved();
        }
    }

    [Authored("scale")]
    public Vector2 LocalScale
    {
        get => _localScale;
        set
        {
            if (value == _localScale)
                return;
            _localScale = value;
            MarkMoved();
        }
    }

    /// <summary>The place in the world.</summary>
    public Vector2 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public float Rotation
    {
        get
        {
            Refresh();
            return _worldRotation;
        }
        set => LocalRotation = Parent is { } parent ? value - parent.Rotation : value;
    }

    /// <summary>The scales of this object and all above it, multiplied.</summary>
    public Vector2 Scale
    {
        get
        {
            Refresh();
            return _worldScale;
        }
    }

    /// <summary>From this object's own space to the world.</summary>
    public ref readonly Matrix3x2 World
    {
        get
        {
            Refresh();
            return ref _world;
        }
    }

    /// <summary>The own x axis in the world. Setting it turns the object.</summary>
    public Vector2 Right
    {
        get => Direction(Rotation);
        set => Rotation = AngleOf(value);
    }

    /// <summary>The own y axis in the world. Setting it turns the object.</summary>
    public Vector2 Up
    {
        get => Direction(Rotation + 90);
        set => Rotation = AngleOf(value) - 90;
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>Moves along the own axes.</summary>
    public void Translate(Vector2 way)
    {
        var right = Right;
        Position += right * way.X + new Vector2(-right.Y, right.X) * way.Y;
    }

    /// <summary>
    /// Moves in the world at the least cost, for whoever moves a thousand objects in each step: the watcher, who calls this, is not
    /// told, and what was worked out about the placement stays valid.
    /// </summary>
    internal void Carry(Vector2 way)
    {
        if (Parent is { } parent)
            _localPosition = parent.ToLocal(Position + way);
        else
            _localPosition += way;
        _world.Translation += way;
        foreach (var child in Object.ChildList)
            child.Transform.MarkMoved();
    }

    public static Vector2 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new Vector2(cos, sin);
    }

    /// <summary>The angle of a direction in degrees, from -180 to 180.</summary>
    public static float AngleOf(Vector2 direction) => MathF.Atan2(direction.Y, direction.X) * (180 / MathF.PI);

    /// <summary>To be called by whoever changes what <see cref="LocalMatrix"/> is made of.</summary>
    protected internal void MarkMoved()
    {
        if (_isStale)
            return; // whoever has not looked since need not hear it twice, nor need the objects below
        _isStale = true;
        Watcher?.OnMoved();
        if (Object is null)
            return;
        foreach (var child in Object.ChildList)
            child.Transform.MarkMoved();
    }

    /// <summary>The object stands under another parent, or under its first one.</summary>
    protected internal virtual void OnParentChanged() { }

    /// <summary>From this object's own space to its parent's.</summary>
    protected virtual Matrix3x2 LocalMatrix()
    {
        var (scale, place) = (_localScale, _localPosition);
        if (_localRotation == 0)
            return new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y);
        var (sin, cos) = MathF.SinCos(_localRotation * (MathF.PI / 180));
        return new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, place.X, place.Y);
    }

    private void Refresh()
    {
        if (!_isStale)
            return;
        _world = LocalMatrix();
        _worldRotation = _localRotation;
        _worldScale = _localScale;
        if (Parent is { } parent)
        {
            _world *= parent.World;
            _worldRotation += parent._worldRotation;
            _worldScale *= parent._worldScale;
        }

        _isStale = false;
    }
}
