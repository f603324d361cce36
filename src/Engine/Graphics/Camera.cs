using System.Numerics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Graphics;

/// <summary>Shows the world around its object, or around what it follows.</summary>
public sealed class Camera : Component
{
    private const float FollowTime = 0.08f; // seconds in which most of the way to the target is made up for
    private const float ShakeSpeed = 55; // radians a second: some nine swings

    private SceneObject? _target;
    private (float From, float To, float Seconds, float Passed) _zoom;
    private (float Range, float Seconds, float Left) _shake;
    private Vector2 _shakeOffset;

    /// <summary>How much of the world is seen above the middle, in units; as much is seen below, and 9/16 of it at either side.</summary>
    public float HalfHeight { get; set; } = 7;

    public Color Background { get; set; } = Color.Black;

    /// <summary>Cameras with a higher order draw over those with a lower one.</summary>
    public int Order { get; set; }

    /// <summary>The object layers that it shows, by name; all unless given.</summary>
    public string[] Shows { get; set; } = [];

    /// <summary>How far the target may be from the middle before the camera moves, as a share of the whole view.</summary>
    public Vector2 DeadZone { get; set; }

    /// <summary>Where the picture goes instead of the window.</summary>
    public RenderTexture? Output { get; set; }

    /// <summary>What it sees, without the shaking.</summary>
    public Area WorldView => Area.Around(Transform.Position, ViewSize);

    internal uint LayerMask { get; private set; } = uint.MaxValue;

    private float Aspect => Output is { } output ? (float)output.Width / output.Height : Field.CanvasSize.X / Field.CanvasSize.Y;

    private Vector2 ViewSize => new Vector2(Aspect, 1) * (HalfHeight * 2);

    /// <summary>Keeps an object in view from now on; none to stay where it is.</summary>
    public void Follow(SceneObject? target) => _target = target;

    /// <summary>Stands in the middle of what it follows at once.</summary>
    public void Arrive()
    {
        if (_target.IsAlive())
            Transform.Position = _target.Transform.Position;
    }

    /// <summary>Changes <see cref="HalfHeight"/> smoothly, in game time.</summary>
    public void ZoomTo(float halfHeight, float seconds) => _zoom = (HalfHeight, halfHeight, seconds, 0);

    public bool IsShaking => _shake.Left > 0;

    /// <summary>Shakes what is seen, by so many units at the beginning and less and less until the time is over.</summary>
    public void Shake(float range, float seconds) => _shake = (range, seconds, seconds);

    /// <summary>From the world to the canvas, where screens and pointers have their places.</summary>
    public Vector2 ToCanvas(Vector2 world) => (world - Transform.Position) * (Field.CanvasSize.Y / 2 / HalfHeight);

    public Vector2 ToWorld(Vector2 canvas) => Transform.Position + canvas * (HalfHeight / (Field.CanvasSize.Y / 2));

    protected internal override void OnWoken() => LayerMask = Shows.Length == 0 ? uint.MaxValue : Stage.Layers.Mask(Shows);

    protected internal override void OnLateUpdated(float seconds)
    {
        Zoom(seconds);
        if (_target.IsAlive())
            MoveTowards(_target.Transform.Position, seconds);
        Swing(seconds);
    }

    internal Matrix3x2 ViewOf(Field field) => field.View(Transform.Position + _shakeOffset, HalfHeight);

    private protected override void OnSwitched()
    {
        if (IsWorking)
            Stage.Scenery.Add(this);
        else
            Stage.Scenery.Remove(this);
    }

    private void Zoom(float seconds)
    {
        if (_zoom.Passed >= _zoom.Seconds)
            return;
        _zoom.Passed += seconds;
        var left = 1 - Math.Clamp(_zoom.Passed / _zoom.Seconds, 0, 1);
        HalfHeight = _zoom.To + (_zoom.From - _zoom.To) * left * left;
    }

    private void MoveTowards(Vector2 target, float seconds)
    {
        var way = target - Transform.Position;
        var free = ViewSize * DeadZone / 2;
        var beyond = way - Vector2.Clamp(way, -free, free);
        Transform.Position += beyond * (1 - MathF.Exp(-seconds / FollowTime));
    }

    private void Swing(float seconds)
    {
        if (_shake.Left <= 0)
            return;
        _shake.Left = MathF.Max(0, _shake.Left - seconds);
        var angle = _shake.Left * ShakeSpeed;
        _shakeOffset = new Vector2(MathF.Sin(angle), MathF.Sin(angle * 1.37f + 1)) * (_shake.Range * _shake.Left / _shake.Seconds);
    }
}
