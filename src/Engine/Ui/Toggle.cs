using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Ui;

/// <summary>A switch. The objects "On" and "Off" below it, if there are any, show which it is.</summary>
public class Toggle : Button
{
    public SceneObject? On;

    public SceneObject? Off;

    private bool _isOn;

    /// <summary>Raised for on and off, whoever switched it.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (value == _isOn || !value && Group is { AllowsNone: false } && Group.Chosen == this)
                return;
            SetSilently(value);
            Raise(Changed, value);
            Group?.Hear(this);
        }
    }

    /// <summary>The one around it, of whose toggles only one is on.</summary>
    public ToggleGroup? Group { get; private set; }

    /// <summary>Shows another state. Nobody hears of it, not even the group.</summary>
    public void SetSilently(bool isOn)
    {
        _isOn = isOn;
        ShowState();
    }

    protected override void OnClicked() => IsOn = !IsOn;

    private protected override void OnSwitched()
    {
        base.OnSwitched();
        Group?.Toggles.Remove(this);
        Group = IsWorking ? Object.GetAbove<ToggleGroup>() : null;
        Group?.Toggles.Add(this);
        ShowState();
    }

    /// <summary>Another one of its group was switched on.</summary>
    internal void SwitchOff()
    {
        if (!_isOn)
            return;
        SetSilently(false);
        Raise(Changed, false);
    }

    private void ShowState()
    {
        if (On != null)
            On.Active = _isOn;
        if (Off != null)
            Off.Active = !_isOn;
    }
}
