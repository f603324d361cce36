namespace Gloamfield.Engine.Ui;

/// <summary>How a button should look now.</summary>
public enum ButtonState { Idle, Hovered, Down, Disabled }

/// <summary>Something to press. How it shows its state is up to whoever looks at <see cref="State"/>.</summary>
public class Button : Touchable
{
    private float _nextRepeat;
    private bool _wasHeldLong;

    /// <summary>Held for <see cref="LongPressTime"/>; then there is no click when it is let go.</summary>
    public event Action? LongPressed;

    /// <summary>Raised with the long press, and again and again until it is let go.</summary>
    public event Action? Repeated;

    /// <summary>Seconds of real time until a press is a long one.</summary>
    public float LongPressTime { get; set; } = 0.6f;

    public float RepeatInterval { get; set; } = 0.15f;

    public ButtonState State =>
        !IsUsable ? ButtonState.Disabled
        : IsDown ? ButtonState.Down
        : IsHovered ? ButtonState.Hovered
        : ButtonState.Idle;

    protected internal override bool TakesFocus => true;

    protected override void OnPressed(Touch touch)
    {
        _wasHeldLong = false;
        _nextRepeat = LongPressTime;
    }

    protected override void OnHeld(Touch touch)
    {
        if (!IsDown || touch.Seconds < _nextRepeat || LongPressed == null && Repeated == null)
            return;
        _nextRepeat += RepeatInterval;
        if (!_wasHeldLong)
            LongPressed?.Invoke();
        _wasHeldLong = true;
        Repeated?.Invoke();
    }

    protected override bool AllowsClick()
    {
        var isClick = !_wasHeldLong;
        _wasHeldLong = false;
        return isClick;
    }
}
