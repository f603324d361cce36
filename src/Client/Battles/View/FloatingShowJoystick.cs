namespace Gloamfield.Client.Battles.View;

/// <summary>
/// A stick that comes to the finger: wherever the player touches its rectangle, there it stands until the finger lifts. The mouse
/// works like a finger.
/// </summary>
public class FloatingShowJoystick : Touchable
{
    private const float DeadZone = 0.12f;

    public UiRect background = null!;
    public UiRect handle = null!;

    private Vector2 _fixedPosition;
    private Touch? _finger;

    /// <summary>Where it points, at most of length 1.</summary>
    public Vector2 Direction { get; private set; }

    protected bool IsHeld => _finger != null;

    protected override void OnStarted() => _fixedPosition = background.Offset;

    protected override void OnPressed(Touch touch)
    {
        if (_finger != null)
            return;
        _finger = touch;
        background.Position = touch.Position;
        HandleInput(Vector2.Zero);
    }

    protected override void OnHeld(Touch touch)
    {
        if (touch == _finger)
            HandleInput((touch.Position - background.Position) / (background.Width / 2));
    }

    protected override void OnReleased(Touch touch)
    {
        if (touch == _finger)
            LetGo();
    }

    protected override void OnDisabled() => LetGo();

    /// <param name="input">From the stick's middle to the finger; its rim is at a length of 1.</param>
    protected virtual void HandleInput(Vector2 input)
    {
        var length = input.Length();
        Direction = length > 1 ? input / length : length > DeadZone ? input : Vector2.Zero;
        handle.Offset = Direction * (background.Width / 2);
    }

    protected virtual void LetGo()
    {
        _finger = null;
        HandleInput(Vector2.Zero);
        background.Offset = _fixedPosition;
    }
}
