namespace Gloamfield.Reserve.Widgets;

/// <summary>A toggle for the rows of a list: rows come and go, so each takes its state from its <see cref="group"/>'s choice.</summary>
public sealed class UIToggleEx : Toggle
{
    private const float FadeSeconds = 0.1f;

    /// <summary>The check mark.</summary>
    public Image? graphic;

    public ToggleTransition toggleTransition = ToggleTransition.Fade;

    private bool _isShownOn;

    public enum ToggleTransition { None, Fade }

    public UIToggleGroupEx? group => Group as UIToggleGroupEx;

    /// <param name="sendCallback">Else nobody hears of it, nor of the others of its group that go off.</param>
    public void Set(bool value, bool sendCallback)
    {
        if (sendCallback)
        {
            IsOn = value;
            return;
        }

        SetSilently(value);
        if (!value && group is { AllowsNone: false } && !group.AnyTogglesOn())
            SetSilently(true);
        else if (value)
            group?.NotifyToggleOn(this, sendCallback: false);
    }

    public void SetIsOnWithoutNotify(bool value) => Set(value, sendCallback: false);

    /// <summary>Nobody hears of it, and the others of its group stay as they are.</summary>
    public void ForceSetWithoutNotify(bool value) => SetSilently(value);

    protected override void OnStarted() => PlayEffect(instant: true);

    protected override void OnUpdated(float seconds)
    {
        if (IsOn != _isShownOn)
            PlayEffect(instant: toggleTransition == ToggleTransition.None);
    }

    private void PlayEffect(bool instant)
    {
        _isShownOn = IsOn;
        if (graphic == null)
            return;
        Stage.Tweens.Kill(this);
        var fade = Stage.Tweens.Fade(graphic, IsOn ? 1 : 0, FadeSeconds).InRealTime().OwnedBy(this);
        if (instant)
            fade.Kill(complete: true);
    }
}
