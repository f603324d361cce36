namespace Gloamfield.Client.Ui;

// A hold that repeats faster and faster, and a gate that makes the button deaf. A button whose hold nobody listens to has none.
public sealed partial class UILogicButton
{
    private Hold? _hold;
    private bool _isPressed;
    private long _longPressEndedAt = -1; // the step: the click that follows the release is none

    public event Action? onTouchBegin, onTouchEnd;

    /// <summary>In every step of a hold that has become a long one.</summary>
    public event Action? onLongClick;

    public event Action? onContinuousLongClick, onEndLongClick;

    /// <summary><see cref="IsResponse"/> counts.</summary>
    public bool IsUpdateButonEvent { get; set; }

    public bool IsResponse { get; set; } = true;

    /// <summary>The hold has become a long one.</summary>
    public bool OpenLongPress { get; private set; }

    private bool IsDeaf => IsUpdateButonEvent && !IsResponse;

    private bool EndsLongPress => _longPressEndedAt == Stage.Clock.StepCount;

    public void ChangeIsResponseStatue(bool isResponse) => IsResponse = isResponse;

    public void OnEndLongClick()
    {
        if (!OpenLongPress)
            return;
        (OpenLongPress, _longPressEndedAt) = (false, Stage.Clock.StepCount);
        onEndLongClick?.Invoke();
    }

    protected override void OnPressed(Touch touch)
    {
        base.OnPressed(touch);
        _isPressed = true;
        onTouchBegin?.Invoke();
        _hold = IsDeaf || (onLongClick ?? onContinuousLongClick ?? onEndLongClick) == null ? null : new Hold(ClientEntry.LogicConfig);
    }

    protected override void OnHeld(Touch touch)
    {
        base.OnHeld(touch);
        if (_hold is not { } hold || touch.Seconds * 1000 < hold.LongTime)
            return;
        OpenLongPress = true;
        onLongClick?.Invoke();
        if (hold.Repeats(touch.Seconds * 1000))
            onContinuousLongClick?.Invoke();
    }

    protected override void OnLeft(Touch touch)
    {
        _hold = null;
        if (_isPressed)
            onTouchEnd?.Invoke();
    }

    protected override void OnReleased(Touch touch)
    {
        (_hold, _isPressed) = (null, false);
        if (!IsDeaf)
            onTouchEnd?.Invoke();
        OnEndLongClick();
    }

    /// <summary>The times of one hold, in milliseconds.</summary>
    private sealed class Hold(LogicConfigComponent config)
    {
        private readonly int _gain = config.GetInt("LongPressSpeedStartInterval", 200);
        private readonly int _gainEvery = config.GetInt("SpeedupInterval", 100);
        private readonly int _shortest = config.GetInt("MaxTimeLongPressSpeed", 10);
        private int _interval = config.GetInt("LongPressInterval", 800);
        private int _nextGain = config.GetInt("LongPressSpeedStart", 2000);
        private float _nextRepeat;

        public int LongTime { get; } = config.GetInt("LongPressStart", 1500);

        public bool Repeats(float held)
        {
            if (held >= _nextGain)
                (_interval, _nextGain) = (Math.Max(_shortest, _interval - _gain), _nextGain + _gainEvery);
            if (held < _nextRepeat)
                return false;
            _nextRepeat = held + _interval;
            return true;
        }
    }
}
